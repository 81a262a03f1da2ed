/*
 * Answers the reading statistics for a day, a month and all time, up to the monthly report. The
 * handlers pick days from the reading log by their date, then sumUp gives the totals and booksRead
 * the books of those days. Dates are text like 20240315 and months like 202403, so prefixes and
 * plain comparison are enough to select and order them. Nothing here changes the log.
 */
import { BookApi } from '@/content/api/BookApi';
import { bookPaths } from '@/content/api/bookPaths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { booksRead } from './catalogue';
import { readingLogOf, sumUp } from './readingLog';

const REPORTED_MONTHS = 3;
/**
 * The most days that one answer of the daily list holds.
 */
const DAYS_A_PAGE = 10;

/** Other children of the same age read like this. */
const PEERS = { totalDayCnt: 18, previousTotalDayCnt: 16, books: 24, words: 60 };

export function answerReading(server: SimulatedServer): void {
  // Reads the log at each request instead of keeping the one from the start.
  const log = () => readingLogOf(server.world);
  // A month is the prefix of its dates: 202403 matches 20240301 as well as 20240331.
  const ofMonth = (month: string) => log().filter(({ date }) => date.startsWith(month));
  // The first day makes it a full date to calculate with, which also handles the turn of the year:
  // 202401 gives 202312.
  const before = (month: string) => serverTime(`${month}01`).subtract(1, 'month').format('YYYYMM');

  server
    .on(
      'GET',
      bookPaths.BOOK_DAILY_STATISTIC,
      answer(({ query: { date = '' } }) => {
        // A day without reading gives an empty list, which goes through the same sums as any
        // other.
        const days = log().filter((day) => day.date === date);
        const { books, minutes, bouts, words } = sumUp(days);
        // The report is on the month before the day shown: 20240315 leads to 202402. Without any
        // reading in that month, both report fields are left out of the answer.
        const reportMonth = before(date.slice(0, 6));
        return {
          statistic: {
            bookCnt: books,
            bookDuration: minutes,
            bookBout: bouts,
            interactBout: bouts * 4,
            interactDuration: bouts * 2,
            wordCnt: words,
          },
          books: booksRead(server.world, days),
          ...(ofMonth(reportMonth).length > 0 && { reportMonth, reportPic: samplePicture('banner', '阅读月报') }),
          qrCodeLink: `https://m.velko.example/reading/${date}`,
        };
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_READ_DAILY_BOOKS,
      answerTo(BookApi.getDailyBooks, ({ params, query }) =>
        pageOf(
          booksRead(
            server.world,
            log().filter(({ date }) => date === params.day),
          ),
          query,
        ),
      ),
    )
    .on(
      'GET',
      bookPaths.BOOK_DAILY_ACCUM_STATISTIC,
      answerTo(BookApi.getBookDailyAccumStatistics, ({ params: { month = '' }, query }) => {
        // beginDate itself is included. Without one, the limit of nines lies after any date, so
        // the whole month counts.
        const days = ofMonth(month).filter(({ date }) => date <= (query.beginDate ?? '99999999'));
        // Comparing this cut with the full list tells whether more days follow. If the month has
        // none, endDate is undefined.
        const shown = days.slice(0, DAYS_A_PAGE);
        return {
          items: shown.map((day) => ({
            date: day.date,
            displayDate: serverTime(day.date).format('MM月DD日'),
            readDntRemark: `读了${day.books.length}本书，真棒！`,
            books: booksRead(server.world, [day]),
          })),
          endDate: shown.at(-1)?.date,
          hasMore: days.length > shown.length,
        };
      }),
    )
    .on(
      'GET',
      bookPaths.MONTH_ACCUM_STATISTICS,
      answerTo(BookApi.getMonthAccumStatistics, () => {
        // Covers the whole log, whatever month the page shows.
        const { books, days, bouts } = sumUp(log());
        return { totalBookCnt: books, totalDayCnt: days, totalBookBout: bouts };
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_MONTH_ACCUM_STATISTICS,
      answerTo(BookApi.getBookMonthAccumStatistics, ({ query }) => {
        const begin = serverTime(`${query.beginMonth ?? serverTime().format('YYYYMM')}01`);
        // Four months backwards, the first one included: from 202402 on, these are 202402, 202401,
        // 202312 and 202311.
        const months = Array.from({ length: 4 }, (_, ago) => begin.subtract(ago, 'month').format('YYYYMM'));
        // Taken before empty months are dropped, so that it names the last month looked at even if
        // nobody read then. hasMore checks the single month before it, here 202310.
        const endMonth = months.at(-1)!;
        return {
          items: months
            .filter((month) => ofMonth(month).length > 0)
            .map((month) => ({
              month,
              displayMonth: serverTime(`${month}01`).format('YYYY年MM月'),
              hasReport: month < serverTime().format('YYYYMM'),
              books: booksRead(server.world, ofMonth(month)),
            })),
          endMonth,
          hasMore: ofMonth(before(endMonth)).length > 0,
        };
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_MONTH_STATISTIC,
      answer(({ query: { month = '' } }) => {
        // The calendar of the report takes its days from this list, as numbers: 20240305 becomes
        // 5.
        const days = ofMonth(month);
        const own = sumUp(days);
        // The same sums for the month before, for the comparisons. The figures of other children
        // are the fixed ones in PEERS.
        const last = sumUp(ofMonth(before(month)));
        // The three rankings at the end share this list, in the order booksRead gives it. One
        // takes its first six books, one the third to the fifth. The words of all the books go
        // through a Set before the cut, so ten different ones can remain.
        const top = booksRead(server.world, days);
        const title = (words: string) => samplePicture('title', words);
        return {
          bgColor: '#FFC72E',
          headPicUrl: samplePicture('head', '阅读月报'),
          levelIcon: samplePicture('title', '小达人'),
          levelRemark: own.books > 0 ? '你是阅读小达人！' : '一起读第一本书吧！',
          statistic: {
            totalBookCnt: own.books,
            totalBookDuration: own.minutes,
            totalBookBout: own.bouts,
            totalDayCnt: own.days,
          },
          readCalendar: {
            year: Number(month.slice(0, 4)),
            month: Number(month.slice(4)),
            days: days.map(({ date }) => Number(date.slice(6))),
          },
          dayCompareInfo: {
            titlePicUrl: title('阅读天数'),
            dayCompareData: {
              totalDayCnt: own.days,
              previousTotalDayCnt: last.days,
              generationTotalDayCnt: PEERS.totalDayCnt,
              generationPreviousTotalDayCnt: PEERS.previousTotalDayCnt,
            },
          },
          bookCompareInfo: {
            titlePicUrl: title('阅读本数'),
            bookCompareData: {
              totalBookCnt: own.books,
              previousTotalBookCnt: last.books,
              generationTotalBookCnt: PEERS.books,
            },
          },
          wordCompareInfo: {
            titlePicUrl: title('学习词汇'),
            wordCompareData: {
              totalWordCnt: own.words,
              previousTotalWordCnt: last.words,
              generationTotalWordCnt: PEERS.words,
            },
          },
          readTopInfo: { titlePicUrl: title('最爱读的书'), books: top.slice(0, REPORTED_MONTHS * 2) },
          interactTopInfo: { titlePicUrl: title('互动最多的书'), books: top.slice(2, 5) },
          wordTopInfo: {
            titlePicUrl: title('学会的单词'),
            words: [...new Set(top.flatMap(({ alphabetWords }) => alphabetWords.map(({ word }) => word)))]
              .slice(0, 10)
              .map((word) => ({ word })),
          },
          qrCodeLink: `https://m.velko.example/reading/${month}`,
        };
      }),
    );
}
