/*
 * Shows the books of one day as a grid that loads page by page. The base class is given the title,
 * the note for an empty day, the loading of a page and the answer to a choice through the
 * overrides here. The title and the requests share one day, so they cannot differ.
 */
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { BookApi } from '../../../api/BookApi';
import { openBook } from '../../../books/bookFlows';
import { readDay, showDay } from '../../../reading/figures';
import { NothingRead } from '../../../reading/NothingRead';
import { BookGridController } from '../../books/BookGridController';

/** All books that the child read on a day. */
export class BookStudyDailyDetailController extends BookGridController<{ date?: number | string }> {
  /**
   * Read while the instance is being built, so the params have to be available by then.
   */
  private readonly day = readDay(this.getParams().date);

  protected override getTitle(): string {
    return showDay(this.day);
  }

  protected override describeTotal(): string {
    return '';
  }

  protected override readonly renderEmpty = () => <NothingRead />;

  /**
   * A response without a list gives an empty page, while a missing count stays undefined instead
   * of becoming 0.
   */
  protected override async loadBooks(request: PageRequest): Promise<Page<BookRecord>> {
    const { data } = await BookApi.getDailyBooks(this.day, request);
    return { rows: data?.datas ?? [], total: data?.count };
  }

  /**
   * Goes through the decorated method, so that a choice made in the grid is tracked as well.
   */
  protected override choose(book: BookRecord): void {
    this.onPressBookItem(book);
  }

  @TrackDecorators.cellTrack()
  onPressBookItem(book: BookRecord): void {
    void openBook(this, book);
  }
}
