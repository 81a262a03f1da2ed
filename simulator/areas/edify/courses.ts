/*
 * Keeps each child's courses and connects them with the device's plan. A course holds its tracks,
 * settings and the count of finished days, while its times and status live in a schedule of the
 * plan, tied to it by alarmId. Hence timesOf, statusOf and isRunning all start from that schedule,
 * and setTimes has to run before a new course has any of them. From times and settings lessonsOf
 * works out the days, and lessonTracks picks one of the coming ones. Tracks for a course not yet
 * made are gathered by targetOf and kept per session.
 */
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { toClock } from '@/domain/weekPlan/weekdays';
import { LEARNING_TYPE, LessonMode, SourceType } from '@/edify/records/learning';
import { Refusal } from '../../server/Refusal';
import { serverTime } from '../../world/clocks';
import { rememberByChild } from '../../world/remember';
import type { World } from '../../world/World';
import { type CatalogueTrack, findAlbum, tracksOf } from '../content/catalogue';
import { planOf, slotsOf } from '../schedule/schedules';
import { firstCourses, isOlder } from './firstCourses';
import { type CourseSettings, makeLessons } from './lessons';

type Id = number | string;

interface StoredResource {
  uid: number;
  type: string;
  name: string;
  coverUrl: string;
}

interface StoredContent extends CatalogueTrack {
  /**
   * Names the album that the track came from, and with resourceType lets a track be traced back to
   * its resource.
   */
  resourceId: number;
  resourceType: string;
}

export interface Contents {
  resources: StoredResource[];
  contents: StoredContent[];
}

/** Its times stand in the device's plan. */
export interface StoredCourse extends Contents, Omit<CourseSettings, 'schedules'> {
  uid: number;
  /**
   * The uid of the schedule in the device's plan. It is 0 until setTimes assigns one, and it stays
   * after endCourse although the schedule is gone.
   */
  alarmId: number;
  name: string;
  coverUrl: string;
  sourceType: string;
  sourceId: number;
  skipHeadAndTail: boolean;
  /**
   * Counts the days that are over, and so is also the index of the next day in the result of
   * lessonsOf.
   */
  learnDays: number;
}

/** All tracks of an album. */
export function contentsOf(albumId: Id, resourceType: string = SourceType.ALBUM): Contents {
  const album = findAlbum(albumId);
  // An unknown album gives empty contents instead of a refusal, so callers must cope with a course
  // without tracks.
  if (!album) return { resources: [], contents: [] };
  const { uid, name, coverUrl } = album;
  return {
    resources: [{ uid, type: resourceType, name, coverUrl }],
    contents: tracksOf(uid).map((track) => ({ ...track, resourceId: uid, resourceType })),
  };
}

/**
 * Spread before everything else, so the values of a particular course take precedence.
 */
const USUAL = {
  sourceType: SourceType.ALBUM,
  learningMode: LEARNING_TYPE.SUPER_EBBINGHAUS,
  lessonMode: LessonMode.DURATION,
  newLearningNum: 3,
  newLearningWeekdays: [1, 2, 3, 4, 5, 6, 7],
  cycleNum: 2,
  repeatNum: 1,
  speedTimes: 1,
  skipHeadAndTail: false,
  learnDays: 0,
};

/** The courses that a child has or had, and the contents gathered for new ones. */
export const coursesOf = rememberByChild((world, deviceId) => ({
  nextId: 70,
  nextSession: 9001,
  sessions: new Map<string, Contents>(),
  list: firstCourses(world, deviceId).map(({ albumId, isFinished: _isFinished, time: _time, ...course }) => ({
    ...USUAL,
    ...course,
    sourceId: albumId,
    coverUrl: findAlbum(albumId)?.coverUrl ?? '',
    ...contentsOf(albumId),
  })) as StoredCourse[],
}));

export function findCourse(world: World, deviceId: string | undefined, uid: unknown): StoredCourse {
  // Ids come as numbers or as text from a path; Number makes both match.
  const course = coursesOf(world, deviceId).list.find((each) => each.uid === Number(uid));
  if (!course) throw new Refusal('课程不存在', 404);
  return course;
}

/** An album becomes a course. It has no time yet. */
export function addCourse(
  world: World,
  deviceId: string | undefined,
  albumId: number,
  settings: Partial<StoredCourse> = {},
): StoredCourse {
  const memory = coursesOf(world, deviceId);
  const { name = '', coverUrl = '' } = findAlbum(albumId) ?? {};
  const known = { uid: memory.nextId++, alarmId: 0, name, coverUrl, sourceId: albumId, ...contentsOf(albumId) };
  // Settings come last and can replace any field, including name, contents and uid.
  const course = { ...USUAL, ...known, ...settings };
  memory.list.push(course);
  return course;
}

const scheduleOf = (world: World, deviceId: string | undefined, { alarmId }: StoredCourse) =>
  planOf(world, deviceId).list.find(({ uid }) => uid === alarmId);

/** Nothing for courses that the device no longer has. */
export const timesOf = (world: World, deviceId: string | undefined, course: StoredCourse): CourseSlot[] => {
  const schedule = scheduleOf(world, deviceId, course);
  // Slots may lack duration and volume, and the defaults fill them in here.
  return (schedule ? slotsOf(schedule) : []).map(({ hour, minutes, weekdays, duration = 1800, volume = 0 }) => {
    const startTime = toClock(hour, minutes);
    return { weekdays, startTime, showTime: startTime, duration, volume, isConflict: false };
  });
};

