import { serverTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';

export interface ReadingDay {
  /** "YYYYMMDD" */
  date: string;
  /** Their uids, in the order in which they were read. */
  books: number[];
  /** How often each was read, in the order of the books. */
  times: number[];
}

const DAYS = 430;
export const FIRST_BOOK = 7101;
export const BOOKS = 96;

/** Some books the child has only begun, or not even that. */
const finished = Array.from({ length: BOOKS }, (_, index) => FIRST_BOOK + index).filter((_uid, index) => index % 4 < 3);

/** The child reads on most days, more in the holidays than at school. */
const logsOf = rememberByDevice((world): ReadingDay[] => {
  const headStart = headStartOf(world);
  if (headStart === undefined) return [];
  return Array.from({ length: DAYS }, (_, ago) => {
    const date = serverTime().subtract(ago, 'day');
    const seed = (date.date() * 7 + date.month() * 11 + headStart) % 13;
    const count = ago > 0 && seed % 4 === 3 ? 0 : 1 + (seed % 5);
    const books = Array.from(
      { length: count },
      (_book, index) => finished[(ago * 3 + index * 5 + headStart) % finished.length]!,
    );
    return { date: date.format('YYYYMMDD'), books, times: books.map((_book, index) => 1 + ((ago + index) % 3)) };
  }).filter((day) => day.books.length > 0);
});

/** Of the current child, on the device that it reads with: without one it has read nothing. */
export const readingLogOf = (world: World): ReadingDay[] =>
  world.currentDeviceId ? logsOf(world, world.currentDeviceId) : [];

const MINUTES_A_READING = 9;

export function sumUp(days: readonly ReadingDay[]) {
  const bouts = days.flatMap(({ times }) => times).reduce((sum, times) => sum + times, 0);
  const books = new Set(days.flatMap((day) => day.books)).size;
  return { books, days: days.length, bouts, minutes: bouts * MINUTES_A_READING, words: books * 2 };
}

/** How often each book was read, by its uid. */
export function countReadings(days: readonly ReadingDay[]): Map<number, number> {
  const counts = new Map<number, number>();
  for (const { books, times } of days) {
    for (const [index, uid] of books.entries()) counts.set(uid, (counts.get(uid) ?? 0) + times[index]!);
  }
  return counts;
}
