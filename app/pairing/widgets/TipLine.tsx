import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** One line of text in the header of a pairing page. */
export function TipLine({ text }: { text: string }) {
  return <Text style={styles.tip}>{text}</Text>;
}

const styles = StyleSheet.create({
  tip: { fontSize: 16, lineHeight: 28, fontWeight: 'bold', textAlign: 'center', color: ViewProps.COLOR_TITLE },
});
