/*
 * Lays a coloured arc over a full ring in the split colour. The text in the middle and the
 * accessibility label share one percentage in whole numbers, while the arc keeps the exact share.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text, ViewProps } from '@/framework';

interface ProgressRingProps {
  part: number;
  /**
   * Has to be above 0, as the percentage and the arc both divide by it.
   */
  whole: number;
  color: string;
  size: number;
  name: string;
}

const THICKNESS = 10;

/** A share of a whole as a ring, with its percentage in the middle and its name below. */
export function ProgressRing({ part, whole, color, size, name }: ProgressRingProps) {
  // Half of a stroke lies outside its radius: at size 80 a radius of 35 puts the outer edge at 40,
  // just inside the drawing.
  const radius = (size - THICKNESS) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: THICKNESS, fill: 'none' };
  // Multiplied before it is divided: 29 of 100 gives 29, whereas 29 / 100 * 100 is
  // 28.999999999999996 and would be cut to 28.
  const percent = `${Math.floor((part * 100) / whole)}%`;
  return (
    <View accessible accessibilityLabel={`${name} ${percent}`} style={styles.ring}>
      <View style={[styles.middle, { width: size, height: size }]}>
        <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
          <Circle {...circle} stroke={ViewProps.COLOR_SPLIT} />
          <Circle
            {...circle}
            stroke={color}
            strokeDasharray={[(part / whole) * length, length]}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        </Svg>
        <Text noFit style={styles.percent}>
          {percent}
        </Text>
      </View>
      <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { maxWidth: '100%', alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  percent: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
