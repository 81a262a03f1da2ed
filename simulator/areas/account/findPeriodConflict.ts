import type { DisablePeriod } from '@/domain/parentRules/FamilySettings';
import { serverTime } from '../../world/clocks';

type Period = Pick<DisablePeriod, 'weekdays' | 'start' | 'end'>;

const DAY = 24 * 60;
const WEEK = 7 * DAY;

const minuteOf = (time: string | number): number => serverTime(time).hour() * 60 + serverTime(time).minute();

/** The minutes of the week that a period takes. One that ends before it starts goes on until the next day. */
function spansOf({ weekdays, start, end }: Period): [from: number, length: number][] {
  const from = minuteOf(start);
  const length = (minuteOf(end) - from + DAY) % DAY || DAY;
  return weekdays.map((weekday) => [weekday * DAY + from, length]);
}

function doOverlap(one: Period, other: Period): boolean {
  return spansOf(one).some(([from, length]) =>
    spansOf(other).some(([otherFrom, otherLength]) => {
      const distance = (otherFrom - from + WEEK) % WEEK;
      return distance < length || WEEK - distance < otherLength;
    }),
  );
}

/** The first of the other periods at which the device is locked already. */
export const findPeriodConflict = <Other extends Period>(period: Period, others: readonly Other[]): Other | undefined =>
  others.find((other) => doOverlap(period, other));
