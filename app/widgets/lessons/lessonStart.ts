import { type DateValue, parseDate } from '@/framework/utils/dates';
import { formatTimeOfDay } from '../pickers/timeOfDay';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** The devices' own time, as the timetable is written. */
const OFFSET = '+08:00';
const AHEAD = 8 * HOUR;

const START = /T(\d\d):(\d\d)(?::(\d\d)(?:\.\d+)?)?(Z|[+-]\d\d:?\d\d)$/;
const IN_UTC = /^(Z|[+-]00:?00)$/;

/**
 * When a lesson of an older device starts, in seconds after midnight. It means the hour that it names: its date is one of
 * 1970, when clocks in some places went otherwise than now. Only a change of the whole week was once written in UTC.
 */
export function timeOfDay(start: DateValue): number {
  const [, hour, minute, second = 0, offset = ''] = START.exec(String(start)) ?? [];
  if (hour === undefined) {
    const date = parseDate(start);
    return date.getHours() * HOUR + date.getMinutes() * 60 + date.getSeconds();
  }
  const seconds = Number(hour) * HOUR + Number(minute) * 60 + Number(second);
  return IN_UTC.test(offset) ? (seconds + AHEAD) % DAY : seconds;
}

/** A time of day as the timetable carries it, wherever the phone is. */
export function toCellStart(seconds: number): string {
  const time = [seconds / HOUR, (seconds % HOUR) / 60, seconds % 60];
  const text = time.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
  return `1970-01-01T${text}${OFFSET}`;
}

/** Such as 08:05; nothing where the server has left it out. */
export function clockOfStart(start: DateValue): string {
  const seconds = timeOfDay(start);
  return Number.isNaN(seconds) ? '' : formatTimeOfDay(seconds);
}
