import { type ReactNode, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface PassingHintProps {
  /** How long it stays. */
  milliseconds: number;
  onEnd: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Points at something for a while, and lets touches through. */
export function PassingHint({ milliseconds, onEnd, style, children }: PassingHintProps) {
  useEffect(() => {
    const timer = setTimeout(onEnd, milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, onEnd]);
  return (
    <View pointerEvents="box-none" style={style}>
      {children}
    </View>
  );
}
