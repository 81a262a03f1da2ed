/*
 * Runs a page with three tabs of books, sets and series, both to browse them and to choose a book
 * for the week plan. The tabs share searchText, which onSearch changes before reloading them and
 * which the loaders read on each request. Where a press leads depends on isSelectBook and
 * isAddSchedule: with neither it opens a page for browsing, otherwise it moves on towards a
 * schedule.
 */
import { CONTENT_PICKED, type PickedBook } from '@/domain/weekPlan/pickedContent';
import { BOOK_LIST, BOOK_LIST_GROUP } from '@/domain/weekPlan/ScheduleItem';
import { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { UIKit } from '@/widgets/UIKit';
import { BookApi, type BookPage } from '../../../api/BookApi';
import type { SeriesRecord } from '../../../widgets/SeriesCell';
import { BookrackSeriesHomeView } from './BookrackSeriesHomeView';

interface SeriesHomeParams {
  initialPage?: number;
  /** A schedule waits for the book. */
  isSelectBook?: boolean;
  /** The book starts a schedule. */
  isAddSchedule?: boolean;
}

const { BOOKSHELF_ADD_BOOK, BOOKSHELF_SYSTEM_BOOK, BOOKSHELF_SERIES_CARD } = MODULE_CODE;
const TABS = [BOOKSHELF_ADD_BOOK, BOOKSHELF_SYSTEM_BOOK, BOOKSHELF_SERIES_CARD];

/**
 * The defaults cover a missing page as well as missing rows: undefined gives no rows and an
 * undefined total.
 */
const toPage = ({ datas = [], count }: BookPage = {}): Page<BookRecord> => ({ rows: datas, total: count });

/**
 * openList gets one page of each type: this one for browsing, the picker for planning.
 */
type ListPage = 'BookSeriesSets' | 'BookSeriesReal';
type PickerPage = 'BookCollectionDetails' | 'BookSeriesDetails';

/** The family's books, series and sets; also to find one for the week plan. */
export class BookrackSeriesHomeController extends BaseController<SeriesHomeParams, BookrackSeriesHomeView> {
  private searchText = '';
  private readonly tabs = new PagedTabs<(typeof TABS)[number], BookRecord>(this, {
    // Sets and series share one request and differ only in the type that is sent, BOOK_LIST_GROUP
    // for sets and BOOK_LIST for series.
    load: ({ code }, request) =>
      code === BOOKSHELF_ADD_BOOK.code
        ? this.loadBooks(request)
        : this.loadLists(code === BOOKSHELF_SYSTEM_BOOK.code ? BOOK_LIST_GROUP : BOOK_LIST, request),
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });

  override async controllerMount({ initialPage = 0, isSelectBook, isAddSchedule }: SeriesHomeParams): Promise<void> {
    // Searching is offered only while planning; plain browsing gets no search button.
    const page = await this.initPageView(BookrackSeriesHomeView, { canSearch: Boolean(isSelectBook || isAddSchedule) });
    page
      .on('onBackOff', () => this.dissmissViewController())
      .on('onSearch', (text) => this.onSearch(text))
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressBookItem', (book) => this.onPressBookItem(book))
      .on('onPressCollectionItem', (set) => this.openList(set, 'BookCollectionDetails', 'BookSeriesSets'))
      .on('onPressSeries', (series) => this.openList(series, 'BookSeriesDetails', 'BookSeriesReal'));
    this.tabs.open(TABS, initialPage);
  }

  private async loadBooks(request: PageRequest): Promise<Page<BookRecord>> {
    // A search goes to another request, whose answer names its fields resources and total, so
    // toPage fits only the plain shelf.
    if (!this.searchText) return toPage((await BookApi.getBookShelfData(request)).data);
    const { codeName = '' } = await DeviceUtil.getDeviceInfo();
    const search = { keyword: this.searchText, type: 'book', codeName };
    const { data } = await BookApi.getLatelyBookSearch(request, search);
    return { rows: data?.resources ?? [], total: data?.total };
  }

  private async loadLists(type: string, request: PageRequest): Promise<Page<BookRecord>> {
    // The name is added only when there is a search text; a falsy text spreads to nothing and
    // leaves the type alone.
    const filter = { type, ...(this.searchText && { name: this.searchText }) };
    return toPage((await BookApi.postCollectionBookList(filter, request)).data);
  }

  /**
   * Called without a text, it ends the search. The text must be stored before reloadAll, because
   * the loaders read it when they run.
   */
  private onSearch(text = ''): void {
    this.searchText = text;
    this.tabs.reloadAll();
  }

  /**
   * isSelectBook takes precedence when both flags are set: the book is then emitted and no new
   * schedule page is opened.
   */
  private onPressBookItem(item: BookRecord): void {
    const { isSelectBook, isAddSchedule } = this.getParams();
    const { uid, name, title = name, mask } = item;
    if (!isSelectBook && !isAddSchedule) {
      this.openPage('CartoonbookDetail', { uid });
    } else if (mask?.[0]?.content === '制作中') {
      // Reached only while planning: a book whose first mask says that it is still being made
      // cannot be picked, yet browsing still opens its detail page.
      UIKit.showConfirmDialog(this, '温馨提示', '绘本正在加急制作中，看看其他绘本吧~');
    } else if (isSelectBook) {
      this.emitEvent(CONTENT_PICKED, { item, type: 'book' } satisfies PickedBook);
      // Returns to the waiting ScheduleDetails page; when closeDownTo reports false, exitEntry is
      // the way out.
      if (!this.closeDownTo('ScheduleDetails')) this.exitEntry();
    } else {
      this.openPage('ScheduleDetails', { uid, name: title, type: 'book' });
    }
  }

  private openList({ uid, name: title }: SeriesRecord, picker: PickerPage, page: ListPage): void {
    const { isSelectBook, isAddSchedule } = this.getParams();
    if (!isSelectBook && !isAddSchedule) {
      this.openPage(page, { uid });
      return;
    }
    // bookListType is sent only for a series opened from here, since the page of a set adds its
    // own type when it opens a series. isSelectBook is passed on only when set, because the last
    // page decides by it whether to emit the book or open ScheduleDetails.
    const params = {
      uid,
      title,
      ...(picker === 'BookSeriesDetails' && { bookListType: BOOK_LIST }),
      ...(isSelectBook && { isSelectBook }),
    };
    this.openPage(picker, params);
  }
}
