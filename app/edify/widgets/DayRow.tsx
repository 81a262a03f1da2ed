/*
 * Draws one day as a row with a dot on a dashed line, its number, a summary and an arrow. Rows
 * placed directly below each other make the line look continuous, as each draws its own piece from
 * edge to edge.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface DayRowProps {
  /**
   * Printed as it is, so it has to count from 1: 3 reads 第3天.
   */
  day: number;
  /** What it brings. */
  summary: string;
  onPress: () => void;
}

/** One of the days of a course, on the line that joins them. */
export const DayRow = ({ day, summary, onPress }: DayRowProps) => (
  <Button accessibilityLabel={`第${day}天 ${summary}`} style={styles.row} onPress={onPress}>
    <View style={styles.timeline}>
      <View style={styles.dots} />
      <View style={styles.dot} />
    </View>
    <Text noFit style={ViewProps.TEXT_TITLE}>
      {`第${day}天`}
    </Text>
    <Text numberOfLines={1} style={styles.summary}>
      {summary}
    </Text>
    <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
  </Button>
);

/**
 * `row` and `timeline` share the height of 52; if one changes without the other, gaps appear in
 * the dashed line. The line is positioned absolutely so that it takes no room and the dot stays
 * centred over it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 52, paddingHorizontal: ViewProps.SPACE },
  timeline: { width: 12, height: 52, marginRight: 10, alignItems: 'center', justifyContent: 'center' },
  dots: { position: 'absolute', top: 0, bottom: 0, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: '#DEDEDE' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: ViewProps.COLOR_MAIN },
  summary: { ...ViewProps.TEXT_NOTE, flex: 1, marginLeft: 12, textAlign: 'right' },
  arrow: { width: 8, height: 11, marginLeft: 6 },
});
