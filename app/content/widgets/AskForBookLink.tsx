/*
 * Draws an underlined text as a button that also carries the text as its accessibility label. What
 * a press leads to is up to the caller's onPress.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';

/** Leads to the request for a book that isn't there. */
export const AskForBookLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Button accessibilityLabel={text} style={styles.link} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
  </Button>
);

const styles = StyleSheet.create({
  link: { height: 60, alignItems: 'center', justifyContent: 'center' },
  text: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN, textDecorationLine: 'underline' },
});
