/*
 * Keeps the alarms of each child, apart from the week plan, and lets them be listed, added,
 * changed and removed. Adding and changing also write a marker to the device's setting values,
 * from which listAlarms later reads whether the device has still to take the alarm over. Uids may
 * come as text, and one that isn't found is refused with 404.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { ScheduleTrack } from '@/domain/weekPlan/ScheduleItem';
import { Refusal } from '../../../server/Refusal';
import { headStartOf } from '../../../world/headStart';
import { rememberByChild } from '../../../world/remember';
import type { World } from '../../../world/World';

interface Alarm {
  uid: number;
  hour: number;
  minutes: number;
  /** 1 is Sunday; only 0 means once. */
  daysOfWeek: number[];
  enabled: boolean;
  label?: string;
  /** What it rings with. */
  track?: ScheduleTrack;
}

/**
 * The first alarms take 601 to 603, so nextId starts right behind them, even when the list starts
 * empty.
 */
const alarmsOf = rememberByChild((world) => ({
  nextId: 604,
  list: (headStartOf(world) === undefined
    ? []
    : [
        { uid: 601, hour: 7, minutes: 5, daysOfWeek: [2, 3, 4, 5, 6], enabled: true },
        { uid: 602, hour: 9, minutes: 0, daysOfWeek: [7, 1], enabled: true },
        { uid: 603, hour: 18, minutes: 30, daysOfWeek: [0], enabled: false },
      ]) as Alarm[],
}));

/**
 * One key per alarm, shared by the writing in waitForDevice and the reading in listAlarms; the two
 * must agree.
 */
const markerOf = (uid: number): string => `alarm.${uid}`;

/** The device has to take each change over, and the schedule page sees that one is waiting. */
function waitForDevice({ settingValues }: World, deviceId: string, uid: number): void {
  settingValues.write(deviceId, markerOf(uid), true);
  settingValues.write(deviceId, OptionID.AppScheduleSettingAlarmUpdated, Date.now());
}

/**
 * The entries are copies with a computed waiting flag, and sorting leaves the stored order alone.
 * Their daysOfWeek arrays are still the stored ones, so callers must not change those in place.
 */
export const listAlarms = (world: World, deviceId = '') =>
  alarmsOf(world, deviceId)
    .list.map((alarm) => ({ ...alarm, waiting: !!world.settingValues.get(deviceId, markerOf(alarm.uid))?.waiting }))
    .sort((a, b) => a.hour * 60 + a.minutes - b.hour * 60 - b.minutes);

export function addAlarm(
  world: World,
  deviceId = '',
  { hour, minutes, daysOfWeek, enabled, label, track }: Omit<Alarm, 'uid'>,
): void {
  const alarms = alarmsOf(world, deviceId);
  const uid = alarms.nextId++;
  alarms.list.push({ uid, hour, minutes, daysOfWeek, enabled, label, track });
  waitForDevice(world, deviceId, uid);
}

function findAlarm(world: World, deviceId: string, uid: unknown): Alarm {
  const alarm = alarmsOf(world, deviceId).list.find((each) => each.uid === Number(uid));
  if (!alarm) throw new Refusal('没有找到该闹钟', 404);
  return alarm;
}

export function changeAlarm(world: World, deviceId = '', uid: unknown, changes: Partial<Alarm>): void {
  const alarm = findAlarm(world, deviceId, uid);
  // The uid is put back last, so changes can't renumber an alarm. A key that is present but
  // undefined still overwrites the old value.
  Object.assign(alarm, changes, { uid: alarm.uid });
  waitForDevice(world, deviceId, alarm.uid);
}

export function removeAlarm(world: World, deviceId = '', uid: unknown): void {
  // Looked up first so that an unknown uid is refused instead of quietly removing nothing.
  const alarm = findAlarm(world, deviceId, uid);
  const alarms = alarmsOf(world, deviceId);
  alarms.list = alarms.list.filter((each) => each !== alarm);
}
