/*
 * Checks the rules that turn dates, votes, names of sections and notes into what group pages show,
 * and how records read incomplete answers of the server. These are mostly tables of inputs with
 * the results expected, and no screen is opened. The clock is set before each test, because the
 * countdowns and the texts about a start are counted from the present moment.
 */
import { CourseDetailEntity } from '../records/CourseDetailEntity';
import { TaskListJoinEntity } from '../records/TaskEntity';
import { TopicListEntity } from '../records/TopicListEntity';
import { sectionOffsets, sectionTabs } from '../screens/detail/sectionTabs';
import { describeStart } from './describeStart';
import { PunchUtils } from './PunchUtils';
import { readNotes } from './readNotes';

const HOUR = 3_600_000;

// Months count from 0, so this is 7 March 2027 at 10:00 local time. The texts expected below hold
// only for that moment.
beforeEach(() => jest.setSystemTime(new Date(2027, 2, 7, 10)));

// Hours are cut, not rounded: 49.5 hours are 2 days and 1.5 hours, shown as 1. Half an hour still
// gives a text, while a moment that has passed gives none.
test.each([
  [0.5, '0天0小时'],
  [24.5, '1天0小时'],
  [49.5, '2天1小时'],
  [-1, undefined],
])('%d hours ahead: %s', (hours, text) => {
  expect(PunchUtils.getLastTime(Date.now() + hours * HOUR)).toBe(text);
  expect(PunchUtils.getLastTime('')).toBeUndefined();
});

// A date without a time lasts until its day is over, so from 10:00 there are 14 hours left today.
test.each([
  ['2027-03-07', '0天14小时'],
  ['2027-03-06', undefined],
  ['2027-03-07 09:30:00', undefined],
])('what ends on %s is over in: %s', (date, text) => expect(PunchUtils.getLastTime(date)).toBe(text));

// Days go by the calendar: midnight is only 14 hours ahead, yet it counts as tomorrow. A start
// later today gives no text.
test.each([
  ['2027-03-07 23:00:00', ''],
  ['', ''],
  ['2027-03-08 00:00:00', '打卡将在明天(03月08日)开始'],
  ['2027-03-09', '打卡将在后天(03月09日)开始'],
  ['2027-03-12', '打卡将在4天后(03月12日)开始'],
])('a start on %s: %s', (date, text) => expect(describeStart(date)).toBe(text));

const EDIFY = { edifyAlbum: { albumId: 1 } };

// A schedule that still has to be bound takes the album's button away. Without a next schedule
// nothing is left then, not even the text that the course has ended.
test.each([
  [{}, ['课程已结束']],
  [EDIFY, ['一键熏陶']],
  [{ ...EDIFY, nextScheduleId: 3 }, ['一键熏陶', '再次加入']],
  [{ ...EDIFY, nextScheduleId: 3, needBindSchedule: true }, ['再次加入']],
  [{ ...EDIFY, needBindSchedule: true }, []],
])('a course that has ended, with %j, offers %j', (fields, texts) => {
  const course = CourseDetailEntity.entityWithObject(fields);
  expect(course.getButtomInfo().map(({ text }) => text)).toEqual(texts);
});

// An entry that is null is dropped from its list, so two groupAwards become one.
test('records stand whatever the server leaves out', () => {
  const course = CourseDetailEntity.entityWithObject({
    tasks: null,
    groupAwards: [{ awards: null }, null],
    tags: null,
  });
  expect(course).toMatchObject({ tasks: [], groupAwards: [{ awards: [] }], tags: [] });
  expect(TaskListJoinEntity.entityWithObject(undefined)).toMatchObject({ records: [], leftDays: 0 });
});

// Shares are cut to whole numbers and need not add up to 100: 0.29 * 100 is 28.999999999999996 in
// floating point and becomes 28. Without votes both sides get half.
test.each([
  [
    [1, 2],
    [33, 66],
  ],
  [
    [29, 71],
    [28, 71],
  ],
  [
    [0, 0],
    [50, 50],
  ],
])('%j votes are %j percent', ([positive, negative], percents) => {
  const voteOptions = [{ voteCnt: positive }, { voteCnt: negative }];
  expect(TopicListEntity.entityWithObject({ voteOptions }).percents).toEqual(percents);
});

// The header and the advertisement get no tab. Award starts at 300 and is 200 high, so Outline
// starts at 500.
test('tabs lead to the sections that there are, each below those above it', () => {
  const sections = ['Header', 'AD', 'Award', 'Outline'] as const;
  expect(sectionTabs('course', sections).map(({ name }) => name)).toEqual(['奖励', '大纲']);
  // An advertisement that can't be had takes no room.
  expect([...sectionOffsets(sections, { Header: 300, Award: 200 }).values()]).toEqual([0, 300, 300, 500]);
});

test.each([
  ['先看*#*再签', ['先看', '再签'], false],
  ['<Text>先看</Text>', '<Text>先看</Text>', true],
  [null, [], false],
])('notes %j', (notes, text, isHtml) => expect(readNotes(notes)).toEqual({ text, isHtml }));
