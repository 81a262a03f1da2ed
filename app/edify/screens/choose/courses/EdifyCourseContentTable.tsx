/*
 * Renders the resources of a course as a small table of start time, name and lesson mode. A title
 * line and one line per resource share the same component, which keeps their columns aligned.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { CourseEntry } from '../../../records/CourseEntry';

/**
 * The order is that of the columns. A missing entry leaves its cell blank but keeps the width.
 */
type Cells = [time?: string, album?: string, mode?: string];

/**
 * Lines other than the title draw a border on their upper edge, so none follows the last one.
 */
const Line = ({ cells: [time, album, mode], isTitle = false }: { cells: Cells; isTitle?: boolean }) => (
  <View style={[styles.line, !isTitle && styles.split]}>
    <Text style={styles.narrow}>{time}</Text>
    <Text numberOfLines={2} style={styles.wide}>
      {album}
    </Text>
    <Text style={styles.narrow}>{mode}</Text>
  </View>
);

/** What a course is made of, and when it is best heard. */
export function EdifyCourseContentTable({ resources = [] }: Pick<CourseEntry, 'resources'>) {
  // Missing resources count as empty, and no heading is left standing alone.
  if (resources.length === 0) return null;
  return (
    <View style={styles.table}>
      <Text style={styles.header}>课程内容</Text>
      <Line isTitle cells={['推荐时间', '推荐专辑', '推荐熏听']} />
      {resources.map(({ startTime, name, lessonModeDesc }, index) => (
        <Line key={index} cells={[startTime, name, lessonModeDesc]} />
      ))}
    </View>
  );
}

/**
 * Each line is laid out by itself, so the columns meet only because narrow is fixed: in a table
 * 300 wide, 80 + 80 leaves 140 for the middle.
 */
const styles = StyleSheet.create({
  table: {
    marginHorizontal: ViewProps.SPACE,
    marginBottom: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_BG,
    overflow: 'hidden',
  },
  header: {
    ...ViewProps.TEXT_BODY,
    paddingVertical: 6,
    textAlign: 'center',
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  line: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  split: { borderTopWidth: BORDER_SIZE_1, borderTopColor: ViewProps.COLOR_SPLIT },
  narrow: { ...ViewProps.TEXT_SMALL, width: 80, textAlign: 'center' },
  wide: { ...ViewProps.TEXT_SMALL, flex: 1, textAlign: 'center' },
});
