/*
 * Fills the grid of BookGridController with the books behind a card or with those read lately, and
 * opens the pressed one. The page's parameters choose the source on each load.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { openBook } from '../../../books/bookFlows';
import { type CardBooksParams, loadCardBooks } from '../../book/loadCardBooks';
import { BookGridController } from '../../books/BookGridController';

interface ReadListParams extends CardBooksParams {
  isLatestRead?: boolean;
}

/** All books behind a card, or those that the child has read lately. */
export class ReadBookListController extends BookGridController<ReadListParams> {
  protected override getTitle({ uid = '', title = '' }: ReadListParams): string {
    // Asking for the title also stores the uid, so this method has a side effect.
    this.mUid = uid;
    return title;
  }

  protected override describeTotal(): string {
    return '';
  }

  protected override async loadBooks(request: PageRequest): Promise<Page<BookRecord>> {
    const { isLatestRead, newcard } = this.getParams();
    // newcard wins over isLatestRead: with both set, the card's books are loaded.
    if (!isLatestRead || newcard) return loadCardBooks(this.getParams(), request);
    // The latest books are taken as one complete list, so isOver ends the paging.
    return { rows: (await ApiUtils.getLatestReadBook(request)).data ?? [], isOver: true };
  }

  /**
   * Goes through onPressBookItem, so that the press passes its tracking decorator.
   */
  protected override choose(book: BookRecord): void {
    this.onPressBookItem(book);
  }

  @TrackDecorators.highTrack(null, 0)
  onPressBookItem(book: BookRecord): void {
    void openBook(this, book);
  }
}
