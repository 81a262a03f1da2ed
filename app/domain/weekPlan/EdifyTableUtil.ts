import dayjs from 'dayjs';
import { formatWeekday } from '@/framework/utils/weekdays';
import { deviceTime } from '@/framework/utils/zones';
import type { CourseSlot, CourseSlots, SlotConflict } from './CourseSlot';
import { makeDayTexts } from './dayTexts';

/** The days until a time in seconds since 1970; a day that has begun counts. Nothing, or less, is left of a past time. */
function calRestDay(time: number): number {
  const days = dayjs(deviceTime(time * 1000)).diff(deviceTime(), 'day', true);
  // Not the "-0" that a time of this morning would give.
  return Math.ceil(days) + 0;
}

/** Seconds after midnight of a time such as 08:05. */
export function secondsOf(startTime: string): number {
  const [hour = 0, minutes = 0] = startTime.split(':').map(Number);
  return hour * 3600 + minutes * 60;
}

/** A time may end when another begins, but not begin when another ends: the device would still be playing. */
function judgeTime(existing: CourseSlot, added: CourseSlot): boolean {
  const [start, newStart] = [secondsOf(existing.startTime), secondsOf(added.startTime)];
  if (added.duration === 0 && start === newStart) return true;
  return newStart + added.duration > start && start + existing.duration >= newStart;
}

/** Where a time collides with those of the device's courses. */
const compareCourseCells = (courses: readonly CourseSlots[], slot: CourseSlot): SlotConflict[] =>
  courses
    .flatMap(({ schedules = [] }) => schedules)
    .filter((existing) => judgeTime(existing, slot))
    .map(({ weekdays, startTime }) => ({
      weekdays: weekdays.filter((day) => slot.weekdays.includes(day)),
      conflicTime: startTime,
    }))
    .filter(({ weekdays }) => weekdays.length > 0);

/** The time that a course plays at on this day. */
const findSlot = (schedules: readonly CourseSlot[], weekday: number, startTime: string): CourseSlot | undefined =>
  schedules.find((slot) => slot.startTime === startTime && slot.weekdays.includes(weekday));

/** The times of a course with one day moved, or taken out when there is no new time. Nothing when there is no such day. */
function getModifySchedues(
  schedules: readonly CourseSlot[],
  weekday: number,
  startTime: string,
  moved?: Pick<CourseSlot, 'startTime' | 'duration'>,
): CourseSlot[] | undefined {
  const found = findSlot(schedules, weekday, startTime);
  if (!found) return undefined;
  const weekdays = found.weekdays.filter((day) => day !== weekday);
  const change = moved && { ...found, ...moved, showTime: moved.startTime, weekdays: [weekday] };
  if (weekdays.length === 0) return schedules.flatMap((slot) => (slot === found ? (change ?? []) : slot));
  return [...schedules.map((slot) => (slot === found ? { ...slot, weekdays } : slot)), ...(change ? [change] : [])];
}

/** Rules of the courses; their weekdays run from Sunday, 1, to Saturday, 7. */
export const EdifyTableUtil = {
  ...makeDayTexts([1, 2, 3, 4, 5, 6, 7], [1, 7], (day) => formatWeekday((day ?? 0) - 1)),
  calRestDay,
  compareCourseCells,
  findSlot,
  getModifySchedues,
};
