import type { ReactNode } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface SnapScrollProps {
  horizontal?: boolean;
  /** The distance between two resting places, and how many of them there are. */
  interval: number;
  count: number;
  startIndex?: number;
  onScroll?: (offset: number) => void;
  /** Follows the content. Phones move by it what it drives, which may only be transforms and opacity. */
  position?: Animated.Value;
  /** The box that the content moves in; the content's own size along the way comes from its children. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export interface SnapScrollHandle {
  scrollTo(index: number, animated: boolean): void;
}
