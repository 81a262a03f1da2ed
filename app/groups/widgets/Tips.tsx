import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** A notice in one line, over or under a page. */
export const Tips = ({ tips, style }: { tips: string; style?: StyleProp<TextStyle> }) => (
  <Text style={[styles.tips, style]}>{tips}</Text>
);

const styles = StyleSheet.create({
  tips: {
    paddingVertical: 8,
    paddingHorizontal: 15,
    fontSize: 12,
    color: ViewProps.COLOR_BODY,
    backgroundColor: '#FEEBE5E6',
  },
});
