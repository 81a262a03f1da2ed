import dayjs from 'dayjs';
import { type DateValue, parseDate } from './dates';

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

/** The name of a weekday; 0 and 7 are Sunday. */
export const formatWeekday = (weekday: number | null | undefined): string =>
  WEEKDAYS[(weekday ?? Number.NaN) % 7] ?? '';

/** A repeat rule as text, from weekdays of which 1 is Monday and 7 or 0 Sunday. */
export function formatWeek(days: readonly number[] | null | undefined): string {
  if (!days) return '';
  if (days.length === 7) return '每天';
  if (days.length === 5 && days.every((day) => day >= 1 && day <= 5)) return '周一至周五';
  return days.map(formatWeekday).join(',');
}

/** How many days from start to end, both included, fall on the weekdays (0 is Sunday). */
export function getDayWithRange(
  start: DateValue | null | undefined,
  end: DateValue | null | undefined,
  weekdays: readonly number[] | null | undefined,
): number {
  if (!start || !end || !weekdays) return 0;
  const last = dayjs(parseDate(end)).startOf('day');
  let day = dayjs(parseDate(start)).startOf('day');
  if (!day.isValid() || !last.isValid()) return 0;

  let count = 0;
  for (; !day.isAfter(last); day = day.add(1, 'day')) {
    if (weekdays.includes(day.day())) count += 1;
  }
  return count;
}

interface MonthCalendar {
  days: number;
  /** The weekday of day 1, 0 for Sunday: as many cells stay empty before it. */
  startOfWeek: number;
}

export function getMonthCalendar(date: DateValue): MonthCalendar {
  const month = dayjs(parseDate(date)).startOf('month');
  return { days: month.daysInMonth(), startOfWeek: month.day() };
}
