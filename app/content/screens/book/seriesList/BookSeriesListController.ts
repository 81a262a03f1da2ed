/*
 * Shows the books of one card in the grid it inherits: the base asks for a title and for pages,
 * and a pressed book is opened.
 */
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { openBook } from '../../../books/bookFlows';
import { BookGridController } from '../../books/BookGridController';
import { type CardBooksParams, loadCardBooks } from '../loadCardBooks';

/** All books behind a card of the picture books' home. */
export class BookSeriesListController extends BookGridController<CardBooksParams> {
  protected override getTitle({ title = '' }: CardBooksParams): string {
    return title;
  }

  protected override loadBooks(request: PageRequest): Promise<Page<BookRecord>> {
    // The page's own parameters carry uid and newcard, so later pages ask the same source.
    return loadCardBooks(this.getParams(), request);
  }

  protected override choose(book: BookRecord): void {
    void openBook(this, book);
  }
}
