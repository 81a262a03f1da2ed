/*
 * Turns a list of weekdays into the short text of a repeat rule: never, every day, the weekend, an
 * unbroken run or the single days.
 */
import { formatWeekday } from '@/framework/utils/weekdays';

const MONDAY_TO_SUNDAY = [1, 2, 3, 4, 5, 6, 0];

function nameDays(weekdays: readonly number[]): string {
  if (weekdays.length === 2 && weekdays.includes(6) && weekdays.includes(0)) return '周末';
  return weekdays.map((weekday) => `${formatWeekday(weekday)} `).join('');
}

/** A repeat rule as text, from weekdays of which 0 is Sunday. */
function handleDayArray(weekdays?: readonly number[] | null): string {
  if (!weekdays?.length) return '永不';
  if (weekdays.length > 7) return '每天';
  const places = weekdays.map((weekday) => MONDAY_TO_SUNDAY.indexOf(weekday)).sort((a, b) => a - b);
  const first = places[0]!;
  // Sunday has the last place, so [0, 5, 6] becomes places 4, 5, 6 and reads Friday to Sunday. A
  // duplicate or an unknown day (place -1) breaks the run.
  const isUnbroken = first >= 0 && places.every((place, index) => place === first + index);
  if (places.length < 3 || !isUnbroken) return nameDays(weekdays);
  if (places.length === 7) return '每天';
  const [from, to] = [first, places.at(-1)!].map((place) => formatWeekday(MONDAY_TO_SUNDAY[place]!));
  return `${from}至${to}`;
}

export const EdifyUtil = { handleDayArray };
