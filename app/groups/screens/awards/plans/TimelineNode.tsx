/*
 * Draws a round node of a timeline with the lines that lead to its neighbours. The upper line ends
 * and the lower one begins at CENTRE, which is also the middle of the circle, since its top margin
 * is CENTRE less half its size. The circle is rendered last and covers the joint.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { TILE } from './AwardTiles';

interface TimelineNodeProps {
  /** "7天" */
  label: string;
  isFirst: boolean;
  /**
   * A node that is both first and last has no line at all.
   */
  isLast: boolean;
  style?: StyleProp<ViewStyle>;
}

const SIZE = 42;
/** Beside the first line of awards. */
const CENTRE = ViewProps.SPACE + TILE / 2;

/** After how many days the awards beside it come. The lines of nodes under each other join. */
export const TimelineNode = ({ label, isFirst, isLast, style }: TimelineNodeProps) => (
  <View style={[styles.column, style]}>
    {!isFirst && <View style={[styles.line, { top: 0, height: CENTRE }]} />}
    {!isLast && <View style={[styles.line, { top: CENTRE, bottom: 0 }]} />}
    <View style={styles.node}>
      <Text noFit style={styles.text}>
        打卡
      </Text>
      <Text noFit numberOfLines={1} style={styles.text}>
        {label}
      </Text>
    </View>
  </View>
);

/**
 * Lines join only if the columns touch, so a gap between rows would show as a break. Touches pass
 * through the column.
 */
const styles = StyleSheet.create({
  column: { width: SIZE, alignItems: 'center', pointerEvents: 'none' },
  line: { position: 'absolute', width: 3, backgroundColor: '#FEC741' },
  node: {
    width: SIZE,
    height: SIZE,
    marginTop: CENTRE - SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: SIZE / 2,
    borderColor: '#fff',
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  text: { fontSize: 11, lineHeight: 14, color: '#fff' },
});
