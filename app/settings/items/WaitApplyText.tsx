/*
 * Supplies the waiting note as a one-line text and as a bare string, for places that build it into
 * a text of their own.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';

export const WAIT_APPLY_TEXT = '等待设备响应';

/** The device hasn't applied the value yet. */
export const WaitApplyText = ({ style }: { style?: StyleProp<TextStyle> }) => (
  <Text numberOfLines={1} style={[styles.text, style]}>
    {WAIT_APPLY_TEXT}
  </Text>
);

const styles = StyleSheet.create({
  text: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
});
