import type { ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { ShadowFlex } from './ShadowFlex';

interface ShadowProps {
  shadowColor?: ColorValue;
  shadowOpacity?: number;
  shadowRadius?: number;
  /** How far the box seems to stand above the page; also sets the radius where there is none. */
  elevation?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A shadow around content of any size. */
export function Shadow({ elevation = 5, style, children, ...props }: ShadowProps) {
  const { shadowColor = '#4D6380', shadowOpacity = 0.12, shadowRadius = elevation, borderRadius } = props;
  const shadow = { shadowColor, shadowOpacity, shadowRadius, shadowOffset: { width: 0, height: 0 }, borderRadius };
  return <ShadowFlex style={[shadow, style]}>{children}</ShadowFlex>;
}
