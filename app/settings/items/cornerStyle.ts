import type { ViewStyle } from 'react-native';
import type { BorderRadii, Style } from '../options/BaseOption';

/** The corners that the option's own style fixes, and else those of its place. */
export function cornerStyle(style: Style | undefined, radii: BorderRadii = []): ViewStyle {
  const [topLeft, topRight, bottomRight, bottomLeft] = [0, 1, 2, 3].map((corner) => {
    const radius = style?.fixBorderRadii?.[corner] ?? radii[corner];
    return radius === undefined ? undefined : G_DP(radius);
  });
  return {
    borderTopLeftRadius: topLeft,
    borderTopRightRadius: topRight,
    borderBottomRightRadius: bottomRight,
    borderBottomLeftRadius: bottomLeft,
  };
}
