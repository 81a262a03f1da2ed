/*
 * Draws a line as a row or column of small views, as many as fit the length. The length comes from
 * the style or, with `autoFlex`, from the first layout, so in that case the first render has no
 * dashes.
 */
import { useEffect, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface DottedProps {
  /** Has a width and a height, unless the line takes its length from its place. */
  style?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  /** The length of a dash and of a gap. */
  unitWidth?: number;
  color?: ColorValue;
  autoFlex?: boolean;
}

/** A dashed line. */
export function Dotted(props: DottedProps) {
  const { style, horizontal = true, unitWidth = 3, color = '#DAE0E6', autoFlex = false } = props;
  const [measured, setMeasured] = useState<number>();
  const { width, height } = StyleSheet.flatten(style) ?? {};
  // Both sides are needed, since one gives the length and the other the thickness of the dashes.
  const lacksSize = !autoFlex && (width === undefined || height === undefined);
  useEffect(() => {
    if (lacksSize) Logger.info('必须设置style的 width和height才可以');
  }, [lacksSize]);

  const styleLength = horizontal ? width : height;
  const length = autoFlex ? (measured ?? 0) : Number(styleLength);
  // A dash and the gap before it take two units: a length of 100 with units of 3 gives 16 dashes.
  // A length such as '50%' becomes NaN, and `|| 0` turns that into none.
  const dashes = lacksSize ? 0 : Math.floor(length / unitWidth / 2) || 0;
  const dash: ViewStyle = horizontal
    ? { width: unitWidth, height, marginLeft: unitWidth }
    : { width, height: unitWidth, marginTop: unitWidth };
  return (
    <View
      style={[horizontal && styles.row, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // Only the first measurement is kept; later layouts don't change the number of dashes.
        if (autoFlex) setMeasured((known) => known ?? (horizontal ? layout.width : layout.height));
      }}
    >
      {Array.from({ length: dashes }, (_, index) => (
        <View key={index} style={[dash, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
