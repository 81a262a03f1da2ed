/*
 * Pins down how weekdays are named, how times collide, split and group, and how they are laid out
 * as a week. Two day numberings run through the cases: course slots count Sunday as 1, timetable
 * cells as 0. The EdifyTableUtil used here is the one from the weekPlan domain, not the file of
 * that name beside this test.
 */
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { toCellStart } from '@/domain/weekPlan/cellRules';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { makeLessons } from '~simulator/areas/edify/lessons';
import { cellsOfCourses, cellsOfTable, columnNames, sortModelWithTimeType } from './weekTable';

// The same numbers go through both helpers, so the names differ by a day. Three days in a row
// become a range even when given unsorted, while two stay separate. Lists end with a space, ranges
// don't.
test.each<[days: number[], courses: string, timetable: string]>([
  [[], '永不', '永不'],
  [[2], '周一 ', '周二 '],
  [[4, 2, 3], '周一至周三', '周二至周四'],
  [[2, 3, 5], '周一 周二 周四 ', '周二 周三 周五 '],
  [[2, 3, 4, 5, 6], '周一至周五', '周二至周六'],
  [[1, 2, 3, 4, 5, 6, 7], '每天', '周一 周二 周三 周四 周五 周六 周日 '],
])('the days %j are called %s, and %s where 0 is Sunday', (days, courses, timetable) => {
  expect(EdifyTableUtil.handleDayArray(days)).toBe(courses);
  expect(EdifyUtil.handleDayArray(days)).toBe(timetable);
});

// Sunday is the lowest number in both numberings. A timetable still joins Friday to Sunday, but
// Sunday to Tuesday stays a list; courses list Friday to Sunday and have a word of their own for
// the weekend.
test('a week ends where its numbers do', () => {
  expect(EdifyTableUtil.handleDayArray([6, 7, 1])).toBe('周五 周六 周日 ');
  expect(EdifyTableUtil.handleDayArray([7, 1])).toBe('周末');
  expect(EdifyUtil.handleDayArray([5, 6, 0])).toBe('周五至周日');
  expect(EdifyUtil.handleDayArray([0, 1, 2])).toBe('周日 周一 周二 ');
});

const slot = (startTime: string, duration: number, weekdays = [2, 4]): CourseSlot => ({
  startTime,
  duration,
  weekdays,
});

// Touching isn't symmetric. An added slot may end at 08:15 just where an existing one starts, but
// may not start at 08:15 where an existing one ends. A duration of 0 still collides, and only the
// shared weekdays are reported.
test.each<[existing: CourseSlot, added: CourseSlot, conflicts: number[] | undefined]>([
  [slot('08:15', 900), slot('08:00', 900), undefined],
  [slot('08:00', 900), slot('08:15', 900), [2, 4]],
  [slot('08:10', 900), slot('08:00', 900), [2, 4]],
  [slot('08:00', 900), slot('08:00', 0, [4]), [4]],
  [slot('08:00', 900), slot('08:10', 900, [3]), undefined],
])('beside %j, %j collides on %j', (existing, added, conflicts) => {
  const found = EdifyTableUtil.compareCourseCells([{ schedules: [existing] }], added);
  expect(found[0]?.weekdays).toEqual(conflicts);
});

test('the same start on two days stays two times when one of them moves or goes', () => {
  const schedules = [slot('08:00', 900, [2]), slot('08:00', 1800, [3, 5])];
  const moved = { startTime: '09:00', duration: 1200 };
  // The slot on days 3 and 5 is split: day 5 keeps its old time and length, and day 3 is appended
  // as a new slot.
  expect(EdifyTableUtil.getModifySchedues(schedules, 3, '08:00', moved)).toEqual([
    schedules[0],
    slot('08:00', 1800, [5]),
    { ...slot('09:00', 1200, [3]), showTime: '09:00' },
  ]);
  // Without a new time the day is removed, and a slot that loses its last day goes with it. A day
  // that has no such slot gives undefined.
  expect(EdifyTableUtil.getModifySchedues(schedules, 2, '08:00')).toEqual([schedules[1]]);
  expect(EdifyTableUtil.getModifySchedues(schedules, 7, '08:00')).toBeUndefined();
});

const cell = (day: number, hour: number, uid = 1, more: Partial<TimetableCell> = {}): TimetableCell => ({
  day,
  uid,
  start: toCellStart(hour * 3600),
  duration: 1800,
  ...more,
});

