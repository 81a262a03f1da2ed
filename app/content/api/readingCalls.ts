/*
 * Asks the server for the reports on a child's reading, one call for each report. A call builds
 * its address from an entry of bookPaths, with the day or month as a path parameter or in the
 * query, and hands it to get or getIfAny. The type arguments only state the shape that callers
 * rely on; nothing here checks the answer against them.
 */
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { bookPaths } from './bookPaths';

/**
 * Each total may be missing, so a reader has to settle what stands in for undefined.
 */
export interface ReadingTotals {
  totalBookCnt?: number;
  totalDayCnt?: number;
  totalBookBout?: number;
}

/** What the child has read. Days go as "YYYYMMDD", months as "YYYYMM". */
export const readingCalls = {
  getDailyBooks: (day: string, query: QueryParams) =>
    getIfAny<{ count?: number; datas?: object[] }>(getUserApi(bookPaths.BOOK_READ_DAILY_BOOKS, { day }, query)),
  /** Nothing for a day without a book. */
  getBookDailyStatistic: (query: { date: string }) =>
    getIfAny<object>(getUserApi(bookPaths.BOOK_DAILY_STATISTIC, {}, query)),
  getBookDailyAccumStatistics: (month: string, query: { beginDate?: string }) =>
    getIfAny<{ items?: object[]; endDate?: string; hasMore?: boolean }>(
      getUserApi(bookPaths.BOOK_DAILY_ACCUM_STATISTIC, { month }, query),
    ),
  /** Nothing for a month without a book. */
  getBookMonthStatistic: (query: { month: string }) =>
    getIfAny<object>(getUserApi(bookPaths.BOOK_MONTH_STATISTIC, {}, query)),
  // The one call here that goes through get instead of getIfAny; it takes no period.
  getMonthAccumStatistics: () => get<ReadingTotals>(getUserApi(bookPaths.MONTH_ACCUM_STATISTICS)),
  getBookMonthAccumStatistics: (query: { beginMonth?: string }) =>
    getIfAny<{ items?: object[]; endMonth?: string; hasMore?: boolean }>(
      getUserApi(bookPaths.BOOK_MONTH_ACCUM_STATISTICS, {}, query),
    ),
};
