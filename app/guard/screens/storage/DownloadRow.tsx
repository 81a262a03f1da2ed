/*
 * Draws one stored item as a row with its name, a line about its state and, if it can be chosen, a
 * check mark. The props given decide how it behaves: `isChecked` makes it a checkbox, `onPress`
 * alone a button, and without `onPress` it is disabled but keeps its full opacity.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface DownloadRowProps {
  name: string;
  /** How far it is stored on the device. */
  state: string;
  /**
   * Colours the state text only; the name stays as it is.
   */
  hasFailed?: boolean;
  /**
   * False and undefined differ: false draws the empty mark, undefined draws none and leaves the
   * text the full width.
   */
  isChecked?: boolean;
  onPress?: () => void;
}

/** Something that the device stores, with what has become of it. */
export function DownloadRow({ name, state, hasFailed = false, isChecked, onPress }: DownloadRowProps) {
  return (
    <Button
      role={isChecked === undefined ? 'button' : 'checkbox'}
      aria-checked={isChecked}
      accessibilityLabel={name}
      disabled={!onPress}
      disabledOpacity={1}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {/* The row has its height before the device has told. */}
        <Text style={[ViewProps.TEXT_NOTE, hasFailed && styles.failed]}>{state || ' '}</Text>
      </View>
      {isChecked !== undefined && (
        <ImageView
          source={G_IMAGE(isChecked ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
          style={styles.check}
        />
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: ViewProps.SPACE },
  texts: { flex: 1, gap: 4 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: '600' },
  failed: { color: ViewProps.COLOR_WARNING },
  check: { width: 20, height: 20 },
});
