import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** Over a list of books: how many there are, and what can be done with them. */
export const BookCount = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: ViewProps.SPACE },
  text: { ...ViewProps.TEXT_BODY, flex: 1 },
});
