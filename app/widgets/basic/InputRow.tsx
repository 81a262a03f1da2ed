import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button } from './Button';
import { TextField, type TextFieldProps } from './TextField';

interface InputRowProps extends TextFieldProps {
  title: string;
  /** Stands behind the text, as a button that fills it in. */
  right?: ReactNode;
  /** Instead of writing, a press asks or explains something first. */
  onCoverPress?: () => void;
}

/** A text in a card, to be written at the right of its title: one line, or with `multiline` as many as it needs. */
export const InputRow = ({ title, right, onCoverPress, style, ...input }: InputRowProps) => (
  <View style={styles.row}>
    <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
    <TextField
      accessibilityLabel={title}
      submitBehavior="blurAndSubmit"
      style={[styles.input, input.multiline ? styles.lines : styles.line, style]}
      {...input}
    />
    {right}
    {onCoverPress && (
      <Button accessibilityLabel={`填写${title}`} style={StyleSheet.absoluteFill} onPress={onCoverPress} />
    )}
    <View style={styles.separator} />
  </View>
);

const styles = StyleSheet.create({
  // The line under the last row lies outside the card.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 58,
    marginBottom: -BORDER_SIZE_1,
    paddingHorizontal: ViewProps.SPACE,
  },
  // In a browser an input would rather squeeze its title than become narrow.
  input: { ...ViewProps.TEXT_BODY, flex: 1, minWidth: 0, textAlign: 'right' },
  line: { height: 48 },
  lines: { minHeight: 48, paddingVertical: 13 },
  separator: {
    position: 'absolute',
    left: ViewProps.SPACE,
    right: ViewProps.SPACE,
    bottom: 0,
    height: BORDER_SIZE_1,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
});
