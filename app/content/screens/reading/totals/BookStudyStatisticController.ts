/*
 * Runs the page of a child's totals: a header with overall figures and a list of months, newest
 * first. Months, totals and the baby are fetched independently and reach the view in whatever
 * order they arrive. The list pages backwards in time, each page starting with the month before
 * the one where the last ended. Presses lead on to a month's days, a month's report or a book, and
 * a day chosen among the days is passed back through this page to the one that opened it.
 */
import dayjs from 'dayjs';
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { PagedList } from '@/widgets/lists/PagedList';
import { BookApi } from '../../../api/BookApi';
import type { ReadingTotals } from '../../../api/readingCalls';
import { openBook } from '../../../books/bookFlows';
import { latestDayOf, toDay, toMonth } from '../../../reading/figures';
import { showBaby } from '../../../reading/showBaby';
import { BookStudyStatisticView, type MonthRecord } from './BookStudyStatisticView';

const { highTrack } = TrackDecorators;

/** Who has never read anything may be told for ever that older months follow. */
const LONGEST_BREAK_YEARS = 5;

/** What the child has read since the beginning, month by month. */
export class BookStudyStatisticController extends BaseController<
  { callback?: (day: string) => void },
  BookStudyStatisticView
> {
  private readonly months = new PagedList<MonthRecord>(this, {
    // The pages are counted by the month with which they begin.
    load: async ({ offset }) => {
      // An offset is a month written as a number: 0 stands for the present month, and 202610 asks
      // for the page that begins with October 2026.
      const beginMonth = offset === 0 ? toMonth(deviceTime()) : String(offset);
      const {
        items = [],
        endMonth = '',
        hasMore = false,
      } = (await BookApi.getBookMonthAccumStatistics({ beginMonth })).data ?? {};
      // Records without a month are dropped before the rows are counted, so a page of nothing else
      // is treated as empty.
      const rows = (items as MonthRecord[]).filter(({ month }) => month);
      // The month is completed to a day for dayjs, which also takes care of the turn of the year:
      // 202601 leads to 202512.
      const next = toMonth(dayjs(`${endMonth}01`).subtract(1, 'month'));
      // Without an earlier month the next page would be this one again.
      const hasEarlier = endMonth !== '' && next < beginMonth;
      // Months are six digits, so comparing them as text puts them in order of time. In January
      // 2027 the limit is 202201: an empty page whose next would be 202112 ends the list, while a
      // page with rows goes on.
      const isLongEmpty =
        rows.length === 0 && next < toMonth(dayjs(deviceTime()).subtract(LONGEST_BREAK_YEARS, 'year'));
      if (!hasMore || !hasEarlier || isLongEmpty) return { rows, isOver: true };
      return { rows, isOver: false, nextOffset: Number(next) };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookStudyStatisticView);
    const totals = new LoadedValue<ReadingTotals>(this, {
      load: async () => (await BookApi.getMonthAccumStatistics()).data,
      show: ({ value }) => page.reloadStatisticData(value),
    });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('toStudyMonth', () => this.toStudyMonth())
      .on('onPressMonthReport', (month) => this.onPressMonthReport(month))
      .on('onPressMoreItem', (month) => this.onPressMoreItem(month))
      .on('onPressBookItem', (book) => this.onPressBookItem(book))
      .on('onLoadMore', this.months.loadMore)
      .on('onReloadPress', () => {
        // The header has no retry of its own, so the one button of the list fetches both anew.
        this.months.reload();
        totals.reload();
      });
    this.months.reload();
    totals.load();
    showBaby(this, (baby) => page.refreshHead(baby));
  }

  /** A day was chosen on the page above: it goes on to the page below. */
  private readonly callback = (day: string): void => {
    // The day goes out first, while this page is still open, and then the page closes.
    this.emitCallbackListener('callback', day);
    this.dissmissViewController();
  };

  /**
   * Takes a whole day, not a month, and hands over the callback through which a chosen day comes
   * back.
   */
  private openMonth(date: string): void {
    const params = { date, callback: this.callback };
    this.openPage('BookStudyMonthDetail', params);
  }

  @highTrack()
  toStudyMonth(): void {
    this.openMonth(toDay(deviceTime()));
  }

  @highTrack(null, 0)
  onPressMoreItem(month: string): void {
    this.openMonth(latestDayOf(`${month}01`));
  }

  @highTrack(null, 0)
  onPressMonthReport(date: string): void {
    this.openPage('BookStudyMonth', { date });
  }

  @highTrack(null, 0)
  onPressBookItem(book: BookRecord): void {
    void openBook(this, book);
  }
}
