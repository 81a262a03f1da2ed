/*
 * Holds the clock at a Wednesday afternoon and checks how dates are read, written, aged and
 * counted through `Utils`. The relative texts come out as listed when the phone's zone is UTC+8,
 * because server texts are measured against Beijing's clock.
 */
import dayjs from 'dayjs';
import { Utils } from './Utils';

const NOW = new Date(2026, 4, 20, 14, 30, 0);

// Set anew before each test, since the midnight test moves the clock and would leave it so for
// those after it.
beforeEach(() => jest.setSystemTime(NOW));

const text = (time: dayjs.Dayjs) => time.format('YYYY-MM-DD HH:mm:ss');

test('reads the forms in which dates travel', () => {
  const time = new Date(2026, 0, 2, 3, 4, 5);
  const forms = [
    '2026-01-02 03:04:05',
    '2026/01/02 03:04:05',
    time,
    time.getTime(),
    String(time.getTime()),
    dayjs(time),
  ];
  for (const form of forms) expect(Utils.parseDate(form)).toEqual(time);
  // A text with only a day means local midnight; `new Date(text)` would take it for midnight in
  // UTC.
  expect(Utils.parseDate('2026-01-02')).toEqual(new Date(2026, 0, 2));
});

test("writes dates in the app's patterns", () => {
  const write = (pattern: string) => Utils.formatDateString('2026-01-02 03:04:05', pattern);
  expect(write('yyyy年mm月dd日 HH:MM')).toBe('2026年01月02日 03:04');
  expect(write('yyyy-mm-dd HH:mm:ss')).toBe('2026-01-02 03:04:05');
  expect(Utils.formatDateString('', 'yyyy')).toBe('');
});

test.each([
  [0, '00:00'],
  [65.9, '01:05'],
  [4503, '75:03'],
  [Number.NaN, '00:00'],
])('%s seconds are %s', (seconds, expected) => expect(Utils.formatMinSec(seconds)).toBe(expected));

// A month counts once its day is reached: from 2023-06-21 it is 35 by the calendar, less one as 20
// < 21, so 34.
test.each([
  ['', ''],
  ['2026-05-21', '未出生'],
  ['2026-05-20', '未满月'],
  ['2026-04-21', '未满月'],
  ['2025-05-21', '11个月'],
  ['2023-05-20', '3岁'],
  ['2023-06-21', '2岁10个月'],
  ['2022-12-20 00:00:00', '3岁5个月'],
])('a child born %s is %s', (birth, age) => expect(Utils.formatAge(birth)).toBe(age));

// Exactly one hour is not more than an hour, so 13:30 gives 60 minutes; 18:00 is still to come and
// falls back to its date.
test.each([
  ['2026-05-20 13:00:00', '1小时前', '1小时前'],
  ['2026-05-20 13:30:00', '60分钟前', '60分钟前'],
  ['2026-05-20 14:29:30', '刚刚', '刚刚'],
  ['2026-05-20 18:00:00', '05月20日 18:00', '05/20'],
  ['2026-05-19 23:59:00', '昨天 23:59', '昨天 23:59'],
  ['2026-05-18 23:59:00', '05月18日 23:59', '05/18'],
  ['2025-12-31 08:00:00', '2025年12月31日 08:00', '2025/12/31'],
  ['', '', ''],
])('%s is shown as %s and %s', (time, long, short) => {
  expect(Utils.formatMomentDate(time)).toBe(long);
  expect(Utils.formatMomentDates(time)).toBe(short);
});

test('yesterday begins at midnight', () => {
  jest.setSystemTime(new Date(2026, 4, 20, 0, 1));
  expect(Utils.formatMomentDate('2026-05-19 23:59:00')).toBe('昨天 23:59');
});

// Rows sit on the edges of the ranges: 363 days still show the hour, 364 show the year and keep
// the pattern's closing blank.
test.each([
  [dayjs(NOW).subtract(4, 'minute'), '刚刚'],
  [dayjs(NOW).subtract(5, 'minute'), '14:25'],
  [dayjs(NOW).subtract(24, 'hour'), '昨天 14:30'],
  [dayjs(NOW).subtract(2, 'day'), '前天 14:30'],
  [dayjs(NOW).subtract(3, 'day'), '周日 14:30'],
  [dayjs(NOW).subtract(7, 'day'), '05月13日 14:30'],
  [dayjs(NOW).subtract(363, 'day'), '05月22日 14:30'],
  [dayjs(NOW).subtract(364, 'day'), '2025年05月21日 '],
])('a chat message of %s says %s', (time, label) => expect(Utils.formatChatMomentDate(text(time))).toBe(label));

test('a missing date is not today, and missing days are none', () => {
  for (const missing of [undefined, null]) {
    expect(Utils.parseDate(missing).getTime()).toBeNaN();
    expect(Utils.formatDateString(missing, 'yyyy')).toBe('');
    expect(Utils.formatWeek(missing)).toBe('');
    expect(Utils.formatWeekday(missing)).toBe('');
    expect(Utils.getDayWithRange('2026-05-18', '2026-05-31', missing)).toBe(0);
  }
});

test('weekdays', () => {
  expect(Utils.formatChatMomentDate('')).toBeNull();
  expect(Utils.formatWeek([])).toBe('');
  expect(Utils.formatWeek([1, 2, 3, 4, 5])).toBe('周一至周五');
  // Five entries are not enough for the short form: 0 lies outside 1 to 5.
  expect(Utils.formatWeek([0, 2, 3, 4, 5])).toBe('周日,周二,周三,周四,周五');
  expect(Utils.formatWeek([6, 7])).toBe('周六,周日');
  expect(Utils.formatWeek([1, 2, 3, 4, 5, 6, 7])).toBe('每天');
  expect(Utils.getMonthCalendar('2026-02-11')).toEqual({ days: 28, startOfWeek: 0 });
});

// Both ends are cut to midnight, so 18:00 to 08:00 on one Wednesday counts 1. The first row finds
// 23, 24, 30 and 31 May.
test.each([
  ['2026-05-18', '2026-05-31 23:00:00', [0, 6], 4],
  ['2026-05-20 18:00:00', '2026-05-20 08:00:00', [3], 1],
  ['2026-05-21', '2026-05-20', [3, 4], 0],
  ['2026-05-20', 'never', [3], 0],
  ['2026-05-20', undefined, [3], 0],
  ['2026-05-18', '2026-05-31', [], 0],
])('from %s to %s, weekdays %j come %i times', (start, end, days, count) =>
  expect(Utils.getDayWithRange(start, end, days)).toBe(count),
);
