import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export interface SeekBarProps {
  /** What a screen reader calls it, when it isn't the position in a film. */
  label?: string;
  /** From 0 to 1, as are the reports. */
  value: number;
  playedColor: ColorValue;
  restColor: ColorValue;
  thumbColor: ColorValue;
  style?: StyleProp<ViewStyle>;
  onSlidingStart?: () => void;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
}

export const SEEK_BAR_LABEL = '播放进度';
