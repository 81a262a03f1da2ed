/*
 * Runs one paged list that holds either the wish list or the family's shelf, depending on
 * isSelectBook. Each state of the list goes to the view's renderBook. A press opens the book or,
 * when picking, hands it to the page that opened this one and closes. Wishes are removed through
 * onPressDelete, which then loads the list again.
 */
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { PagedList } from '@/widgets/lists/PagedList';
import { BookApi } from '../../../api/BookApi';
import { changeWishes, openBook } from '../../../books/bookFlows';
import { BookWishListView } from './BookWishListView';

interface WishListParams {
  /** The page that opened this one waits for a book of the shelf. */
  isSelectBook?: boolean;
  /**
   * Called by its name through emitCallbackListener, so a rename must also reach the string in
   * onPressBook.
   */
  selectBookCallback?: (book: BookRecord) => void;
}

/** The books that the family wishes for; or its own, to pick one. */
export class BookWishListController extends BaseController<WishListParams, BookWishListView> {
  private readonly books = new PagedList<BookRecord>(this, {
    load: async (request) => {
      // Both requests answer with datas and count, so the mapping below serves either of them.
      const { data } = this.getParams().isSelectBook
        ? await BookApi.getBookShelfData(request)
        : await BookApi.getBookWishList(request);
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: (paged) => this.viewPage?.renderBook(paged),
  });

  override async controllerMount({ isSelectBook = false }: WishListParams): Promise<void> {
    const page = await this.initPageView(BookWishListView, { isSelectBook });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressBook', (book) => this.onPressBook(book))
      .on('onPressDelete', (uids) => void this.onPressDelete(uids))
      .on('handleOnLoadMore', this.books.loadMore)
      .on('onReloadPress', this.books.reload);
    // A book's own page may have changed the list.
    this.on('return', this.books.refresh);
    // The first load waits until the view exists and its listeners are attached.
    this.books.reload();
  }

  @TrackDecorators.cellTrack()
  onPressBook(book: BookRecord): void {
    if (!this.getParams().isSelectBook) {
      void openBook(this, book);
      return;
    }
    this.emitCallbackListener('selectBookCallback', book);
    this.dissmissViewController();
  }

  @TrackDecorators.normalTrack(0)
  async onPressDelete(uids: Id[]): Promise<void> {
    // When the change did not go through, the method stops here, so edit mode and ticks stay as
    // they were.
    if (!(await changeWishes(this, uids, false))) return;
    this.viewPage?.endEdit();
    // Loading again brings the count in the title up to date along with the rows.
    this.books.reload();
  }
}
