/*
 * Shows the books of one series in the grid of BookGridController and takes the pressed one into
 * the week plan. With isSelectBook the book is emitted for the schedule that waits, otherwise
 * ScheduleDetails is opened for it. Both ways carry the same description of how the series was
 * reached.
 */
import { CONTENT_PICKED, type PickedBook } from '@/domain/weekPlan/pickedContent';
import { BOOK_LIST } from '@/domain/weekPlan/ScheduleItem';
import type { Id } from '@/framework/records/Id';
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { BookApi } from '../../api/BookApi';
import { BookGridController } from '../books/BookGridController';

interface SeriesDetailsParams {
  uid?: Id;
  title?: string;
  /** Whether the series was reached by itself or through a set. */
  bookListType?: string;
  bookSetSeriesId?: Id;
  bookParentName?: string;
  /** A schedule waits for the book. */
  isSelectBook?: boolean;
}

/** The books of a series, to take one into the week plan. */
export class BookSeriesDetailsController extends BookGridController<SeriesDetailsParams> {
  protected override getTitle({ title }: SeriesDetailsParams): string {
    return title || '绘本列表';
  }

  /**
   * An empty series gets no text at all in place of a count of 0.
   */
  protected override describeTotal(total: number): string {
    return total > 0 ? super.describeTotal(total) : '';
  }

  protected override async loadBooks(request: PageRequest): Promise<Page<BookRecord>> {
    const { data } = await BookApi.getSeriesChildList(this.getParams().uid ?? 0, request);
    return { rows: data?.datas ?? [], total: data?.count };
  }

  protected override choose(item: BookRecord): void {
    const { uid: bookSeriesId, title = '', isSelectBook, bookSetSeriesId = 0 } = this.getParams();
    // The defaults describe a series reached by itself: type BOOK_LIST, set 0 and its own title as
    // the parent's name. A series reached through a set brings its own values. title has to be
    // bound before this line, as it serves as a default here.
    const { bookListType = BOOK_LIST, bookParentName = title } = this.getParams();
    const list = { bookListType, bookSeriesId, bookSetSeriesId, bookParentName };
    if (isSelectBook) {
      this.emitEvent(CONTENT_PICKED, { item, type: 'book', ...list } satisfies PickedBook);
      // The event goes out before any page closes; exitEntry follows only when closeDownTo reports
      // false.
      if (!this.closeDownTo('ScheduleDetails')) this.exitEntry();
      return;
    }
    const params = { uid: item.uid, name: item.title, type: 'book', ...list };
    this.openPage('ScheduleDetails', params);
  }
}
