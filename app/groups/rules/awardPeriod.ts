import { type DateValue, formatDateString } from '@/framework/utils/dates';

/** The days that count for awards, as "2027.01.01-2027.01.31". Nothing where one end isn't known. */
export function awardPeriod(...ends: [start: DateValue, end: DateValue]): string {
  const days = ends.map((date) => formatDateString(date, 'yyyy.mm.dd'));
  return days.every(Boolean) ? days.join('-') : '';
}
