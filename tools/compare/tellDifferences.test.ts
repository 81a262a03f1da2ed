/*
 * Checks the lines that `tellDifferences` writes for pairs of runs. The table compares one press
 * at a time, so each row yields exactly one line; the last test lets several pages meet, to see
 * places gathered and repeats dropped.
 */
import type { Seen } from '../../simulator/testing/everyPage/Witness.ts';
import { tellDifferences } from './tellDifferences.ts';

const see = (seen: Partial<Seen>): Seen => ({
  opened: [],
  given: [],
  was: [],
  offered: [],
  said: [],
  sent: [],
  complained: [],
  ...seen,
});
/**
 * Half of the 160 characters that a text may have. With `PUT ` before it and a second run after
 * the digit a request has 165, so it is shortened to what surrounds the digit.
 */
const LONG = 'x'.repeat(80);

test.each<[Partial<Seen>, Partial<Seen>, string]>([
  [{ opened: ['Book'], given: ['{"uid":7}'] }, { was: ['恐龙'] }, 'opened Book, now stays'],
  [{ opened: ['Book'], given: ['{"uid":7}'] }, { opened: ['Book'], given: ['{}'] }, 'given {"uid":7}, now {}'],
  [{ was: ['恐龙', '12本'], offered: ['恐龙 12本'] }, { was: ['恐龙'], offered: ['恐龙'] }, 'was 12本, now nothing'],
  [{ was: ['恐龙', '小熊'] }, { was: ['小熊', '恐龙'] }, 'was 恐龙 | 小熊, now 小熊 | 恐龙'],
  [
    { offered: ['静音 (on)'], said: ['好'] },
    { offered: ['静音'] },
    'offered 静音 (on), now 静音; said 好, now nothing',
  ],
  [
    { sent: ['GET /a', `PUT ${LONG}7${LONG}`] },
    { sent: [`PUT ${LONG}8${LONG}`, 'GET /a'] },
    `sent …${LONG}7${LONG.slice(1)}…, now …${LONG}8${LONG.slice(1)}…`,
  ],
])('%j is now %j', (before, now, difference) => {
  // Both sides have the same page and press, so no "is new" or "is gone" joins the line.
  const [old, fresh] = [before, now].map((seen) => new Map([['Page', { 'Page > 按': see(seen) }]]));
  expect(tellDifferences(old!, fresh!)).toEqual([`Page > 按: ${difference}`]);
});

test('what pages share is told once, and so is what stands on a page after each press', () => {
  const pagesWith = (text: string) =>
    ['A', 'B', 'C', 'D'].map(
      (page) => [page, { [page]: see({ was: [text] }), [`${page} > 按`]: see({ was: [text] }) }] as const,
    );
  const differences = tellDifferences(
    new Map([...pagesWith('旧'), ['Old', {}]]),
    new Map([...pagesWith('新'), ['New', {}]]),
  );
  // Pages that are gone come first, then the order of `now`. Four places share one text: three are
  // named, one is counted.
  expect(differences).toEqual(['Old: is gone', 'A, B, C and 1 more: was 旧, now 新', 'New: is new']);
});
