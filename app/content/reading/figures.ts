import dayjs from 'dayjs';
import { deviceTime } from '@/framework/utils/zones';
import type { ImageName } from '@/resources/images';

/** One figure of a report. */
export interface ReadingTile {
  imageUrl: ImageName;
  count?: number | string;
  unit: string;
  subTitle: string;
  bgColor: string;
}

/** What the child did with books on a day; the server leaves out what it doesn't know. */
export interface DayStatistic {
  bookCnt?: number;
  /** In minutes. */
  bookDuration?: number;
  bookBout?: number;
  interactBout?: number;
  interactDuration?: number;
  wordCnt?: number;
}

const SHOWN_IN_HOURS = 600;

export const formatDuration = (minutes?: number): number | undefined =>
  minutes !== undefined && minutes >= SHOWN_IN_HOURS ? Math.ceil((minutes / 60) * 10) / 10 : minutes;

export const formatDurationUnit = (minutes = 0): string => (minutes >= SHOWN_IN_HOURS ? '小时' : '分钟');

const duration = (minutes?: number) => ({ count: formatDuration(minutes), unit: formatDurationUnit(minutes) });

export const readingTiles = (
  books: number | undefined,
  minutes: number | undefined,
  times: number | undefined,
  span = '',
): ReadingTile[] => [
  { subTitle: `阅读本数${span}`, count: books, unit: '本', imageUrl: 'book_report_read_books.png', bgColor: '#E9FAE6' },
  { subTitle: `阅读时长${span}`, ...duration(minutes), imageUrl: 'book_report_read_days.png', bgColor: '#FFF0EB' },
  { subTitle: `阅读次数${span}`, count: times, unit: '次', imageUrl: 'book_report_read_count.png', bgColor: '#E6F6FF' },
];

export function dayTiles(statistic: DayStatistic): ReadingTile[] {
  const { bookCnt, bookDuration, bookBout, interactBout, interactDuration, wordCnt } = statistic;
  const tiles = readingTiles(bookCnt, bookDuration, bookBout);
  // Only some books can be touched.
  if (!interactBout || !interactDuration || !wordCnt) return tiles;
  return [
    ...tiles,
    {
      subTitle: '互动次数',
      count: interactBout,
      unit: '次',
      imageUrl: 'book_report_interact_count.png',
      bgColor: '#FFF8E6',
    },
    {
      subTitle: '互动时长',
      ...duration(interactDuration),
      imageUrl: 'book_report_read_duration.png',
      bgColor: '#F8EBFF',
    },
    { subTitle: '学习词汇', count: wordCnt, unit: '个', imageUrl: 'book_report_words.png', bgColor: '#E6FAF8' },
  ];
}

export function isEmptyDay(statistic: DayStatistic = {}): boolean {
  const { bookCnt, bookDuration, bookBout, interactBout, interactDuration, wordCnt } = statistic;
  return ![bookCnt, bookDuration, bookBout, interactBout, interactDuration, wordCnt].some(Boolean);
}

// ---- Days and months go to the server and between pages as texts of digits ----

export const toDay = (date: dayjs.ConfigType): string => dayjs(date).format('YYYYMMDD');
export const toMonth = (date: dayjs.ConfigType): string => dayjs(date).format('YYYYMM');
/** The day that a page was opened for, today without one. Jumps of the server may hold it as a number. */
export const readDay = (date?: number | string): string => String(date || toDay(deviceTime()));
export const showDay = (day: string): string => dayjs(day).format('YYYY年MM月DD日');
export const showMonth = (date: dayjs.ConfigType): string => dayjs(date).format('YYYY年MM月');

/** Where the list of a month's days begins. */
export const latestDayOf = (month: dayjs.ConfigType): string =>
  toMonth(month) === toMonth(deviceTime()) ? toDay(deviceTime()) : toDay(dayjs(month).endOf('month'));
