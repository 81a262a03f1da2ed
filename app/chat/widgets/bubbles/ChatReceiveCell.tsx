/*
 * Lays out a received message with its avatar, and a dot beside a voice that hasn't been played.
 * It passes no `code` to the bubble, which is what gives it the received look.
 */
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Avatar } from '../Avatar';
import { TimeLabel } from '../TimeLabel';
import { ChatBubble } from './ChatBubble';
import type { ChatCellProps } from './ChatSendCell';

/** A message of the child's device. */
export function ChatReceiveCell({ time, ...bubble }: ChatCellProps) {
  // The dot goes away once `isDot` is true, so a voice without that field counts as unplayed.
  const { avatarUrl, isDot, mapType } = bubble.message;
  return (
    <View>
      <TimeLabel time={time} />
      <View style={styles.row}>
        <Avatar url={avatarUrl} />
        <ChatBubble {...bubble} />
        {mapType === 'voice' && !isDot && <View accessible accessibilityLabel="未播放" style={styles.dot} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE_SMALL,
    marginTop: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: ViewProps.COLOR_WARNING },
});
