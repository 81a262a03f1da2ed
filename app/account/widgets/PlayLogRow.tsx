/*
 * Draws one entry of the play history: an optional time, the cover, the name and a detail, with an
 * optional push button at the right. The row itself can be pressed only when `onPress` is given,
 * and the push button stands outside that area, so each press reaches one handler.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface PlayLogRowProps {
  /** When it was played, on pages that show one day. */
  time?: string;
  coverUrl: string;
  name: string;
  /**
   * An empty string leaves the line out, and the name is then centred alone.
   */
  detail: string;
  /** "推送" or "续播"; without one the entry can't go back to the device. */
  pushTitle?: string;
  onPress?: () => void;
  /**
   * Called only when there is a `pushTitle`, since otherwise no button is drawn.
   */
  onPush: () => void;
}

/** One thing that the device has played. */
export function PlayLogRow({ time, coverUrl, name, detail, pushTitle, onPress, onPush }: PlayLogRowProps) {
  // Built once and then placed in either a button or a plain view, so both kinds of row look
  // alike.
  const content = (
    <>
      {time !== undefined && <Text style={styles.time}>{time}</Text>}
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
          {name}
        </Text>
        {detail !== '' && (
          <Text numberOfLines={2} style={ViewProps.TEXT_NOTE}>
            {detail}
          </Text>
        )}
      </View>
    </>
  );
  // The label of the push button includes the name, which tells the buttons of several rows apart,
  // as in "推送" followed by the track.
  return (
    <View style={styles.row}>
      {onPress ? (
        <Button accessibilityLabel={name} style={styles.content} onPress={onPress}>
          {content}
        </Button>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {pushTitle && (
        <Button accessibilityLabel={`${pushTitle} ${name}`} style={styles.push} onPress={onPush}>
          <Text noFit style={styles.pushTitle}>
            {pushTitle}
          </Text>
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 70 },
  time: { ...ViewProps.TEXT_NOTE, width: 46 },
  cover: { width: 50, height: 50, borderRadius: 8, overflow: 'hidden' },
  texts: { flex: 1, marginLeft: 12 },
  push: {
    width: 56,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: ViewProps.COLOR_MAIN,
  },
  pushTitle: { fontSize: 13, color: ViewProps.COLOR_MAIN },
});
