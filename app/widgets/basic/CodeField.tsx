import { type ReactNode, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextField, type TextFieldHandle, type TextFieldProps } from './TextField';

interface CodeFieldProps extends Omit<TextFieldProps, 'ref' | 'style'> {
  /** What shows the code, character by character. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * A code that is shown in boxes. A press on them brings up the keyboard, also after it was closed, and goes on at the
 * code's end: the field that takes the typing lies under them unseen, and something over it takes its touches. In a view
 * that takes none an iPhone might not give it the keyboard.
 */
export function CodeField({ children, style, ...field }: CodeFieldProps) {
  const input = useRef<TextFieldHandle>(null);
  return (
    <Pressable accessible={false} style={style} onPress={() => input.current?.focus()}>
      <TextField ref={input} caretHidden {...field} style={styles.unseen} />
      <View collapsable={false} style={StyleSheet.absoluteFill} />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Screen readers don't find what has no opacity.
  unseen: { ...StyleSheet.absoluteFill, color: 'transparent' },
});
