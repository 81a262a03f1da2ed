import dayjs from 'dayjs';
import { closestIndex } from './closestIndex';
import type { Turns } from './useWheels';

export type DateMode = 'date' | 'time' | 'datetime' | 'year' | 'month';

export interface DateLimits {
  minDate?: Date | null;
  maxDate?: Date | null;
  /** The minute wheel shows every so many minutes. */
  minuteStep?: number;
}

interface DateColumn {
  name: string;
  values: number[];
  labels: string[];
  index: number;
}

/** A date as year, month (1 to 12), day, hour and minute. */
type Fields = [year: number, month: number, day: number, hour: number, minute: number];

const UNITS = [
  { name: '年', modes: ['date', 'datetime', 'year', 'month'] },
  { name: '月', modes: ['date', 'datetime', 'month'] },
  { name: '日', modes: ['date', 'datetime'] },
  { name: '时', modes: ['time', 'datetime'] },
  { name: '分', modes: ['time', 'datetime'] },
];
const EARLIEST: Fields = [1900, 1, 1, 0, 0];
const LATEST: Fields = [2100, 12, 31, 23, 59];
const MINUTE_MS = 60_000;

const toDate = ([year, month, day, hour, minute]: Fields): Date => new Date(year, month - 1, day, hour, minute);
const toFields = (date: Date): Fields => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
];

/** The same time of day on another day. */
const onDayOf = (day: Date, time: Date): Date =>
  new Date(
    day.getFullYear(),
    day.getMonth(),
    day.getDate(),
    time.getHours(),
    time.getMinutes(),
    time.getSeconds(),
    time.getMilliseconds(),
  );

/** The first and the last date on offer. A time of day is limited by the bounds' times, whatever their days. */
function readRange(date: Date, mode: DateMode, { minDate, maxDate, minuteStep = 1 }: DateLimits): [Date, Date] {
  const isTime = mode === 'time';
  const first = minDate ?? toDate(EARLIEST);
  let min = isTime ? onDayOf(date, first) : first;
  if (minuteStep > 1 && (isTime || mode === 'datetime')) {
    const missing = (minuteStep - (min.getMinutes() % minuteStep)) % minuteStep;
    min = new Date(min.getTime() + missing * MINUTE_MS);
  }
  const max = maxDate ?? toDate(LATEST);
  if (isTime && (!maxDate || onDayOf(date, max) <= min)) return [min, dayjs(date).endOf('day').toDate()];
  const last = isTime ? onDayOf(date, max) : max;
  return [min, last < min ? min : last];
}

function clamp(date: Date, [min, max]: [Date, Date]): Date {
  if (date < min) return min;
  return date > max ? max : date;
}

/** The wheels for a date; one outside the limits stands on the nearest date on offer. */
export function dateColumns(date: Date, mode: DateMode, limits: DateLimits): DateColumn[] {
  const range = readRange(date, mode, limits);
  const shown = toFields(clamp(date, range));
  const [low, high] = [toFields(range[0]), toFields(range[1])];
  const latest: Fields = [...LATEST];
  latest[2] = dayjs(toDate(shown)).daysInMonth();

  // A bound only counts for a unit while all larger units stand on it too.
  let isLowest = true;
  let isHighest = true;
  const columns: DateColumn[] = [];
  for (const [unit, { name, modes }] of UNITS.entries()) {
    const value = shown[unit] as number;
    const from = (isLowest ? low : EARLIEST)[unit] as number;
    const to = (isHighest ? high : latest)[unit] as number;
    isLowest &&= value === low[unit];
    isHighest &&= value === high[unit];
    if (!modes.includes(mode)) continue;

    const step = name === '分' ? (limits.minuteStep ?? 1) : 1;
    const values = Array.from({ length: to - from + 1 }, (_, offset) => from + offset).filter((n) => n % step === 0);
    const digits = unit > 2 ? 2 : 1;
    columns.push({
      name,
      values,
      labels: values.map((n) => String(n).padStart(digits, '0') + name),
      index: closestIndex(values, value),
    });
  }
  return columns;
}

/** The date after some wheels were turned: what all wheels show, on a day that exists, within the limits. */
export function turnDate(date: Date, mode: DateMode, limits: DateLimits, turns: Turns): Date {
  const range = readRange(date, mode, limits);
  const shown = clamp(date, range);
  const fields = toFields(shown);
  for (const [column, { name, values, index }] of dateColumns(date, mode, limits).entries()) {
    fields[UNITS.findIndex((unit) => unit.name === name)] = values[turns[column] ?? index] as number;
  }
  const [year, month, day] = fields;
  fields[2] = Math.min(day, new Date(year, month, 0).getDate());
  return clamp(onDayOf(toDate(fields), mode === 'time' || mode === 'datetime' ? toDate(fields) : shown), range);
}
