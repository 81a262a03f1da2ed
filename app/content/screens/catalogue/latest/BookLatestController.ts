/*
 * Shows new books in three tabs, by the way they are read, with filters and a banner above each
 * list. Asking for a tab's first page also asks for its banner and, until they are known, for the
 * filters, but the books wait for neither. The query of the first page is stored by tab code and
 * used again for the pages after it. Choosing a filter option stores it for that tab and reloads
 * the tab, which builds a new query.
 */
import { ADType, ApiUtils, type LineAd } from '@/domain/shared/ApiUtils';
import { BaseController, DJumpManager } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { QueryParams } from '@/framework/utils/queryString';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { BookApi } from '../../../api/BookApi';
import { openBook } from '../../../books/bookFlows';
import { type BookFilter, BookLatestView } from './BookLatestView';

const { highTrack } = TrackDecorators;

/**
 * The type is what the server is asked for, ad names the banner's slot, and the code spread in
 * from MODULE_CODE keys the maps below.
 */
const TABS = [
  { ...MODULE_CODE.BOOK_LATEST_PAGE, type: 'audio', ad: ADType.bookpageads },
  { ...MODULE_CODE.BOOK_LATEST_CLICK, type: 'touch', ad: ADType.bookclickads },
  { ...MODULE_CODE.BOOK_LATEST_INTERACTION, type: 'interact', ad: ADType.bookinteractionads },
];
const FIRST = 'BOOK_LATEST_CLICK';

/** New picture books, by how they are read. */
export class BookLatestController extends BaseController<{ bookType?: string }, BookLatestView> {
  /** What the first option of each filter means. */
  private firstOptions: QueryParams | undefined;
  /**
   * Holds only what the user picked, by tab code, so a choice in one tab leaves the others alone.
   */
  private readonly chosen = new Map<string, QueryParams>();
  /** What each tab's first page was asked for with: the next ones continue it. */
  private readonly queries = new Map<string, QueryParams>();
  private readonly tabs = new PagedTabs<(typeof TABS)[number], BookRecord>(this, {
    load: async ({ code, type, ad }, { offset }) => {
      // Offset 0 means a first load or a reload; only then may the query change.
      if (offset === 0) {
        // Not awaited, so a slow banner can't hold up the books; the method catches its own
        // failures.
        void this.getLineAd(code, ad);
        // After a failure they are still missing.
        if (!this.firstOptions) void this.requestQueryData();
        // Later entries win: first options of age 0 and lang 0 with a chosen age of 2 give age 2
        // and lang 0. Before the filters have arrived, spreading undefined adds nothing and the
        // books are asked for without them.
        this.queries.set(code, { ...this.firstOptions, ...this.chosen.get(code) });
      }
      // The stored query keeps the pages of one list consistent, even if the filters arrive
      // between two of them.
      return { rows: (await BookApi.getLatestBooks({ offset, type, ...this.queries.get(code) })).data ?? [] };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    attributesOf: ({ code }) => ({ title: code }),
  });

  override async controllerMount({ bookType = FIRST }: { bookType?: string }): Promise<void> {
    const page = await this.initPageView(BookLatestView);
    page
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressItem', (book) => this.onPressItem(book))
      .on('onPressBanner', (ad) => this.onPressBanner(ad))
      .on('onPressQueryItem', (filter, index, code) => this.choose(filter, index, code));
    const first = TABS.findIndex(({ code }) => code === bookType);
    // A bookType that matches no tab gives -1, and the page then begins with the tab of FIRST, at
    // index 1.
    this.tabs.open(TABS, first < 0 ? TABS.findIndex(({ code }) => code === FIRST) : first);
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  private async getLineAd(code: string, slot: string): Promise<void> {
    try {
      const [ad] = (await ApiUtils.getLineAd(slot)).data ?? [];
      if (ad) this.viewPage?.showBanner(code, ad);
    } catch (failure) {
      // The list works without a banner, so a failure is only logged and the user isn't told.
      Logger.info('The new books have no banner.', failure);
    }
  }

  private async requestQueryData(): Promise<void> {
    try {
      const { data = [] } = await BookApi.getLatestBooksFilters();
      // Missing fields are filled in first, so that the length check can't fail; filters without
      // options are then dropped, having nothing to choose or to send.
      const filters = (data as Partial<BookFilter>[])
        .map(({ name = '', field = '', options = [] }) => ({ name, field, options }))
        .filter(({ options }) => options.length > 0);
      // A filter with the field age whose first option is 0 becomes filter:age with the value 0.
      this.firstOptions = Object.fromEntries(
        filters.map(({ field, options }) => [`filter:${field}`, options[0]?.value]),
      );
      // The first options are set before the filters can be seen, so a choice made from them
      // already finds the defaults to merge with.
      this.viewPage?.reloadData({ filters });
    } catch (failure) {
      Logger.info('The new books have no filters.', failure);
    }
  }

  /**
   * The index comes from the row that showed these same options, so the option exists. It must be
   * stored before the reload, which reads it while building the query. Earlier choices for other
   * filters of the tab are kept.
   */
  private choose({ name, field, options }: BookFilter, index: number, code: string): void {
    const option = options[index]!;
    this.chosen.set(code, { ...this.chosen.get(code), [`filter:${field}`]: option.value });
    this.tabs.reload(code);
    this.onPressQueryItem({ name, selectName: option.name });
  }

  @highTrack(null, 0)
  onPressQueryItem(_pressed: object): void {}

  @highTrack(null, 0)
  onPressItem(book: BookRecord): void {
    void openBook(this, book);
  }

  @highTrack(null, 0)
  onPressBanner({ jump }: LineAd): void {
    if (jump) void DJumpManager.doJump(jump, this);
  }

  @highTrack()
  override navLeftButtonPress(): void {
    super.navLeftButtonPress();
  }

  override navRightButtonPress(): void {
    // Passes the press on to a method of its own, which carries the tracking decorator.
    this.onRightButtonClick();
  }

  @highTrack()
  onRightButtonClick(): void {
    this.openPage('BookSearch');
  }
}
