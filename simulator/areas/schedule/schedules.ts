/*
 * Keeps the week plan of each child and turns it into the list of a single day. Stored entries
 * hold their times in one of two shapes, which slotsOf brings into one; scheduleOfDay then picks
 * the slots of a weekday, mixes in the enabled alarms and sorts by the clock. Running an item goes
 * from nextSchedule to markDone, which meet in the plan's set of done keys. Saving and removing
 * replace the plan's list, while changes to alarms are handed on to the alarm list.
 */
import type { ScheduleContent, ScheduleSlot, ScheduleTrack } from '@/domain/weekPlan/ScheduleItem';
import { ONCE } from '@/domain/weekPlan/weekdays';
import { samplePicture } from '../../media/sampleMedia';
import { deviceTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import { rememberByChild } from '../../world/remember';
import type { World } from '../../world/World';
import { firstCourses, isOlder } from '../edify/firstCourses';
import { changeAlarm, listAlarms, removeAlarm } from '../settings/alarms/alarms';

/** Courses also keep how long they play, and how loud. */
interface StoredSlot extends ScheduleSlot {
  duration?: number;
  volume?: number;
}

/**
 * Times are either hour, minutes and daysOfWeek, or weeks; if weeks has any slot, the single time
 * is ignored. Read them through slotsOf rather than directly.
 */
interface StoredSchedule {
  uid: number;
  remindType: string;
  content: ScheduleContent;
  label?: string;
  track?: ScheduleTrack;
  enabled?: boolean;
  /** The one time and its days. */
  hour?: number;
  minutes?: number;
  daysOfWeek?: number[];
  /** Or several. */
  weeks?: StoredSlot[];
  /** Happens on this day only: the code of its weekday. */
  onlyOn?: number;
  /**
   * Shown as it is, unless the occurrence has been done today.
   */
  statusInfo?: string;
}

/**
 * Weekday codes start with 1 for Sunday, so these are Monday to Friday, and the weekend is [7, 1].
 */
const WORKDAYS = [2, 3, 4, 5, 6];
const ALWAYS = [1, 2, 3, 4, 5, 6, 7];

/**
 * The empty key is for alarms, which alarmSchedules gives an empty remindType. A type that isn't
 * listed shows its own code as its name.
 */
const TYPE_NAMES: Record<string, string> = {
  '': '闹钟',
  my_collect_album: '我收藏的',
  mirelo: 'Mirelo学',
  cn_textbook: '中文教材',
  en_textbook: '英文教材',
  punch_course: '打卡课程',
  book: '绘本',
  reread: '复读',
  edify: '熏听',
  edify_course: '熏听课程',
};

/**
 * Their uids lie below 8110, where the plan's nextId starts, so added schedules don't collide with
 * them.
 */
const firstSchedules = (): StoredSchedule[] => [
  {
    uid: 8103,
    remindType: 'book',
    hour: 20,
    minutes: 0,
    daysOfWeek: ALWAYS,
    content: { uid: 62, name: '月亮去哪儿了' },
  },
  {
    uid: 8104,
    remindType: 'my_collect_album',
    weeks: [
      { hour: 8, minutes: 0, weekdays: WORKDAYS },
      { hour: 18, minutes: 30, weekdays: [7, 1] },
    ],
    label: '上学路上听',
    content: { albumId: '4101', albumName: '森林里的小故事', name: '森林里的小故事' },
  },
];

const courseSchedules = (world: World, deviceId: string): StoredSchedule[] =>
  firstCourses(world, deviceId).flatMap(({ uid, alarmId, name, time, isFinished }) => {
    // The content carries the course's uid, while the entry itself goes by alarmId. A course
    // without a time gets no entry at all.
    const content = { uid, name, ...(isFinished && { status: 'FINISHED' }) };
    const remindType = isOlder(world, deviceId) ? 'edify' : 'edify_course';
    return time ? { uid: alarmId, remindType, content, weeks: [time] } : [];
  });

/** The week plan of each child. */
export const planOf = rememberByChild((world, deviceId) => ({
  nextId: 8110,
  /** What the device has done today. */
  done: new Set<string>(),
  list: [...courseSchedules(world, deviceId), ...(headStartOf(world) === undefined ? [] : firstSchedules())],
}));

/**
 * An empty weeks counts as none. An entry with no times at all becomes 0:00 on no day, and so
 * appears in no day's list.
 */
export const slotsOf = ({ weeks, hour = 0, minutes = 0, daysOfWeek = [] }: StoredSchedule): StoredSlot[] =>
  weeks?.length ? weeks : [{ hour, minutes, weekdays: daysOfWeek }];

type Occurrence = Pick<StoredSchedule, 'uid' | 'hour' | 'minutes'>;

/**
 * The time is part of the key because one schedule can have several slots: 8104 gives "8104 8:0"
 * on a workday and "8104 18:30" at the weekend. Moving a schedule to another time therefore makes
 * it undone again.
 */
const keyOf = ({ uid, hour, minutes }: Occurrence) => `${uid} ${hour}:${minutes}`;

/** Those of the alarm list are kept apart from the plan, but ring in between. */
const alarmSchedules = (world: World, deviceId: string | undefined): StoredSchedule[] =>
  listAlarms(world, deviceId)
    .filter(({ enabled }) => enabled)
    .map(({ waiting: _waiting, ...alarm }) => ({
      ...alarm,
      remindType: '',
      content: {},
      onlyOn: findOnlyDay(world, deviceId, alarm),
    }));

/** The device's own weekday, of which 1 is Sunday. */
export const todayOf = (world: World, deviceId?: string): number => deviceTime(world, deviceId).day() + 1;

/** What happens on a weekday, of which 1 is Sunday, in the order of the clock. */
export function scheduleOfDay(world: World, deviceId: string | undefined, weekday: number, noAlarm = false) {
  const plan = planOf(world, deviceId);
  // The done keys hold no weekday, so they may count only when the day asked for is today;
  // otherwise a daily book done this evening would look done on all days.
  const isToday = weekday === todayOf(world, deviceId);
  return [...plan.list, ...(noAlarm ? [] : alarmSchedules(world, deviceId))]
    .flatMap((schedule) =>
      slotsOf(schedule)
        .filter(({ weekdays }) => weekdays.includes(weekday) || (weekdays[0] === ONCE && schedule.onlyOn === weekday))
        .map((slot) => ({
          weeks: [],
          daysOfWeek: [],
          ...schedule,
          hour: slot.hour,
          minutes: slot.minutes,
          duration: slot.duration,
          typeName: TYPE_NAMES[schedule.remindType] ?? schedule.remindType,
          iconUrl: samplePicture('sign', TYPE_NAMES[schedule.remindType] ?? '应用'),
          statusInfo:
            isToday && plan.done.has(keyOf({ ...slot, uid: schedule.uid })) ? '已完成' : (schedule.statusInfo ?? ''),
        })),
    )
    .sort((a, b) => a.hour * 60 + a.minutes - b.hour * 60 - b.minutes);
}

/** A single time means its next one. */
function findOnlyDay(
  world: World,
  deviceId: string | undefined,
  schedule: Partial<StoredSchedule>,
): number | undefined {
  const [slot] = slotsOf(schedule as StoredSchedule);
  // Weekly entries need no such day, as their weekdays already say when they happen.
  if (slot?.weekdays[0] !== ONCE) return undefined;
  const now = deviceTime(world, deviceId);
  // The current minute counts as past: at 18:30 a single 18:30 means tomorrow.
  const isPast = slot.hour * 60 + slot.minutes <= now.hour() * 60 + now.minute();
  // day() runs from 0 to 6 and the codes from 1 to 7. On a Saturday, day 6, a time still to come
  // gives 6 % 7 + 1 = 7, and one that is past gives 7 % 7 + 1 = 1, Sunday.
  return ((now.day() + (isPast ? 1 : 0)) % 7) + 1;
}

export function saveSchedule(world: World, deviceId: string | undefined, fields: object, uid?: number): void {
  const plan = planOf(world, deviceId);
  // The uid and the single day come after the fields, so whatever the request holds under those
  // names is overridden. The day is fixed here on saving, whereas for alarms it is worked out at
  // each listing.
  const saved = {
    ...fields,
    uid: uid ?? plan.nextId++,
    onlyOn: findOnlyDay(world, deviceId, fields),
  } as StoredSchedule;
  // With a uid the old entry is replaced as a whole, so fields left out of the request are lost.
  // Without one the filter drops nothing and the entry is simply added.
  plan.list = [...plan.list.filter((each) => each.uid !== uid), saved];
}

/** Without a weekday the schedule is gone, else only that day of it. */
export function removeSchedule(world: World, deviceId: string | undefined, uid: number, weekday = 0): void {
  const plan = planOf(world, deviceId);
  plan.list = plan.list.flatMap((schedule) => {
    if (schedule.uid !== uid) return schedule;
    if (!weekday) return [];
    // Slots that lose their last day are dropped: taking 7 from [7, 1] leaves [1], and taking 1 as
    // well removes the slot.
    const weeks = slotsOf(schedule)
      .map((slot) => ({ ...slot, weekdays: slot.weekdays.filter((day) => day !== weekday) }))
      .filter(({ weekdays }) => weekdays.length > 0);
    if (weeks.length === 0) return [];
    // The entry keeps the shape it had. A single time yields just one slot, so the first holds all
    // the days that are left.
    return schedule.weeks?.length ? { ...schedule, weeks } : { ...schedule, daysOfWeek: weeks[0]!.weekdays };
  });
}

/** An alarm can be changed from the day's list, too. It has one time only. */
export function saveAlarm(world: World, deviceId: string | undefined, fields: object, uid: unknown): void {
  const { label, track } = fields as Parameters<typeof changeAlarm>[3];
  // Requests may come in either shape; of several slots only the first is used.
  const [{ hour, minutes, weekdays: daysOfWeek }] = slotsOf(fields as StoredSchedule) as [StoredSlot];
  // Label and track are passed on even when undefined, which clears them on the alarm. Its enabled
  // flag isn't mentioned and stays.
  changeAlarm(world, deviceId, uid, { label, track, hour, minutes, daysOfWeek });
}

export function removeAlarmDay(world: World, deviceId: string | undefined, uid: unknown, weekday = 0): void {
  const alarm = listAlarms(world, deviceId).find((each) => each.uid === Number(uid));
  // An unknown uid gives no days, so the call goes on to removeAlarm, which refuses it.
  const daysOfWeek = alarm?.daysOfWeek.filter((day) => day !== weekday) ?? [];
  // Taking 7 from alarm 602, on [7, 1], keeps it for Sunday; without a weekday the whole alarm
  // goes.
  if (weekday && daysOfWeek.length > 0) changeAlarm(world, deviceId, uid, { daysOfWeek });
  else removeAlarm(world, deviceId, uid);
}

/** What the device still has to do today; the next one first. */
export const nextSchedule = (world: World, deviceId: string) =>
  scheduleOfDay(world, deviceId, todayOf(world, deviceId)).find(
    (schedule) => !planOf(world, deviceId).done.has(keyOf(schedule)),
  );

/**
 * Hour and minutes must be those of the occurrence from scheduleOfDay, or nextSchedule won't
 * recognise it and will offer it again.
 */
export const markDone = (world: World, deviceId: string, schedule: Occurrence): void =>
  void planOf(world, deviceId).done.add(keyOf(schedule));
