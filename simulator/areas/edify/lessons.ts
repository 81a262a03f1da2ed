/*
 * Works out the whole calendar of a course from its settings and its list of tracks. The settings
 * first give the number of new tracks for a day; then the calendar walks over the dates, skips
 * weekdays without a schedule, and asks for the contents of one learning day after another until
 * the way to learn has nothing more to bring. Days are counted in learning days, not calendar
 * days, and weekdays run from 1 for Sunday to 7.
 */
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { LEARNING_TYPE, LessonMode } from '@/edify/records/learning';
import { serverTime } from '../../world/clocks';

export interface CourseSettings {
  learningMode: string;
  lessonMode: string;
  newLearningNum: number;
  newLearningWeekdays?: number[];
  cycleNum: number;
  repeatNum: number;
  speedTimes?: number;
  schedules?: Pick<CourseSlot, 'weekdays' | 'duration'>[];
}

export interface LessonContent {
  uid: number;
  type: string;
  isNew: boolean;
  repeatNum: number;
}

interface LessonDay {
  learnDays: number;
  startDate: string;
  contents: LessonContent[];
}

/** A track comes back so many days after it was new. */
const REVIEWS = new Set([1, 2, 4, 7, 15]);
const TRACK_SECONDS = 240;
const LONGEST_COURSE = 400;

/** How many new tracks a day has room for. */
function newTracksOf({ lessonMode, newLearningNum, speedTimes = 1, schedules = [] }: CourseSettings): number {
  if (lessonMode !== LessonMode.DURATION) return Math.max(1, newLearningNum);
  // The longest slot counts. The 0 keeps Math.max from giving -Infinity for an empty list, and
  // then turns into the default of 1800 seconds.
  const seconds = Math.max(0, ...schedules.map(({ duration }) => duration)) || 1800;
  // The time is only an upper bound: 1800 seconds at normal speed hold 7 tracks of 240, but with
  // newLearningNum 3 the day brings 3. Even a very short slot brings one.
  return Math.max(1, Math.min(newLearningNum || 3, Math.floor((seconds * speedTimes) / TRACK_SECONDS)));
}

/** All days of a course from its settings: what it brings new, and what is heard again. */
export function makeLessons(settings: CourseSettings, tracks: readonly number[], learned = 0): LessonDay[] {
  const { learningMode, newLearningWeekdays = [], schedules = [] } = settings;
  const cycleNum = settings.cycleNum || 1;
  const repeatNum = settings.repeatNum || 1;
  const perDay = newTracksOf(settings);
  const weekdays = new Set(schedules.flatMap((slot) => slot.weekdays));
  // Without a weekday neither loop below would ever end, as both count only days that are in this
  // set.
  if (tracks.length === 0 || weekdays.size === 0) return [];

  // The learning day on which each track was new. makeDay fills it, so days must be made in order,
  // each once.
  const learnedOn = new Map<number, number>();
  const entry = (uid: number, isNew: boolean): LessonContent => ({
    uid,
    type: 'TRACK',
    isNew,
    repeatNum: learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS ? 1 : repeatNum,
  });
  const makeDay = (day: number, weekday: number): LessonContent[] | undefined => {
    if (learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS) {
      // A track not yet learned counts as 0 days old and is no review. One that was new on day 3
      // comes back on days 4, 5, 7, 10 and 18.
      const reviews = tracks.filter((uid) => REVIEWS.has(day - (learnedOn.get(uid) ?? day)));
      const bringsNew = newLearningWeekdays.length === 0 || newLearningWeekdays.includes(weekday);
      const fresh = bringsNew ? tracks.filter((uid) => !learnedOn.has(uid)).slice(0, perDay) : [];
      for (const uid of fresh) learnedOn.set(uid, day);
      // The course ends once the last new track has had its last review: if that was new on day 3,
      // day 18 is still made and day 19 is not. Days in between may be empty lists, which still
      // count as days.
      const isDone = learnedOn.size === tracks.length && day - Math.max(...learnedOn.values()) > 15;
      return isDone ? undefined : [...fresh.map((uid) => entry(uid, true)), ...reviews.map((uid) => entry(uid, false))];
    }
    if (learningMode === LEARNING_TYPE.RESTART_EVERYDAY) {
      // The same first tracks every day, new only on day 1.
      return day > cycleNum ? undefined : tracks.slice(0, perDay).map((uid) => entry(uid, day === 1));
    }
    const first = (day - 1) * perDay;
    // All rounds form one row of places. With 10 tracks, 2 cycles and 3 a day there are 20 places:
    // day 7 starts at place 18 and gets the 2 left, and day 8 ends the course.
    if (first >= tracks.length * cycleNum) return undefined;
    const places = Array.from(
      { length: Math.min(perDay, tracks.length * cycleNum - first) },
      (_, index) => first + index,
    );
    return places.map((place) => entry(tracks[place % tracks.length]!, place < tracks.length));
  };

  const days: LessonDay[] = [];
  // The days that lie behind are dated back from today.
  let date = serverTime();
  // Goes back until enough scheduled days have passed; today isn't among them. With 2 days learned
  // on a Monday to Friday course, a Monday goes back to Thursday, and today becomes day 3.
  for (let back = learned; back > 0; ) {
    date = date.subtract(1, 'day');
    if (weekdays.has(date.day() + 1)) back -= 1;
  }
  // The date moves on with every turn, learnDays only on scheduled days. The limit stops a course
  // that never finishes, such as one whose days for new tracks are never scheduled.
  for (let learnDays = 1; learnDays <= LONGEST_COURSE; date = date.add(1, 'day')) {
    if (!weekdays.has(date.day() + 1)) continue;
    const contents = makeDay(learnDays, date.day() + 1);
    if (!contents) break;
    days.push({ learnDays, startDate: date.format('YYYY-MM-DD'), contents });
    learnDays += 1;
  }
  return days;
}
