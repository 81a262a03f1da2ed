/*
 * Sets wheels of one height side by side. The band comes before them in the tree and so lies under
 * their texts; the two gradients come after and lie over them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import { WHEEL_ROW_HEIGHT } from './WheelLabel';

interface WheelRowProps {
  height: number;
  style?: StyleProp<ViewStyle>;
  /** The wheels, all of this height. */
  children: ReactNode;
}

const FADE = ['#FFFFFFF2', '#FFFFFF8C'] as const;

/** Wheels side by side: a band marks the chosen row, and what stands above and below it fades. */
export function WheelRow({ height, style, children }: WheelRowProps) {
  // At a height of 200 this is (200 - 40) / 2 = 80. WheelLabel puts row 0 at the same offset, so
  // change both together.
  const fade = [styles.fade, { height: (height - WHEEL_ROW_HEIGHT) / 2 }];
  return (
    <View style={[styles.row, { height }, style]}>
      <View style={[styles.band, { top: (height - WHEEL_ROW_HEIGHT) / 2 }]} />
      {children}
      <LinearGradient colors={FADE} style={[fade, styles.above]} />
      <LinearGradient colors={[FADE[1], FADE[0]]} style={[fade, styles.below]} />
    </View>
  );
}

/**
 * The fades cover the wheels, so without `pointerEvents: 'none'` they would catch the touches.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', backgroundColor: ViewProps.BG_COLOR_2 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: WHEEL_ROW_HEIGHT,
    borderRadius: 10,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  above: { top: 0 },
  below: { bottom: 0 },
});
