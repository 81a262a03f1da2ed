/** From which score on something counts, the highest first. */
type Bands<Value> = readonly (readonly [from: number, value: Value])[];

/** The scorer gives decimals, too: a band begins right after this score. */
const above = (score: number): number => score + 1e-6;

const findBand = <Value>(bands: Bands<Value>, score: number): Value | undefined =>
  bands.find(([from]) => score >= from)?.[1];

const MAP_STARS: Bands<number> = [
  [above(98), 5],
  [96, 4.5],
  [94, 4],
  [90, 3.5],
  [85, 3],
  [80, 2.5],
  [75, 2],
  [70, 1.5],
  [65, 1],
  [60, 0.5],
];

const PRACTICE_STARS: Bands<number> = [
  [above(95), 5],
  [85, 4.5],
  [above(75), 4],
  [66, 3.5],
  [60, 3],
];

const RECORD_STARS: Bands<number> = [
  [86, 5],
  [67, 4],
  [60, 3],
];

const SHARE_STARS: Bands<number> = [
  [99, 5],
  [97, 4.5],
  [94, 4],
  [90, 3.5],
  [85, 3],
  [0, 2.5],
];

/** The best practice of a level, as the map shows it: out of five stars. */
export const starsOnMap = (score: number): number => findBand(MAP_STARS, score) ?? 0;

/** What a sentence earns: out of five stars, or none at all. */
export const starsOfPractice = (score: number): number => findBand(PRACTICE_STARS, score) ?? 0;

/** The list of old practices only has whole stars; none for a sentence that was not passed. */
export const starsOfRecord = (score: number): number => findBand(RECORD_STARS, score) ?? 0;

/** Only a good practice is shared. */
export const starsToShare = (average: number): number => findBand(SHARE_STARS, average) ?? 0;

const PRAISES = [
  [above(96), { picture: 'subject_oral_tip_unbelievable.png', sound: 'unbelievable' }],
  [90, { picture: 'subject_oral_tip_perfect.png', sound: 'perfect' }],
  [80, { picture: 'subject_oral_tip_excellent.png', sound: 'excellent' }],
  [70, { picture: 'subject_oral_tip_great.png', sound: 'great' }],
  [60, { picture: 'subject_oral_tip_good.png', sound: 'good' }],
] as const;

const TRY_AGAIN = { picture: 'subject_oral_tip_again.png', sound: 'tryagain' } as const;

export const PASSED = 60;

/** How a sentence is praised. */
export const praiseOf = (score: number) => findBand<(typeof PRAISES)[number][1]>(PRAISES, score) ?? TRY_AGAIN;

/** From this average on there is a card to share. */
export const WELL_DONE = 80;

const VERDICTS: Bands<string> = [
  [WELL_DONE, '这次练习很棒哦'],
  [71, '小朋友，这次练习很不错，再努力练习就能晋升英语小能手啦！'],
  [60, '小朋友，这次练习还不错，再接再厉，争取有更大进步！'],
];

/** What the child hears at the end of a practice. */
export const verdictOn = (average: number): string =>
  findBand(VERDICTS, average) ?? '小朋友，你还有很大的进步空间，再努力练习一下吧！';

/** Rounded up. What only adding decimals has left over doesn't count. */
export function averageOf(sections: readonly { overall: number }[]): number {
  const sum = sections.reduce((total, { overall }) => total + overall, 0);
  return Math.ceil(Number((sum / sections.length).toFixed(4)));
}

/** Younger children are scored more mildly. Only the years count. */
export function rateScaleOf(birthYear: number, year: number): number {
  const age = year - birthYear;
  if (age < 3) return 1.3;
  return age < 5 ? 1.1 : 1.05;
}

const BADGES = [
  [above(96), 'subject_oral_share_icon_3.png'],
  [90, 'subject_oral_share_icon_2.png'],
] as const;

/** What the child is called after a good practice. */
export const badgeOf = (average: number) =>
  findBand<(typeof BADGES)[number][1]>(BADGES, average) ?? 'subject_oral_share_icon_1.png';
