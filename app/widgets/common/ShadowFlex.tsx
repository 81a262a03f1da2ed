import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { shadowStyle } from './shadowStyle';

export interface ShadowBoxProps {
  /** Also holds the shadow: colour, opacity, radius and offset. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A box with a shadow, as large as its style or its content makes it. */
export function ShadowFlex({ style, children }: ShadowBoxProps) {
  return <View style={shadowStyle(style)}>{children}</View>;
}
