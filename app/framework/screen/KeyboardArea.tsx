import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface KeyboardAreaProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An area that gives way to the keyboard, whether the phone makes the whole window lower for it or not. */
export function KeyboardArea({ style, children }: KeyboardAreaProps) {
  return (
    <KeyboardAvoidingView behavior="height" pointerEvents="box-none" style={[style, styles.withinWindow]}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  withinWindow: { maxHeight: '100%' },
});
