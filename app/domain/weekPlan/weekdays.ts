import { EdifyUtil } from './EdifyUtil';

/** Schedules count the days from Sunday, 1, to Saturday, 7. This one alone stands for no repetition. */
export const ONCE = 0;

export const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];

/** In the order in which they are chosen from. */
export const DAY_CHOICES = [
  { name: '单次', code: ONCE },
  { name: '周一', code: 2 },
  { name: '周二', code: 3 },
  { name: '周三', code: 4 },
  { name: '周四', code: 5 },
  { name: '周五', code: 6 },
  { name: '周六', code: 7 },
  { name: '周日', code: 1 },
];

export const dayCodeOf = (date: Date): number => date.getDay() + 1;

export const isOnce = (days: readonly number[]): boolean => days.length === 1 && days[0] === ONCE;

export const repetitionOf = (days: readonly number[]): string =>
  isOnce(days) ? '单次' : EdifyUtil.handleDayArray(days.map((day) => day - 1)).trim();

export const toClock = (hour: number, minutes: number): string =>
  `${String(hour).padStart(2, '0')}:${String(minutes).padStart(2, '0')}`;
