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
 * code's end: the field that takes the typing lies under them unseen, and gets no touches itself.
 */
export function CodeField({ children, style, ...field }: CodeFieldProps) {
  const input = useRef<TextFieldHandle>(null);
  return (
    <Pressable accessible={false} style={style} onPress={() => input.current?.focus()}>
      <View style={styles.place}>
        <TextField ref={input} caretHidden {...field} style={styles.unseen} />
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // Screen readers don't find what has no opacity.
  unseen: { flex: 1, color: 'transparent' },
});
