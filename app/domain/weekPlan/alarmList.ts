import { type Failure, SharedValue } from '@/framework';
import { AlarmItem } from './AlarmItem';
import { ScheduleApi } from './ScheduleApi';

/** The device's alarms, for every page that shows them. */
export const alarmList = new SharedValue<AlarmItem[]>();

/** An alarm is written whole: as it is by now, not as the page has shown it. */
export async function writeSwitch(alarms: AlarmItem[], uid: number, enabled: boolean): Promise<AlarmItem[]> {
  const alarm = alarms.find((each) => each.uid === uid);
  if (!alarm) throw { msg: '该闹钟已被删除' } satisfies Failure;
  const changed = AlarmItem.copy(alarm, { enabled, waiting: true });
  await ScheduleApi.postScheduleEditAlarm(uid, changed.toRecord());
  return alarms.map((each) => (each === alarm ? changed : each));
}

// What an editor has done, for the pages below it. A new alarm comes from the server, which gives it its id.
export const showSavedAlarm = (alarm: AlarmItem): void =>
  alarmList.adjust((alarms) => alarms.map((each) => (each.uid === alarm.uid ? alarm : each)));
export const showDeletedAlarm = ({ uid }: AlarmItem): void =>
  alarmList.adjust((alarms) => alarms.filter((each) => each.uid !== uid));
