/*
 * Shows a line of information on a coloured ground, in one of two forms. With an action the whole
 * box is a button and the action's name stands at the right; without one it is a plain view.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button } from './Button';

interface NoticeProps {
  text: string;
  /** What a press does, as "重新加载". */
  action?: string;
  /**
   * Used only together with `action`: without that nothing can be pressed.
   */
  onPress?: () => void;
}

/** What parents should know before they go on, as that some of the page could not be loaded. */
export function Notice({ text, action, onPress }: NoticeProps) {
  // An empty string counts as no action too.
  if (!action) {
    return (
      <View style={styles.notice}>
        <Text style={styles.text}>{text}</Text>
      </View>
    );
  }
  return (
    <Button accessibilityLabel={action} style={styles.notice} onPress={onPress}>
      <Text style={styles.text}>{text}</Text>
      <Text noFit style={styles.action}>
        {action}
      </Text>
    </Button>
  );
}

/**
 * The text takes the width that the action leaves, and the box grows beyond 44 when it wraps.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 10,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_POSITIVE_BG,
  },
  text: { ...ViewProps.TEXT_BODY, flex: 1 },
  action: { ...ViewProps.TEXT_BODY, marginLeft: ViewProps.SPACE, fontWeight: '600', color: ViewProps.COLOR_WARNING },
});