/** Puts the times into the device's plan; a course without a schedule gets one. */
export function setTimes(world: World, deviceId: string | undefined, course: StoredCourse, slots: CourseSlot[]): void {
  const plan = planOf(world, deviceId);
  const weeks = slots.map(({ startTime, weekdays, duration, volume }) => {
    // '07:30' becomes hour 7 and minutes 30; a missing part counts as 0.
    const [hour = 0, minutes = 0] = startTime.split(':').map(Number);
    return { hour, minutes, weekdays, duration, volume };
  });
  // Only a course with alarmId 0 draws a new number. One that was ended gets its schedule back
  // under the old number.
  course.alarmId ||= plan.nextId++;
  // The old content is carried over, so a status set by setStatus survives a change of times; uid
  // and name are refreshed from the course.
  const content = { ...scheduleOf(world, deviceId, course)?.content, uid: course.uid, name: course.name };
  const remindType = isOlder(world, deviceId) ? 'edify' : 'edify_course';
  const schedule = { uid: course.alarmId, remindType, weeks, content };
  // Taking out the old entry before adding the new one keeps a single schedule per alarmId. The
  // changed one moves to the end of the list.
  plan.list = [...plan.list.filter(({ uid }) => uid !== course.alarmId), schedule];
}

/** The device no longer has the course; what was heard of it is remembered. */
export function endCourse(world: World, deviceId: string | undefined, { alarmId }: StoredCourse): void {
  const plan = planOf(world, deviceId);
  // Only the schedule goes. The course stays in coursesOf with its learnDays, so findCourse still
  // finds it while isRunning turns false.
  plan.list = plan.list.filter(({ uid }) => uid !== alarmId);
}

/**
 * The status is kept in the schedule, so nothing happens for a course without one, and the status
 * is lost when the course ends.
 */
export function setStatus(world: World, deviceId: string | undefined, course: StoredCourse, status?: string): void {
  const schedule = scheduleOf(world, deviceId, course);
  if (schedule) schedule.content = { ...schedule.content, status };
}

export const statusOf = (world: World, deviceId: string | undefined, course: StoredCourse): string =>
  scheduleOf(world, deviceId, course)?.content.status ?? '';

export const isRunning = (world: World, deviceId: string | undefined, course: StoredCourse): boolean =>
  scheduleOf(world, deviceId, course) !== undefined;

/**
 * Gives all days from the first lesson on, finished ones included; callers cut at learnDays. A
 * course without times is reckoned as if it played daily, so it still has days to show. Passed
 * settings override the stored ones, schedules too, without being saved.
 */
export function lessonsOf(world: World, deviceId: string | undefined, course: StoredCourse, settings: object = {}) {
  const times = timesOf(world, deviceId, course);
  const schedules = times.length > 0 ? times : [{ weekdays: [1, 2, 3, 4, 5, 6, 7], duration: 1800 }];
  const tracks = course.contents.map(({ uid }) => uid);
  return makeLessons({ ...course, schedules, ...settings }, tracks, course.learnDays);
}

/** The contents behind the identifying fields of a request. */
export function targetOf(world: World, deviceId: string | undefined, target: Record<string, unknown>): Contents {
  const { courseId, sessionId, resourceId, resourceType } = target;
  // A missing courseId becomes NaN, which is not above 0, so the request falls through to the
  // session.
  if (Number(courseId) > 0) return findCourse(world, deviceId, courseId);
  const { sessions } = coursesOf(world, deviceId);
  const key = `${String(sessionId)} ${String(resourceId)}`;
  // Later requests with the same session and resource get the same object, so changes made to it
  // persist. The resource type is not part of the key: the one from the first request stays.
  const known = sessions.get(key) ?? contentsOf(Number(resourceId), String(resourceType ?? SourceType.ALBUM));
  sessions.set(key, known);
  return known;
}

/** What the course plays on the next such day. */
export function lessonTracks(world: World, deviceId: string | undefined, uid: unknown, weekday?: number) {
  const course = findCourse(world, deviceId, uid);
  const days = lessonsOf(world, deviceId, course).slice(course.learnDays);
  // Days count from 0 for Sunday, so weekday 4 is a Wednesday. Without a weekday the first coming
  // day is taken, and if none matches the result is empty.
  const day = days.find(({ startDate }) => weekday === undefined || serverTime(startDate).day() + 1 === weekday);
  // The day's own fields, such as isNew, are laid over the stored track. Tracks no longer among
  // the contents are skipped.
  return (day?.contents ?? []).flatMap(({ uid: track, ...more }) => {
    const content = course.contents.find((each) => each.uid === track);
    return content ? { ...content, ...more } : [];
  });
}

/** Of an older device. */
const MOST_ALBUMS = 10;

/** The device has as many courses as it may have, each with an album of its own. */
export function fillPlan(world: World): void {
  const deviceId = String(world.currentDeviceId);
  for (let place = 0; place < MOST_ALBUMS; place++) {
    // Start times run from 06:15 to 15:15, an hour apart, so the added courses do not share a
    // starting time. The padding keeps hours at two digits.
    const startTime = `${String(6 + place).padStart(2, '0')}:15`;
    const course = addCourse(world, deviceId, 4540 + place);
    setTimes(world, deviceId, course, [{ weekdays: [2, 4], startTime, duration: 900 }]);
  }
}
