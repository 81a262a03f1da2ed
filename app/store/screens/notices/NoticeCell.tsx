/*
 * Draws one notice as a pressable row with picture, text and date. Whether it is read comes in
 * from outside rather than from the notice, so the row keeps no state, and a press is simply
 * passed on to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { Notice } from '../../records/Notice';

interface NoticeCellProps {
  notice: Notice;
  isRead: boolean;
  onPress: () => void;
}

export function NoticeCell({ notice, isRead, onPress }: NoticeCellProps) {
  const { text, picture, isLink, created } = notice;
  // Formatted once, since it is both shown and read out.
  const date = formatDateString(created, 'yyyy-mm-dd');
  // The red dot is visible only, so a screen reader gets the unread state in words before the
  // date. A notice without a picture falls back to the system icon, and the link colour is added
  // last to override the normal text colour.
  return (
    <Button
      accessibilityLabel={text}
      accessibilityValue={{ text: isRead ? date : `未读，${date}` }}
      style={styles.cell}
      onPress={onPress}
    >
      <View style={styles.content}>
        <View>
          <ImageView
            needPlaceholder
            resizeMode="cover"
            source={picture ? G_URI_IMAGE(picture) : G_IMAGE('icon_notification_system.png')}
            style={styles.picture}
          />
          {!isRead && <View style={styles.dot} />}
        </View>
        <Text numberOfLines={2} style={[styles.text, isLink && styles.link]}>
          {text}
        </Text>
        <Text noFit style={styles.date}>
          {date}
        </Text>
      </View>
    </Button>
  );
}

/**
 * The text takes the remaining width through flex, which pushes the date to the right edge. The
 * dot is positioned absolutely, so the picture doesn't move when it disappears.
 */
const styles = StyleSheet.create({
  cell: { minHeight: 75, backgroundColor: ViewProps.BG_COLOR_2 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    marginHorizontal: ViewProps.SPACE,
    borderBottomWidth: BORDER_SIZE_1,
    borderColor: ViewProps.COLOR_SPLIT,
  },
  picture: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: ViewProps.COLOR_WARNING,
  },
  text: { ...ViewProps.TEXT_BODY, flex: 1, color: ViewProps.COLOR_TITLE },
  link: { color: '#5491BD' },
  date: { ...ViewProps.TEXT_SMALL, alignSelf: 'flex-start' },
});
