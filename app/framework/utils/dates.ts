import dayjs, { type Dayjs } from 'dayjs';
import { deviceTime, serverTime } from './zones';

/** A date, its milliseconds, or a text of the server: "2024-05-01 08:30:00" or "2024-05-01". */
export type DateValue = Date | Dayjs | number | string;

/** Route parameters that travel through the host turn milliseconds into text. */
const MILLISECONDS = /^\d{12,13}$/;
/** Such a text names a moment. */
const WITH_ZONE = /:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/;

/**
 * The day and hour that a date means, as a date of this phone. Server texts stand for themselves, which `new Date(text)`
 * does not promise; a moment is shown as the clock of the child's device shows it. A missing date is an invalid one, not
 * today.
 */
export function parseDate(value: DateValue | null | undefined, readClock = deviceTime): Date {
  if (typeof value === 'number') return readClock(value);
  if (typeof value === 'string') {
    if (MILLISECONDS.test(value)) return readClock(Number(value));
    if (WITH_ZONE.test(value)) return readClock(dayjs(value).valueOf());
  }
  return dayjs(value ?? Number.NaN).toDate();
}

/** The time that it is by the same clock: what has passed since a date of the server is counted by the server's. */
export function nowFor(value: DateValue | null | undefined): Date {
  const isOfServer = typeof value === 'string' && !MILLISECONDS.test(value) && !WITH_ZONE.test(value);
  return isOfServer ? serverTime() : deviceTime();
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Writes a date in a pattern of yyyy, mm (month), dd, HH, MM (minute) and ss. An "mm" right after "HH:" is the minute. No date is no text. */
export function formatDateString(value: DateValue | null | undefined, pattern: string): string {
  const date = parseDate(value);
  if (Number.isNaN(date.getTime())) return '';
  const hours = twoDigits(date.getHours());
  const minutes = twoDigits(date.getMinutes());
  const parts: Record<string, string> = {
    yyyy: String(date.getFullYear()),
    mm: twoDigits(date.getMonth() + 1),
    dd: twoDigits(date.getDate()),
    HH: hours,
    MM: minutes,
    ss: twoDigits(date.getSeconds()),
    'HH:mm': `${hours}:${minutes}`,
  };
  return pattern.replace(/yyyy|HH:mm|mm|dd|HH|MM|ss/g, (token) => parts[token] ?? token);
}

/** A length in seconds as "mm:ss"; beyond an hour the minutes go on counting. */
export function formatMinSec(seconds: number | null | undefined): string {
  const whole = Math.max(0, Math.floor(seconds ?? 0)) || 0;
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`;
}

/** As "hh:mm:ss". */
export function formatHourMinSec(seconds: number): string {
  return `${twoDigits(Math.floor(seconds / 3600))}:${formatMinSec(seconds % 3600)}`;
}

/** A child's age in years and months. */
export function formatAge(birth: DateValue | null | undefined, now: DateValue = deviceTime()): string {
  if (!birth) return '';
  const born = parseDate(birth);
  const today = parseDate(now);
  let months = (today.getFullYear() - born.getFullYear()) * 12 + today.getMonth() - born.getMonth();
  if (today.getDate() < born.getDate()) months -= 1;
  if (Number.isNaN(months)) return '';
  if (months < 0) return '未出生';
  if (months === 0) return '未满月';

  const years = Math.floor(months / 12);
  const rest = months % 12;
  return (years > 0 ? `${years}岁` : '') + (rest > 0 ? `${rest}个月` : '');
}