test('new cells of a timetable take the place of what they touch, and of nothing else', () => {
  const table = [cell(1, 8), cell(2, 8), cell(1, 10, 2)];
  const added = [cell(1, 8.5, 3)];
  // The first cell ends at 08:30, exactly when the added one starts, and that already counts as a
  // conflict.
  expect(EdifyUtil.getConflictCells(table, added)).toEqual([table[0]]);
  expect(EdifyUtil.coverCellData(table, added)).toEqual([table[1], table[2], added[0]]);
});

test('times of an album are grouped by the clock, however they are written, and changed as the host answers', () => {
  // The second cell has its start as an ISO string of 08:00 local time, and must still land in the
  // group of the first.
  const written = [cell(1, 8), cell(2, 8, 1, { start: new Date(1970, 0, 1, 8).toISOString() }), cell(3, 9)];
  const slots = EdifyUtil.toTimeSlots(written, [cell(3, 9, 7)]);
  expect(slots.map(({ week, showTime, isConflict }) => [week, showTime, isConflict])).toEqual([
    [[1, 2], '08:00-08:30', false],
    [[3], '09:00-09:30', true],
  ]);
  const start = toCellStart(7 * 3600);
  const change = (index: number, week: number[]) =>
    EdifyUtil.toAdjustCells(slots, { index, data: [{ week, start, duration: 900 }] }, { uid: 1 })?.map((s) => s.week);
  // The index picks the group to replace: an empty week drops it, -1 appends a new group, and an
  // index past the end gives undefined.
  expect(change(0, [2, 4])).toEqual([[2, 4], [3]]);
  expect(change(0, [])).toEqual([[3]]);
  expect(change(-1, [6])).toEqual([[1, 2], [3], [6]]);
  expect(change(5, [6])).toBeUndefined();
});

test('the week has a band for each part of the day, and a cell for each run of days', () => {
  const courses = [{ title: 'A', schedules: [slot('11:59', 0, [2, 3, 5]), slot('19:00', 0, [1, 7])] }];
  const bands = sortModelWithTimeType(cellsOfCourses(courses));
  // The column x is the weekday less one, so days 2 and 3 make one cell at 1 with length 2. Days 1
  // and 7 lie at opposite edges and stay apart. Parts of the day without a lesson get no band.
  expect(bands.map(({ type, data }) => [type, data.map(({ position: { x, length } }) => [x, length])])).toEqual([
    [
      'MORNING',
      [
        [1, 2],
        [4, 1],
      ],
    ],
    [
      'NIGHT',
      [
        [0, 1],
        [6, 1],
      ],
    ],
  ]);
  const [saved, local] = cellsOfTable([cell(1, 8), cell(2, 8, 1, { isLocal: true })]);
  expect([saved?.color, local?.color]).toEqual(['#95DF6C', '#E1E1E1']);
});

test('a week can begin with today, and then Sunday follows Saturday', () => {
  // The faked day is a Wednesday. Counted from it, Saturday is column 3 and Sunday column 4, so
  // they merge into one cell of length 2.
  jest.setSystemTime(new Date(2027, 0, 6));
  const weekend = [cell(6, 8), cell(0, 8)];
  const placesOf = (firstDayIsToday: boolean) =>
    cellsOfTable(weekend, firstDayIsToday).map(({ position: { x, length } }) => [x, length]);
  expect([placesOf(false), placesOf(true)]).toEqual([
    [
      [0, 1],
      [6, 1],
    ],
    [[3, 2]],
  ]);
  expect(columnNames(true).join(' ')).toBe('今天 周四 周五 周六 周日 周一 周二');
});

test('a simulated course brings each track anew and again after 1, 2, 4, 7 and 15 days', () => {
  const settings = {
    learningMode: 'SUPER_EBBINGHAUS',
    lessonMode: 'NEW_LEARN_NUM',
    newLearningNum: 1,
    cycleNum: 1,
    repeatNum: 1,
    schedules: [{ weekdays: [1, 2, 3, 4, 5, 6, 7], duration: 0 }],
  };
  // One new track a day makes track 11 new on day 1. Adding the gaps 1, 2, 4, 7 and 15 to that day
  // gives 2, 3, 5, 8 and 16.
  const days = makeLessons(settings, [11, 12]);
  expect(
    days.filter(({ contents }) => contents.some(({ uid }) => uid === 11)).map(({ learnDays }) => learnDays),
  ).toEqual([1, 2, 3, 5, 8, 16]);
});
