/*
 * Shows a title on one line, cut off if too long, which screen readers announce as a header.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** Which role talks. */
export const AIChatTitleView = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  title: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_TITLE },
});
