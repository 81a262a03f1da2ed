import type { TimeRecord } from './TimeSpanPickerView';

/** Rules and settings carry times of day and lengths of time in seconds. */
export const splitSeconds = (seconds: number): TimeRecord => ({
  hour: Math.floor(seconds / 3600),
  minute: Math.floor((seconds % 3600) / 60),
});

export const joinSeconds = ({ hour, minute }: TimeRecord): number => hour * 3600 + minute * 60;

/** The last minute that wheels offer: none of them has 24:00. */
export const LAST_MINUTE = joinSeconds({ hour: 23, minute: 59 });

/** The end of the day stays while the wheels stay on the last minute that they have. */
export const keepEndOfDay = (picked: number, before = 0): number =>
  picked === LAST_MINUTE && before > LAST_MINUTE ? before : picked;

/** Such as 08:05; the end of the day is 24:00. */
export function formatTimeOfDay(seconds: number): string {
  const { hour, minute } = splitSeconds(seconds);
  return [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');
}
