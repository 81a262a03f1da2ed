/*
 * Searches books by keyword and passes the pressed one on as a recommendation. The view sends the
 * typed text, `KeywordSearch` loads pages of ten and gives them back to the view. A pressed book
 * either goes back to the page that asked for another one, or opens the page where the comment is
 * written.
 */
import { BaseController } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { askForBook } from '../../../books/bookFlows';
import { BookRecommendView, type RecommendedBook } from './BookRecommendView';

interface RecommendParams {
  /** The series that the book is recommended for. */
  uid?: Id;
  /** The page where the recommendation is written wants another book. */
  isAdjust?: boolean;
  /**
   * Called by its name through `emitCallbackListener`, and only when `isAdjust` is set.
   */
  resetPage?: (book: BookRecord) => void;
}

/** Finds a book to recommend to the readers of a series. */
export class BookRecommendController extends BaseController<RecommendParams> {
  override async controllerMount({ uid: bookListId = '0', isAdjust }: RecommendParams): Promise<void> {
    const page = await this.initPageView(BookRecommendView);
    const books = new KeywordSearch<RecommendedBook>(this, {
      load: async (keyword, request) => {
        const { data } = await BookApi.getRecommendFromSearch(bookListId, keyword, request);
        // An answer without data counts as no rows, and the total stays unknown.
        return { rows: data?.datas ?? [], total: data?.count };
      },
      show: (paged) => page.reloadBookList(paged),
      limit: 10,
    });
    page
      .on('onSearchPress', (text) => {
        // The view trims the text, so a field with nothing but spaces ends in the dialog too.
        if (text) books.search(text);
        else UIKit.showConfirmDialog(this, '提示', '输入不能为空');
      })
      .on('onLoadMore', books.loadMore)
      .on('onReloadPress', books.searchAgain)
      .on('onInputApplyPress', () => void askForBook(this))
      .on('onPressBook', (book) => {
        const { uid = 0, canRecommend } = book;
        // Just an explicit `false` blocks the press; a book without the flag can be recommended.
        if (canRecommend === false) return;
        if (isAdjust) {
          // `name` wins over `title`, as in the list, so the waiting page gets the title that the
          // user saw there.
          this.emitCallbackListener('resetPage', { ...book, title: book.name ?? book.title });
          this.dissmissViewController();
          return;
        }
        const params = { uid, type: CommentType.book, isRecommend: true, bookListId };
        this.openPage('MakeComment', params);
      });
  }
}
