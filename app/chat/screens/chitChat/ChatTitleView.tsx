/*
 * Draws a name over a smaller status line, read out together as one header.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface ChatTitleViewProps {
  /** Whom the parent talks with. */
  name: string;
  /** What the device does. */
  line: string;
}

/**
 * The line is compared with this text as a whole. A line that merely contains it, or is worded
 * differently, keeps the weak colour.
 */
const ONLINE = '在线';

export const ChatTitleView = ({ name, line }: ChatTitleViewProps) => (
  <View accessible accessibilityRole="header" style={styles.title}>
    <Text noFit numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <Text noFit numberOfLines={1} style={[styles.line, line === ONLINE && styles.online]}>
      {line}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  name: { fontSize: 17, lineHeight: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  line: { fontSize: 12, lineHeight: 16, color: ViewProps.COLOR_WEAK_TEXT },
  online: { color: ViewProps.COLOR_MAIN },
});
