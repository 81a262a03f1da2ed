/*
 * Runs the title search: it checks the keyword, remembers it in the history and loads the matching
 * books page by page. Both helpers, `history` and `books`, report back to the view through
 * callbacks. Typed searches and pressed history items take the same path through `search`, and
 * differ just in the tracking method that is called afterwards.
 */
import { BaseController, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import { SearchHistory } from '@/widgets/flows/SearchHistory';
import { BookEntryApi } from '../../../api/BookEntryApi';
import { askForBook, openBook } from '../../../books/bookFlows';
import { BookSearchView } from './BookSearchView';

const { clickTrack, itemTrack } = TrackDecorators;

/** Finds picture books by their titles. */
export class BookSearchController extends BaseController<object, BookSearchView> {
  private readonly history = new SearchHistory((history) => this.viewPage?.reloadHistory(history));
  private readonly books = new KeywordSearch<BookRecord>(this, {
    load: async (keyword, request) => {
      // The device is asked on each load, further pages included; without a `codeName` an empty
      // one is sent.
      const { codeName = '' } = await DeviceUtil.getDeviceInfo();
      const { data } = await BookEntryApi.getLatelyBookSearch(request, { keyword, type: 'book', codeName });
      return { rows: data?.resources ?? [], total: data?.total };
    },
    show: (paged) => this.viewPage?.refreshBooks(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookSearchView);
    // `search` returns whether a search was started, and `&&` keeps refused empty keywords out of
    // the tracking.
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onSearchPress', (keyword) => this.search(keyword) && this.onSearchPress({ keyword }))
      .on('onHistoryItemPress', (keyword) => this.search(keyword) && this.onHistoryItemPress({ keyword }))
      .on('onClearHistoryPress', () => this.onClearHistoryPress())
      .on('onLoadMore', this.books.loadMore)
      .on('onReloadPress', this.books.searchAgain)
      .on('onInputApplyPress', () => this.onInputApplyPress())
      .on('onBookItemPress', (book) => {
        void openBook(this, book);
        // `openBook` isn't awaited, so the press is tracked at once, together with the keyword
        // that led to the book.
        this.onBookItemPress({ readbookid: book.uid, name: book.title, keyword: this.books.keyword });
      });
    // Needs the view: the history callback skips a missing `viewPage`, and the loaded keywords
    // would not show up.
    void this.history.load();
  }

  private search(keyword: string): boolean {
    if (!keyword) {
      DApplication.showToast('关键字不能为空');
      return false;
    }
    // Remembered before there is an answer, so a keyword that finds nothing is in the history as
    // well.
    this.history.add(keyword);
    this.books.search(keyword);
    return true;
  }

  @clickTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  @clickTrack()
  onClearHistoryPress(): void {
    this.history.clear();
  }

  @clickTrack()
  onInputApplyPress(): void {
    void askForBook(this);
  }

  /**
   * The body is empty on purpose of the decorator: the call and its argument are what there is to
   * track. The same goes for the two methods below.
   */
  @itemTrack()
  onSearchPress(_pressed: object): void {}

  @itemTrack()
  onHistoryItemPress(_pressed: object): void {}

  @itemTrack()
  onBookItemPress(_pressed: object): void {}
}
