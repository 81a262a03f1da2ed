/*
 * Lets the user edit one period of the week in which a device is blocked, and stores it in the
 * simulated family settings. The page gets the whole list of periods and the index of one of them,
 * and works on a copy in its state. Saving or deleting writes a complete new list for the current
 * device, closes the page and tells the app by an event.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { timesOfPeriod } from '@/account/records/timesOfPeriod';
import type { DisablePeriod } from '@/domain/parentRules/FamilySettings';
import { HostChoice } from '../../phone/HostChoice';
import { useSimulator } from '../../phone/SimulatorContext';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import type { NativePageProps } from '../SimulatedArea';
import { familySettingsOf } from './familySettings';
import { findPeriodConflict } from './findPeriodConflict';

interface PeriodEditorParams {
  /** -1 for a new period. */
  index?: number;
  weeks?: DisablePeriod[];
}

/**
 * The index is the weekday's number, with Sunday as 0, so 1 to 5 below are Monday to Friday.
 */
const WEEKDAYS = ['日', '一', '二', '三', '四', '五', '六'];
const STEP_MINUTES = 30;
const NEW_PERIOD: DisablePeriod = {
  weekdays: [1, 2, 3, 4, 5],
  start: '2026-01-01 07:00:00',
  end: '2026-01-01 08:00:00',
  enable: true,
};

/**
 * Compares the clock times alone, since steps past midnight change the date as well: 23:30 and 30
 * minutes more is 00:00 of the next day.
 */
const startsWithItsEnd = ({ start, end }: DisablePeriod): boolean =>
  serverTime(start).format('HH:mm') === serverTime(end).format('HH:mm');

/** The host's page for one period in which the device can't be used. */
export function PeriodEditor({ params, close }: NativePageProps) {
  const { world, phone, events } = useSimulator();
  const { index = -1, weeks = [] } = params as PeriodEditorParams;
  // For a new period the index -1 finds nothing in the list, so the default is taken.
  const [period, setPeriod] = useState(weeks[index] ?? NEW_PERIOD);
  // The period itself is left out, or it would conflict with its own stored form. With -1 all of
  // them stay.
  const others = weeks.filter((_, place) => place !== index);

  const store = (changed: DisablePeriod[]) => {
    familySettingsOf(world, world.currentDeviceId).weeks = changed;
    close();
    events.emit('NOTIFY_DEVICE_SETTING_WEEKS', {});
  };
  // The first check that fails shows its message and leaves the page open, with nothing stored.
  const save = () => {
    const conflict = findPeriodConflict(period, others);
    if (period.weekdays.length === 0) phone.showToast('请选择重复的日期');
    else if (startsWithItsEnd(period)) phone.showToast('开始时间和结束时间不能相同');
    else if (conflict) phone.showToast(`和已有的 ${timesOfPeriod(conflict)} 冲突了`);
    else store(index < 0 ? [...weeks, period] : weeks.map((known, place) => (place === index ? period : known)));
  };
  const move = (name: 'start' | 'end', minutes: number) =>
    setPeriod({ ...period, [name]: timeText(serverTime(period[name]).add(minutes, 'minute')) });
  // A day switched on again goes to the end: 1 to 5 without 1 and with it again is 2, 3, 4, 5, 1.
  const toggle = (weekday: number) => {
    const { weekdays } = period;
    const isOn = weekdays.includes(weekday);
    setPeriod({ ...period, weekdays: isOn ? weekdays.filter((day) => day !== weekday) : [...weekdays, weekday] });
  };

  return (
    <View style={styles.editor}>
      <Text style={styles.times}>{timesOfPeriod(period)}</Text>
      <View style={styles.row}>
        <HostChoice title="开始 −" onPress={() => move('start', -STEP_MINUTES)} />
        <HostChoice title="开始 +" onPress={() => move('start', STEP_MINUTES)} />
        <HostChoice title="结束 −" onPress={() => move('end', -STEP_MINUTES)} />
        <HostChoice title="结束 +" onPress={() => move('end', STEP_MINUTES)} />
      </View>
      <View style={styles.row}>
        {WEEKDAYS.map((title, weekday) => (
          <HostChoice
            key={title}
            title={title}
            isOn={period.weekdays.includes(weekday)}
            onPress={() => toggle(weekday)}
          />
        ))}
      </View>
      <View style={styles.row}>
        {index >= 0 && <HostChoice title="删除" onPress={() => store(others)} />}
        <HostChoice isOn title="保存" onPress={save} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 14, marginBottom: 20 },
  times: { fontSize: 28, fontWeight: '600', textAlign: 'center', color: '#26323F' },
  row: { flexDirection: 'row', gap: 6 },
});
