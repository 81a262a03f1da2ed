import { type BaseController, type Loaded, LoadedValue, SharedValue } from '@/framework';
import { GONE } from '@/framework/http/Failure';
import { callOnce } from '@/widgets/flows/callOnce';
import { AlarmItem } from './AlarmItem';
import { alarmCalls } from './alarmCalls';

/** The device's alarms, for every page that shows them. */
export const alarmList = new SharedValue<AlarmItem[]>();

export const readAlarms = async (): Promise<AlarmItem[]> =>
  AlarmItem.entitysWithArray((await alarmCalls.getScheduleAlarmList()).data);

export const loadAlarms = (
  page: BaseController,
  show: (loaded: Loaded<AlarmItem[]>) => void = () => {},
): LoadedValue<AlarmItem[]> =>
  new LoadedValue<AlarmItem[]>(page, {
    load: readAlarms,
    show,
    shared: alarmList,
    movingFields: ['waiting'],
  });

const bodyOf = (alarm: AlarmItem, more?: object): object => ({
  ...alarm.toRecord(),
  track: alarm.track ?? {},
  ...more,
});

/**
 * An alarm is written whole: as it is by now, not as the page has shown it, with what the parent has changed.
 *
 *     await this.alarms.change((alarms) => writeAlarm(alarms, uid, { label }));
 */
export async function writeAlarm(
  alarms: AlarmItem[],
  uid: number,
  changes: Partial<AlarmItem>,
  more?: object,
): Promise<AlarmItem[]> {
  const alarm = alarms.find((each) => each.uid === uid);
  if (!alarm) throw GONE;
  const changed = AlarmItem.copy(alarm, { ...changes, waiting: true });
  await alarmCalls.postScheduleEditAlarm(uid, bodyOf(changed, more));
  return alarms.map((each) => (each === alarm ? changed : each));
}

/** A new alarm rings once, however often the parent has to try. The server gives it its id. */
export async function addAlarm(page: BaseController, alarm: AlarmItem, more?: object): Promise<boolean> {
  const textOf = ({ time, repetition, label, track }: AlarmItem) => [time, repetition, label, track?.uid].join();
  const find = async () => (await readAlarms()).find((each) => textOf(each) === textOf(alarm));
  const add = () => alarmCalls.postScheduleAddAlarm(bodyOf(alarm, more));
  if (!(await callOnce<object>(page, add, { find }))) return false;
  alarmList.adjust(page, (alarms) => alarms);
  return true;
}
