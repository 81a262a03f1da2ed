import { type ColorValue, processColor, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const DEFAULT_SHADOW = {
  shadowColor: '#4D6380',
  shadowOpacity: 0.06,
  shadowRadius: 5,
  shadowOffset: { width: 1, height: 1 },
} satisfies ViewStyle;

function withOpacity(color: ColorValue, opacity: number): string {
  const argb = Number(processColor(color) ?? 0) >>> 0;
  const alpha = ((argb >>> 24) / 255) * opacity;
  return `rgba(${(argb >>> 16) & 255}, ${(argb >>> 8) & 255}, ${argb & 255}, ${alpha.toFixed(3)})`;
}

/** The shadow keys of a style only work on iOS; this is the same shadow for every platform. */
export function shadowStyle(style: StyleProp<ViewStyle>): ViewStyle {
  const { shadowColor, shadowOpacity, shadowRadius, shadowOffset, ...box } = {
    ...DEFAULT_SHADOW,
    ...StyleSheet.flatten(style),
  };
  const { width, height } = shadowOffset as { width: number; height: number };
  const color = withOpacity(shadowColor, shadowOpacity);
  // The blur of a box shadow spreads over twice the radius.
  return { ...box, boxShadow: `${width}px ${height}px ${2 * shadowRadius}px ${color}` };
}
