import { type DateValue, parseDate } from '@/framework/utils/dates';
import { getMonthCalendar } from '@/framework/utils/weekdays';

/** A cell before the first day of the month. */
export const BLANK = -1;

/** The cells of a date's month, Sunday first, and the row that holds the date. */
export function monthCells(date: DateValue) {
  const { days, startOfWeek } = getMonthCalendar(date);
  const monthData = [
    ...Array.from({ length: startOfWeek }, () => BLANK),
    ...Array.from({ length: days }, (_, index) => index + 1),
  ];
  const place = startOfWeek + parseDate(date).getDate() - 1;
  const startIndex = 7 * Math.floor(place / 7);
  return { monthData, weekData: monthData.slice(startIndex, startIndex + 7), startIndex };
}
