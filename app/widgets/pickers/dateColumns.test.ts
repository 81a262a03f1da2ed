/*
 * Checks the date wheels as plain data, without drawing them. The first tests read the columns
 * that dateColumns builds for a date, a mode and limits; the last passes row indexes to turnDate
 * and compares the date that comes out.
 */
import { type DateLimits, type DateMode, dateColumns, turnDate } from './dateColumns';

/**
 * A date alone would be read as UTC; with a time it is local, like the getters that dateColumns
 * uses.
 */
const at = (text: string): Date => new Date(text.includes(' ') ? text : `${text} 00:00`);
const shownBy = (date: Date, mode: DateMode, limits: DateLimits) =>
  dateColumns(date, mode, limits).map(({ labels, index }) => labels[index]);
const offeredBy = (date: Date, mode: DateMode, limits: DateLimits) =>
  dateColumns(date, mode, limits).map(({ labels }) => `${labels[0]}-${labels.at(-1)}`);

// Bounds narrow a wheel only while the larger units stand on them. With half hours, 09:41 first
// moves up 19 minutes to 10:00, so hour 09 is gone.
test.each<[title: string, date: string, mode: DateMode, limits: DateLimits, offered: string[]]>([
  ['February of a leap year', '2024-02-10', 'date', {}, ['1900年-2100年', '1月-12月', '1日-29日']],
  ['February of another year', '2023-02-10', 'date', {}, ['1900年-2100年', '1月-12月', '1日-28日']],
  [
    'the month of the earliest date',
    '2024-05-20',
    'date',
    { minDate: at('2024-05-10'), maxDate: at('2025-03-04') },
    ['2024年-2025年', '5月-12月', '10日-31日'],
  ],
  [
    'the month of the latest date',
    '2025-03-01',
    'date',
    { minDate: at('2024-05-10'), maxDate: at('2025-03-04') },
    ['2024年-2025年', '1月-3月', '1日-4日'],
  ],
  ['months up to now', '2026-02-01', 'month', { maxDate: at('2026-02-11') }, ['1900年-2026年', '1月-2月']],
  [
    'times of day',
    '2020-01-01 08:30',
    'time',
    { minDate: at('2026-02-11'), minuteStep: 30 },
    ['00时-23时', '00分-30分'],
  ],
  ['times from now on', '2026-02-11 09:50', 'time', { minDate: at('2026-02-11 09:41') }, ['09时-23时', '41分-59分']],
  [
    'no half hour left in this one',
    '2026-02-11 09:41',
    'time',
    { minDate: at('2026-02-11 09:41'), minuteStep: 30 },
    ['10时-23时', '00分-30分'],
  ],
  [
    'the latest before the earliest',
    '2026-02-11',
    'year',
    { minDate: at('2026-02-11'), maxDate: at('2020-01-01') },
    ['2026年-2026年'],
  ],
])('offers %s', (_title, date, mode, limits, offered) => {
  expect(offeredBy(at(date), mode, limits)).toEqual(offered);
});

// Minute 17 lies 17 from 00 and 13 from 30, so the wheel stands on 30.
test('a date outside the limits stands on the nearest one', () => {
  const limits = { minDate: at('2024-05-10'), maxDate: at('2025-03-04') };
  expect(shownBy(at('2020-01-01'), 'date', limits)).toEqual(['2024年', '5月', '10日']);
  expect(shownBy(at('2030-01-01'), 'date', limits)).toEqual(['2025年', '3月', '4日']);
  expect(shownBy(at('2026-02-11 08:17'), 'time', { minuteStep: 30 })).toEqual(['08时', '30分']);
});

// Turns are row indexes, one for each wheel, and undefined leaves a wheel alone. Years start at
// 1900 here, so row 123 is 2023. Day 31 is first cut to the length of the new month, then the
// limits apply: February 2026 gives the 28th, which falls back to the 11th.
test.each<
  [title: string, date: string, mode: DateMode, limits: DateLimits, turns: (number | undefined)[], turned: string]
>([
  ['31 January to February', '2024-01-31', 'date', {}, [undefined, 1], '2024-02-29'],
  ['29 February to a common year', '2024-02-29', 'date', {}, [123], '2023-02-28'],
  ['back to the earliest year', '2025-01-05', 'date', { minDate: at('2024-05-10') }, [0], '2024-05-10'],
  ['to the latest month', '2025-12-31', 'month', { maxDate: at('2026-02-11') }, [126, 1], '2026-02-11'],
  [
    'the hour alone, which keeps the minute shown',
    '2026-02-11 08:17',
    'time',
    { minuteStep: 30 },
    [9],
    '2026-02-11 09:30',
  ],
  ['day and hour together', '2026-02-11 08:17', 'datetime', {}, [undefined, undefined, 0, 0], '2026-02-01 00:17'],
])('turns %s', (_title, date, mode, limits, turns, turned) => {
  expect(turnDate(at(date), mode, limits, turns)).toEqual(at(turned));
});
