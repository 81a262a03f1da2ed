/*
 * Shows one course as its usual cell, followed by a box with its play settings and one line for
 * each of its times. The course model feeds only the box, while the remaining props go unchanged
 * to the cell above it.
 */
import { StyleSheet, View } from 'react-native';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { Text, ViewProps } from '@/framework';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { EdifyCourseCell, type EdifyCourseCellProps } from '../../../widgets/EdifyCourseCell';

const Line = ({ name, value }: { name: string; value: string | number }) => (
  <View style={styles.line}>
    <Text style={ViewProps.TEXT_NOTE}>{name}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/** A course with its settings and its times. */
export function EdifyCourseNewCell({
  coursePlanModel,
  ...cell
}: EdifyCourseCellProps & { coursePlanModel: EdifyCoursePlanModel }) {
  // `schedules` may be empty: the heading of the times then stands alone.
  const { repeatNum, cycleNum, schedules } = coursePlanModel;
  // A slot's line shows `showTime` and falls back to `startTime` only when that is null or
  // undefined, so an empty string would be shown as it is.
  return (
    <View style={styles.cell}>
      <EdifyCourseCell {...cell} />
      <View style={styles.settings}>
        <Line name="播放模式" value={coursePlanModel.getName()} />
        <Line name="每首音频重复次数" value={repeatNum} />
        <Line name="专辑循环播放次数" value={cycleNum} />
        <Line name="播放方式" value={coursePlanModel.getLessonMode()} />
        <Text style={styles.heading}>熏听时间</Text>
        {schedules.map((slot, index) => (
          <Line
            key={index}
            name={EdifyTableUtil.handleDayArray(slot.weekdays)}
            value={slot.showTime ?? slot.startTime}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * `flexShrink` lets a long value wrap within its row instead of running over the edge.
 */
const styles = StyleSheet.create({
  cell: { gap: 12, marginTop: 20 },
  settings: { gap: 8, padding: 12, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: ViewProps.COLOR_BG },
  heading: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  value: { ...ViewProps.TEXT_NOTE, flexShrink: 1, textAlign: 'right', color: ViewProps.COLOR_TITLE },
});
