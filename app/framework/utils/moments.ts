/*
 * Turns a time into a label relative to now. Both ways read the time with `parseDate` and take now
 * from `nowFor`, so that the two are on the same clock; notices then go by calendar days, chat
 * messages by elapsed time.
 */
import dayjs from 'dayjs';
import { type DateValue, formatDateString, nowFor, parseDate } from './dates';
import { formatWeekday } from './weekdays';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

type Moment = DateValue | null | undefined;

function formatToday(elapsed: number): string | undefined {
  if (elapsed > HOUR) return `${Math.floor(elapsed / HOUR)}小时前`;
  if (elapsed > MINUTE) return `${Math.floor(elapsed / MINUTE)}分钟前`;
  return elapsed > SECOND ? '刚刚' : undefined;
}

const momentFormatter =
  (earlierYear: string, earlierDay: string) =>
  (time: Moment): string => {
    if (!time) return '';
    const then = dayjs(parseDate(time));
    const now = dayjs(nowFor(time));
    // Comes before the check for yesterday, so on 1 January the evening before is written with its
    // year.
    if (then.year() < now.year()) return formatDateString(time, earlierYear);

    const days = now.startOf('day').diff(then.startOf('day'), 'day');
    if (days === 1) return formatDateString(time, '昨天 HH:MM');
    // Under a second or still to come, `formatToday` has no text and the date is written instead.
    return (days === 0 && formatToday(now.diff(then))) || formatDateString(time, earlierDay);
  };

/** How long ago something was, for notices and lists. */
export const formatMomentDate = momentFormatter('yyyy年mm月dd日 HH:MM', 'mm月dd日 HH:MM');
export const formatMomentDates = momentFormatter('yyyy/mm/dd', 'mm/dd');

/** When a chat message was sent. Its days are spans of 24 hours, not dates. */
export function formatChatMomentDate(time: Moment, now = nowFor(time)): string | null {
  if (!time) return null;
  const then = parseDate(time);
  const elapsed = now.getTime() - then.getTime();
  if (Number.isNaN(elapsed)) return null;

  // A time still to come gives zero or less, passes every check below and ends as '刚刚'.
  const days = Math.trunc(elapsed / DAY);
  if (days >= 364) return formatDateString(then, 'yyyy年mm月dd日 ');
  if (days >= 7) return formatDateString(then, 'mm月dd日 HH:MM');
  if (days >= 3) return formatWeekday(then.getDay()) + formatDateString(then, ' HH:MM');
  if (days === 2) return formatDateString(then, '前天 HH:MM');
  if (days === 1) return formatDateString(then, '昨天 HH:MM');
  return elapsed >= 5 * MINUTE ? formatDateString(then, 'HH:MM') : '刚刚';
}
