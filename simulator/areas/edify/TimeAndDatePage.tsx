/*
 * Lets a time be chosen for a device's timetable. The chosen days and the cells already taken
 * decide which hours are offered, and a press on one closes the page. The result then goes one of
 * two ways: straight into the device's table, or as an event to the page that handed over its
 * cells.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cellRules, toCellStart } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { HostChoice } from '../../phone/HostChoice';
import { HostRow } from '../../phone/HostRow';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { timetableOf } from './timetable';

const HOURS = [7, 9, 12, 16, 18, 20];
const WEEKS: [name: string, week: number[]][] = [
  ['每天', [0, 1, 2, 3, 4, 5, 6]],
  ['周一至周五', [1, 2, 3, 4, 5]],
  ['周末', [6, 0]],
];
/**
 * In seconds, which is the half hour that the rows announce.
 */
const DURATION = 1800;

interface TimeParams {
  index?: number;
  /** What is planned already. Without it the album joins the device's plan at once. */
  oldCells?: TimetableCell[];
  album?: { uid?: number | string };
}

/** The host's page on which a time of the older devices' timetable is chosen; taken ones can't be. */
export function TimeAndDatePage({ params, close }: NativePageProps) {
  const { world, phone, events } = useSimulator();
  const { index = -1, oldCells, album } = params as TimeParams;
  const table = timetableOf(world, world.currentDeviceId);
  // Cells handed over by the caller replace the stored ones as the measure of what is taken, even
  // when they are an empty list.
  const taken = oldCells ?? table.cells;
  const [week, setWeek] = useState(WEEKS[1]!);
  const choose = (start: string) => {
    close();
    if (!oldCells) {
      // The table holds one cell for each day, so 周一至周五 adds five with the same start. They go
      // into a new array, and the old one stays unchanged.
      const cells = week[1].map((day) => ({ uid: album?.uid, day, start, duration: DURATION }));
      table.cells = [...table.cells, ...cells];
      phone.showToast('加入成功');
      events.emit('EdifyStatusChangedNotify', {});
      return;
    }
    // Here the table isn't touched. The days travel together in one entry, with the caller's
    // index, or -1 if none was given. An hour gets this far only if it was free on each chosen
    // day: with 周末, one taken on Saturday alone isn't offered.
    events.emit('edifyTimeModify', { index, data: [{ week: week[1], start, duration: DURATION }] });
    events.emit('EventEdifyTimeModify', {});
  };
  return (
    <>
      <Text style={styles.text}>重复</Text>
      <View style={styles.weeks}>
        {WEEKS.map((choice) => (
          <HostChoice key={choice[0]} title={choice[0]} isOn={choice[0] === week[0]} onPress={() => setWeek(choice)} />
        ))}
      </View>
      <Text style={styles.text}>开始时间</Text>
      {HOURS.map((hour) => ({ hour, start: toCellStart(hour * 3600) }))
        .filter(({ start }) =>
          week[1].every((day) => !cellRules.judgeConflictWithTime(taken, { start, duration: DURATION }, day)),
        )
        .map(({ hour, start }) => (
          <HostRow key={hour} title={`${hour}:00，30分钟`} onPress={() => choose(start)} />
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 10, fontSize: 14, color: '#7A8A99' },
  weeks: { flexDirection: 'row', gap: 8, marginBottom: 20 },
});
