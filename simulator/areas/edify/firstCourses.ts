/*
 * Gives a simulated device the courses it starts with. Two fixed sets stand here: one for newer
 * devices, and one for the older kind, whose short rows are filled out once when the module loads.
 * The world's head start decides whether there are courses at all and how far each has come.
 */
import { LEARNING_TYPE } from '@/edify/records/learning';
import { headStartOf } from '../../world/headStart';
import type { World } from '../../world/World';
import { findAlbum } from '../content/catalogue';

interface FirstCourse {
  uid: number;
  /** Its schedule in the device's plan; 0 when the device no longer has it. */
  alarmId: number;
  name: string;
  albumId: number;
  learningMode: string;
  learnDays: number;
  cycleNum?: number;
  isFinished?: boolean;
  time?: { hour: number; minutes: number; weekdays: number[] };
}

const { SUPER_EBBINGHAUS, SEQUENCE, RESTART_EVERYDAY, PSYCH } = LEARNING_TYPE;
const WORKDAYS = [2, 3, 4, 5, 6];
const ALWAYS = [1, 2, 3, 4, 5, 6, 7];

const at = (hour: number, minutes: number, weekdays: number[]) => ({ hour, minutes, weekdays });

const COURSES: FirstCourse[] = [
  {
    uid: 61,
    alarmId: 8102,
    name: '自然拼读启蒙课',
    albumId: 4511,
    learningMode: SUPER_EBBINGHAUS,
    learnDays: 5,
    time: at(16, 30, ALWAYS),
  },
  {
    uid: 63,
    alarmId: 8105,
    name: '古诗三十首',
    albumId: 4103,
    learningMode: SEQUENCE,
    learnDays: 30,
    isFinished: true,
    time: at(17, 30, [3, 5]),
  },
  {
    uid: 64,
    alarmId: 0,
    name: '睡前名曲',
    albumId: 4206,
    learningMode: RESTART_EVERYDAY,
    learnDays: 4,
    cycleNum: 10,
  },
];

const OLDER: [albumId: number, learningMode: string, time: FirstCourse['time'], learnDays: number][] = [
  [4511, SUPER_EBBINGHAUS, at(7, 30, WORKDAYS), 5],
  [4517, SEQUENCE, at(19, 0, WORKDAYS), 2],
  [4501, PSYCH, at(20, 0, [7, 1]), 0],
  [4503, RESTART_EVERYDAY, at(10, 0, [7]), 12],
];

/**
 * Ids follow from the row's place, so the second row gets uid 62 and alarmId 8106, and only the
 * last row is finished. An album that the catalogue lacks still has its course, with an empty
 * name.
 */
const OLDER_COURSES = OLDER.map(([albumId, learningMode, time, learnDays], index) => ({
  uid: 61 + index,
  alarmId: 8105 + index,
  name: findAlbum(albumId)?.name ?? '',
  albumId,
  learningMode,
  learnDays,
  isFinished: index === OLDER.length - 1,
  time,
}));

/** These keep a timetable of albums, and know nothing of courses that the server works out. */
export const isOlder = (world: World, deviceId: number | string = ''): boolean =>
  world.devices.some(({ uid, codeName }) => String(uid) === String(deviceId) && codeName === 'vlkd2');

/** What a device listens to, or has listened to, before anybody changes it. */
export function firstCourses(world: World, deviceId?: string): FirstCourse[] {
  const headStart = headStartOf(world);
  // A head start of 0 is another case than none: it still gives the courses, with learnDays as
  // written above.
  if (headStart === undefined) return [];
  const courses = isOlder(world, deviceId) ? OLDER_COURSES : COURSES;
  // The sets are shared between calls, so each course is copied before its days grow: 5 days and a
  // head start of 3 make 8. The copy is shallow, and time with its weekdays is still the shared
  // object.
  return courses.map((course) => ({ ...course, learnDays: course.learnDays + headStart }));
}
