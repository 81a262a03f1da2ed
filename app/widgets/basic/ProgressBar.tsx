import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework/style/ViewProps';

interface ProgressBarProps {
  /** From 0 to 1. What is no share of anything, as of none in all, is nothing. */
  progress: number;
  /** What progresses, for screen readers. Without it they leave the bar out, as where a text beside it says the same. */
  label?: string;
  color?: ColorValue;
  /** Width, height and the colour of what is missing; as wide as there is room without. */
  style?: StyleProp<ViewStyle>;
}

/** How much of something is done. */
export function ProgressBar({ progress, label, color = ViewProps.COLOR_MAIN, style }: ProgressBarProps) {
  const percent = Number.isFinite(progress) ? Math.round(Math.min(Math.max(progress, 0), 1) * 100) : 0;
  return (
    <View
      accessible={Boolean(label)}
      role={label ? 'progressbar' : undefined}
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: percent }}
      style={[styles.bar, style]}
    >
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 6, borderRadius: 3, backgroundColor: ViewProps.COLOR_RECHARGE_BORDER, overflow: 'hidden' },
  done: { height: '100%', borderRadius: 3 },
});
