import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';
import { isAndroidHost } from '../host';

interface KeyboardAreaProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An area that gives way to the keyboard. Android shrinks the whole window instead. */
export function KeyboardArea({ style, children }: KeyboardAreaProps) {
  return (
    <KeyboardAvoidingView behavior="height" enabled={!isAndroidHost()} pointerEvents="box-none" style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}
