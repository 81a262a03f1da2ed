/*
 * Checks the helpers that put weekdays, periods, lengths, counts and lock patterns into the form
 * that parents see or enter. Most cases are tables of input and expected result. The conflict
 * check under test comes from the simulator, not from the app.
 */
import { addNode, isPattern } from '@/domain/parentRules/patternNodes';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { findPeriodConflict } from '~simulator/areas/account/findPeriodConflict';
import { titleOfDay } from './playHistory/PlayDay';
import { timesOfPeriod } from './records/timesOfPeriod';
import { formatCount, getNfcIdStr } from './screens/accountMineNfc/nfcTexts';
import { describeLockLength, describeTimeLeft } from './screens/disableTime/onceLockTexts';

// Three or more days in a row become a range, with Sunday as the end of the week: [5, 6, 0] is a
// range, [0, 1, 2] is a list. Listed days keep a space at the end, which the texts here must
// include.
test.each([
  [undefined, '永不'],
  [[], '永不'],
  [[3], '周三 '],
  [[0, 6], '周末'],
  [[5, 6], '周五 周六 '],
  [[4, 2, 3], '周二至周四'],
  [[5, 6, 0], '周五至周日'],
  [[0, 1, 2], '周日 周一 周二 '],
  [[1, 2, 4], '周一 周二 周四 '],
  [[1, 1, 2], '周一 周一 周二 '],
  [[0, 1, 2, 3, 4, 5, 6], '每天'],
  [[0, 1, 2, 3, 4, 5, 6, 6], '每天'],
])('weekdays %j read %j', (weekdays, text) => expect(EdifyUtil.handleDayArray(weekdays)).toBe(text));

/**
 * The date is the same everywhere and only carries the hours; the weekdays say on which days a
 * period begins.
 */
const period = (weekdays: number[], start: string, end: string) => ({
  weekdays,
  start: `2026-01-01 ${start}:00`,
  end: `2026-01-01 ${end}:00`,
  enable: true,
});

// The start is given as local milliseconds and the end as a string; both must come out as local
// hours.
test('a period is written by the local clock, also from milliseconds and over midnight', () => {
  expect(timesOfPeriod({ ...period([1], '22:00', '06:30'), start: new Date(2026, 0, 1, 22).getTime() })).toBe(
    '22:00-06:30',
  );
});

// Touching ends don't count as a conflict. An end that isn't later than the start falls on the
// next day: Sunday 23:00 to 21:30 lasts until Monday 21:30 and so meets Monday's 21:00.
test.each([
  ['the same hours of another day', period([2], '21:00', '22:00'), false],
  ['one that begins when the other ends', period([1], '22:00', '23:00'), false],
  ['one that ends when the other begins', period([1], '20:00', '21:00'), false],
  ['one that ends inside', period([0, 1], '20:00', '21:30'), true],
  ['one that lies around it', period([1], '20:00', '23:00'), true],
  ['one from the evening before, over midnight', period([0], '23:00', '21:30'), true],
  ['one from the evening before that ends in the morning', period([0], '23:00', '07:00'), false],
  ['a whole day', period([1], '08:00', '08:00'), true],
])('Monday from 21:00 to 22:00 and %s', (_name, other, isConflict) => {
  const monday = period([1], '21:00', '22:00');
  // Asked both ways round, since the answer mustn't depend on which period is the new one.
  expect([findPeriodConflict(monday, [other]), findPeriodConflict(other, [monday])].map(Boolean)).toEqual([
    isConflict,
    isConflict,
  ]);
});

// The night runs from Saturday 22:00 to Sunday 07:00. Saturday's 06:00 to 07:00 is over before it
// begins, so the period found must be the one on Sunday.
test('a night from Saturday to Sunday meets the first hours of the week', () => {
  const night = period([6], '22:00', '07:00');
  expect(findPeriodConflict(night, [period([6], '06:00', '07:00'), period([0], '06:00', '06:30')])).toMatchObject({
    weekdays: [0],
  });
});

test('lengths and times read as parents expect them', () => {
  // These are seconds, cut down to whole minutes: 59 reads as 0 minutes. Exactly 3600 still reads
  // as 60 minutes; the longer 5400 is split into 1 hour and 30 minutes.
  expect([59, 3600, 5400, 7200].map(describeTimeLeft)).toEqual([
    '0分钟后解除',
    '60分钟后解除',
    '1小时30分钟后解除',
    '2小时0分钟后解除',
  ]);
  // These are minutes, unlike the seconds above.
  expect([60, 120].map(describeLockLength)).toEqual(['禁用60分钟', '禁用2小时']);
  expect(['20260104', '2026-01-04'].map(titleOfDay)).toEqual(['01-04', '01-04']);
  // Short numbers are filled up with zeros to ten digits, longer ones stay whole.
  expect([42, 123456789012].map(getNfcIdStr)).toEqual(['ID:0000000042', 'ID:123456789012']);
  // Negative counts read 0, and exactly 10000 is still written in digits.
  expect([-3, 0, 9999, 10000, 15000, 123456].map(formatCount)).toEqual(['0', '0', '9999', '10000', '1.5万', '12.3万']);
});

test('a drawing takes along the dots that its lines run over, each dot once', () => {
  // Feeds the dots to `addNode` one by one, starting from an empty drawing.
  const draw = (...nodes: number[]) => nodes.reduce(addNode, '');
  // Dots are numbered 1 to 9 row by row. From 1 to 3 the line crosses 2, from 3 to 9 it crosses 6,
  // hence 12369. In 213 the 2 is already taken, and from 1 to 6 no dot lies on the line.
  expect([draw(1, 3, 9), draw(2, 1, 3), draw(1, 6, 7), draw(5, 5, 1, 9)]).toEqual(['12369', '213', '167', '519']);
  expect(['14789', '2580', '1123', ''].map(isPattern)).toEqual([true, false, false, false]);
});
