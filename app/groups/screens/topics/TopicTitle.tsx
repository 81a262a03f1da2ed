/*
 * Renders a topic's title after a hash in the subtitle colour, as one text that screen readers
 * announce as a header.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** What a topic is about. */
export const TopicTitle = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    <Text style={styles.hash}># </Text>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  title: { ...ViewProps.TEXT_HEADING, fontWeight: 'bold' },
  hash: { color: ViewProps.COLOR_SUBTITLE },
});
