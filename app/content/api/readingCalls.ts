import { getUserApi } from '@/framework/http/addresses';
import { get } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { bookPaths } from './bookPaths';

export interface ReadingTotals {
  totalBookCnt?: number;
  totalDayCnt?: number;
  totalBookBout?: number;
}

/** What the child has read. Days go as "YYYYMMDD", months as "YYYYMM". */
export const readingCalls = {
  getDailyBooks: (day: string, query: QueryParams) =>
    get<{ count?: number; datas?: object[] } | undefined>(getUserApi(bookPaths.BOOK_READ_DAILY_BOOKS, { day }, query)),
  getBookDailyStatistic: (query: { date: string }) =>
    get<object | undefined>(getUserApi(bookPaths.BOOK_DAILY_STATISTIC, {}, query)),
  getBookDailyAccumStatistics: (month: string, query: { beginDate?: string }) =>
    get<{ items?: object[]; endDate?: string; hasMore?: boolean } | undefined>(
      getUserApi(bookPaths.BOOK_DAILY_ACCUM_STATISTIC, { month }, query),
    ),
  getBookMonthStatistic: (query: { month: string }) =>
    get<object | undefined>(getUserApi(bookPaths.BOOK_MONTH_STATISTIC, {}, query)),
  getMonthAccumStatistics: () => get<ReadingTotals | undefined>(getUserApi(bookPaths.MONTH_ACCUM_STATISTICS)),
  getBookMonthAccumStatistics: (query: { beginMonth?: string }) =>
    get<{ items?: object[]; endMonth?: string; hasMore?: boolean } | undefined>(
      getUserApi(bookPaths.BOOK_MONTH_ACCUM_STATISTICS, {}, query),
    ),
};
