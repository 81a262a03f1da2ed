import dayjs from 'dayjs';
import { headStartOf } from '../../world/headStart';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { booksOf, type StoredBook } from './catalogue';

interface ReadingDay {
  /** "YYYYMMDD" */
  date: string;
  books: StoredBook[];
  /** How often each was read, in the order of the books. */
  times: number[];
}

const DAYS = 430;

/** The child reads on most days, more in the holidays than at school. */
const logsOf = rememberByDevice((world): ReadingDay[] => {
  const headStart = headStartOf(world);
  if (headStart === undefined) return [];
  const books = booksOf(world);
  return Array.from({ length: DAYS }, (_, ago) => {
    const date = dayjs().subtract(ago, 'day');
    const seed = (date.date() * 7 + date.month() * 11 + headStart) % 13;
    const count = ago > 0 && seed % 4 === 3 ? 0 : 1 + (seed % 5);
    const read = Array.from(
      { length: count },
      (_book, index) => books[(ago * 3 + index * 5 + headStart) % books.length]!,
    );
    return { date: date.format('YYYYMMDD'), books: read, times: read.map((_book, index) => 1 + ((ago + index) % 3)) };
  }).filter((day) => day.books.length > 0);
});

/** Of the current child, on the device that it reads with: without one it has read nothing. */
export const readingLogOf = (world: World): ReadingDay[] =>
  world.currentDeviceId ? logsOf(world, world.currentDeviceId) : [];

const MINUTES_A_READING = 9;

export function sumUp(days: readonly ReadingDay[]) {
  const bouts = days.flatMap(({ times }) => times).reduce((sum, times) => sum + times, 0);
  const books = new Set(days.flatMap((day) => day.books.map(({ uid }) => uid))).size;
  return { books, days: days.length, bouts, minutes: bouts * MINUTES_A_READING, words: books * 2 };
}

/** The newest first, each book once. */
export const latestRead = (world: World): StoredBook[] => [
  ...new Set(readingLogOf(world).flatMap(({ books }) => books)),
];

/** What was read, each book once, with how often. */
export function booksRead(days: readonly ReadingDay[]): StoredBook[] {
  const counts = new Map<StoredBook, number>();
  for (const { books, times } of days) {
    for (const [index, book] of books.entries()) counts.set(book, (counts.get(book) ?? 0) + times[index]!);
  }
  return [...counts].sort((a, b) => b[1] - a[1]).map(([book, repeatCnt]) => ({ ...book, repeatCnt }));
}
