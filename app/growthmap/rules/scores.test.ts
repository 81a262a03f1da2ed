/*
 * Pins down the score rules at the edges of their bands, where a changed comparison would show
 * first. Tables of scores and expected stars run through one shared test; averages, verdicts and
 * age scales have tests of their own.
 */
import { averageOf, rateScaleOf, starsOfPractice, starsOfRecord, starsOnMap, starsToShare, verdictOn } from './scores';

// The pairs sit on both sides of a boundary: on the map 98 still gives 4.5 and 99 gives 5, while a
// sentence at 75 gives 3.5 and at 75.5 already 4.
test.each<[string, (score: number) => number, [score: number, stars: number][]]>([
  [
    'on the map',
    starsOnMap,
    [
      [0, 0],
      [59, 0],
      [60, 0.5],
      [65, 1],
      [93, 3.5],
      [97, 4.5],
      [98, 4.5],
      [99, 5],
    ],
  ],
  [
    'of a sentence',
    starsOfPractice,
    [
      [59, 0],
      [60, 3],
      [66, 3.5],
      [75, 3.5],
      [75.5, 4],
      [85, 4.5],
      [95, 4.5],
      [96, 5],
    ],
  ],
  [
    'in the list',
    starsOfRecord,
    [
      [59.9, 0],
      [60, 3],
      [66, 3],
      [66.5, 3],
      [67, 4],
      [85, 4],
      [86, 5],
    ],
  ],
  [
    'on the card',
    starsToShare,
    [
      [80, 2.5],
      [89, 3],
      [93, 3.5],
      [96, 4],
      [98, 4.5],
      [99, 5],
    ],
  ],
])('stars %s', (_, starsOf, cases) => {
  // Scores are paired with their results again, so a failure shows which score got the wrong
  // stars.
  expect(cases.map(([score]) => [score, starsOf(score)])).toEqual(cases);
});

test('an average is rounded up, and judged', () => {
  // 79 and 80 average 79.5 and become 80; 80.1 and 79.9 must stay at 80 and not be pushed to 81 by
  // a rounding error.
  const average = (...scores: number[]) => averageOf(scores.map((overall) => ({ overall })));
  expect([average(79, 80), average(70, 70), average(80.1, 79.9)]).toEqual([80, 70, 80]);
  // Twelve characters are enough to tell the verdicts for 70 and 71 apart.
  const beginnings = [59, 60, 70, 71, 79, 80].map((score) => verdictOn(score).slice(0, 12));
  expect(beginnings).toEqual([
    '小朋友，你还有很大的进步',
    '小朋友，这次练习还不错，',
    '小朋友，这次练习还不错，',
    '小朋友，这次练习很不错，',
    '小朋友，这次练习很不错，',
    '这次练习很棒哦',
  ]);
});

test('only the years of a child count', () => {
  // The ages here are 0, 2, 3, 4 and 5, so both limits, 3 and 5, are met from either side.
  expect([2027, 2025, 2024, 2023, 2022].map((birth) => rateScaleOf(birth, 2027))).toEqual([1.3, 1.3, 1.1, 1.1, 1.05]);
});
