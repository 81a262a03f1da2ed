/*
 * Runs the page that lists a month's reading days, loading them backwards from firstDay. PagedList
 * asks load for a page and hands the result to show, which passes it to the view. The next offset
 * is the day before the loaded page's end, and paging stops at the month's edge. Picking a month
 * moves firstDay and reloads, while choosing a day reports it to the opener and closes the page.
 */
import dayjs from 'dayjs';
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { PagedList } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { openBook } from '../../../books/bookFlows';
import { latestDayOf, readDay, toDay, toMonth } from '../../../reading/figures';
import { BookStudyMonthDetailView, type DayRecord } from './BookStudyMonthDetailView';

const { highTrack } = TrackDecorators;

/** The days of a month on which the child read, the latest first. */
export class BookStudyMonthDetailController extends BaseController<
  { date?: number | string; callback?: (day: string) => void },
  BookStudyMonthDetailView
> {
  /**
   * Both the start of the first page and the month that is requested come from this field, so it
   * has to change before a reload, not after.
   */
  private firstDay = readDay(this.getParams().date);
  private readonly days = new PagedList<DayRecord>(this, {
    // The pages are counted by the day on which they begin.
    load: async ({ offset }) => {
      // Offset 0 marks the first page. Later offsets are days turned into numbers, which relies on
      // days written in digits alone: 20240319 becomes a number and here the same text again.
      const beginDate = offset === 0 ? this.firstDay : String(offset);
      const { data } = await BookApi.getBookDailyAccumStatistics(toMonth(this.firstDay), { beginDate });
      const { items = [], endDate, hasMore = false } = data ?? {};
      const rows = items as DayRecord[];
      // If a page ends on 20240320 the next one begins on 20240319. Without an endDate this value
      // means nothing, which is why the check below tests endDate first.
      const next = toDay(dayjs(endDate).subtract(1, 'day'));
      // Without an earlier day of the month the next page would be this one again.
      const hasEarlier = endDate && next < beginDate && toMonth(next) === toMonth(this.firstDay);
      // The rows of this page are still returned when it is the last. A page ending on 20240301
      // leads to 20240229, in another month, and so ends the list even if hasMore is set.
      if (!hasMore || !hasEarlier) return { rows, isOver: true };
      return { rows, isOver: false, nextOffset: Number(next) };
    },
    // The view may not exist when a result arrives, so the call is skipped then.
    show: (paged) => this.viewPage?.reloadData(paged, this.firstDay),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookStudyMonthDetailView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onPressItem', (book) => this.onPressItem(book))
      .on('onPressMore', (day) => this.onPressMore(day))
      .on('onLoadMore', this.days.loadMore)
      .on('onReloadPress', this.days.reload);
    // The first load waits until the view exists and its handlers are attached, so its result has
    // somewhere to go.
    this.days.reload();
  }

  @highTrack()
  onPressDatePicker(): void {
    UIKit.showDatePicker(
      this,
      { mode: 'month', minDate: null, maxDate: deviceTime(), value: this.firstDay },
      (month) => {
        // The new month is read again from its latest day, and the reload replaces the paging
        // begun for the old one.
        this.firstDay = latestDayOf(month);
        this.days.reload();
      },
    );
  }

  @highTrack(null, 0)
  onPressItem(book: BookRecord): void {
    void openBook(this, book);
  }

  /** The day opens on the page that asked for one. */
  @highTrack(null, 0)
  onPressMore(day: string): void {
    // The opener gets the day before this page starts to close.
    this.emitCallbackListener('callback', day);
    this.dissmissViewController();
  }
}
