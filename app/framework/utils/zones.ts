const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const FARTHEST_OFF = 15 * HOUR;

const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(timeZone: string): Intl.DateTimeFormat {
  const known = formats.get(timeZone);
  if (known) return known;
  const number = 'numeric';
  const parts = { year: number, month: number, day: number, hour: number, minute: number, second: number } as const;
  const format = new Intl.DateTimeFormat('en-US', { ...parts, timeZone, hourCycle: 'h23' });
  formats.set(timeZone, format);
  return format;
}

/**
 * What a clock in another time zone shows at a moment, as a date that reads so on this phone: its day and its hour are
 * right, its milliseconds aren't. Nothing for a zone that the phone doesn't know.
 */
export function clockIn(timeZone: string, moment = Date.now()): Date | undefined {
  try {
    const text = formatOf(timeZone).format(moment);
    // Some phones go by the parent's own choice between 12 and 24 hours.
    const isAfternoon = /PM/i.test(text);
    const isMorning = /AM/i.test(text);
    const [month = 0, day = 0, year = 0, hour = 0, minute = 0, second = 0] = (text.match(/\d+/g) ?? []).map(Number);
    const hourOfDay = isAfternoon || isMorning ? (hour % 12) + (isAfternoon ? 12 : 0) : hour % 24;
    const parts = [year, month - 1, day, hourOfDay, minute, second] as const;
    return Math.abs(Date.UTC(...parts) - moment) < FARTHEST_OFF ? new Date(...parts) : undefined;
  } catch {
    return undefined;
  }
}

const SERVER_AHEAD = 8 * HOUR;

/** What the server's clock shows, which is Beijing's: what the server counts begins and ends by it. */
export function serverTime(moment = Date.now()): Date {
  const shown = new Date(moment + SERVER_AHEAD);
  const time = [shown.getUTCHours(), shown.getUTCMinutes(), shown.getUTCSeconds(), shown.getUTCMilliseconds()] as const;
  return new Date(shown.getUTCFullYear(), shown.getUTCMonth(), shown.getUTCDate(), ...time);
}

let findDeviceZone = (): string | undefined => undefined;

/** Where `deviceTime` learns of the device's zone. */
export function goByZone(find: typeof findDeviceZone): void {
  findDeviceZone = find;
}

/**
 * What the clock of the child's device shows, wherever the phone is: what is for the child happens by it. Like
 * `serverTime` it is a date to read and to count days with, no moment to measure from. The phone's own time where the
 * device's zone isn't known.
 */
export function deviceTime(moment = Date.now()): Date {
  const zone = findDeviceZone();
  return (zone && clockIn(zone, moment)) || new Date(moment);
}

/** The parent's own time, for what the parents do on their phones, such as writing to the child. */
export const phoneTime = (moment = Date.now()): Date => new Date(moment);

/** What its clocks show, as milliseconds that no summer time of the phone gets between. */
const readingOf = (shown: Date): number => shown.getTime() - shown.getTimezoneOffset() * MINUTE;

/** When the device's clock shows this. */
export function momentOfDevice(shown: Date): number {
  const aheadAt = (moment: number): number => readingOf(deviceTime(moment)) - moment;
  const nearby = readingOf(shown) - aheadAt(shown.getTime());
  return readingOf(shown) - aheadAt(nearby);
}
