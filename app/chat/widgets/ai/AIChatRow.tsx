/*
 * Lays out one dialog as a time label above a bubble with its avatar, and picks the side by the
 * sender. Both layouts keep `time` for the label and pass all other props on to the bubble.
 */
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Avatar } from '../Avatar';
import { TimeLabel } from '../TimeLabel';
import { AIChatBubble, type AIChatBubbleProps } from './AIChatBubble';

/**
 * The rows spread these props after their own `side`, so a `side` among them would win. Leaving it
 * out of the type prevents that.
 */
type AIChatRowProps = Omit<AIChatBubbleProps, 'side'> & { time: string | null };

/** What the child or a parent has said. */
const AIChatUserRow = ({ time, ...bubble }: AIChatRowProps) => (
  <View>
    <TimeLabel time={time} />
    <View style={[styles.row, styles.right]}>
      <AIChatBubble side="right" {...bubble} />
      <Avatar url={bubble.dialog.avatarUrl} />
    </View>
  </View>
);

/** What the AI role has said. */
const AIChatRoleRow = ({ time, ...bubble }: AIChatRowProps) => (
  <View>
    <TimeLabel time={time} />
    <View style={styles.row}>
      <Avatar url={bubble.dialog.avatarUrl} />
      <AIChatBubble side="left" {...bubble} />
    </View>
  </View>
);

/**
 * Only the exact sender 'USER' goes to the right; any other value, or none, goes to the left.
 */
export const AIChatRow = (props: AIChatRowProps) =>
  props.dialog.sender === 'USER' ? <AIChatUserRow {...props} /> : <AIChatRoleRow {...props} />;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ViewProps.SPACE_SMALL,
    marginTop: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
  },
  right: { justifyContent: 'flex-end' },
});
