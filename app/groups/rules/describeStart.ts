import dayjs from 'dayjs';
import { type DateValue, formatDateString, nowFor, parseDate } from '@/framework/utils/dates';

/** When the first day of punching in is, as long as it lies ahead. */
export function describeStart(startDate: DateValue | null | undefined): string {
  const days = dayjs(parseDate(startDate))
    .startOf('day')
    .diff(dayjs(nowFor(startDate)).startOf('day'), 'day');
  if (!(days > 0)) return '';
  const date = formatDateString(startDate, 'mm月dd日');
  if (days === 1) return `打卡将在明天(${date})开始`;
  if (days === 2) return `打卡将在后天(${date})开始`;
  // The days between, as the server's own notices count them.
  return `打卡将在${days - 1}天后(${date})开始`;
}
