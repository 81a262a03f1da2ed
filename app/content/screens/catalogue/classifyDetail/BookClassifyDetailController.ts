/*
 * Shows the books of a category in tabs, one for each sub-category, and lets each tab be sorted on
 * its own. The tabs come from the page's parameters, while PagedTabs loads their rows and passes
 * what is to be shown to the view. A chosen order is kept here by tab code, and the loader reads
 * it again for each request, so changing the order means storing it and reloading that tab.
 */
import { BaseController, DJumpManager } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { BookApi } from '../../../api/BookApi';
import { type BookClassifyEntity, trimBookClassify } from '../../../records/BookClassifyEntity';
import type { SubCategory } from '../classify/BookClassifyController';
import { BookClassifyDetailView, type BookOrder, ORDERS } from './BookClassifyDetailView';

interface ClassifyDetailParams {
  name?: string;
  subCategories?: SubCategory[];
  selectItem?: SubCategory;
}

/** The books and series of a category, a tab for each kind. */
export class BookClassifyDetailController extends BaseController<ClassifyDetailParams, BookClassifyDetailView> {
  /**
   * Keyed by the tab's code; a tab without an entry has not been sorted by the user.
   */
  private readonly orders = new Map<string, BookOrder>();
  private readonly tabs = new PagedTabs<SubCategory & { code: string }, BookClassifyEntity>(this, {
    load: async ({ uid, code }, request) => {
      // The fallback is the first order, the same one the view marks when nothing is chosen.
      const order = (this.orders.get(code) ?? ORDERS[0]!).code;
      const { data } = await BookApi.getBooksWithClassifyNew(uid, { ...request, order });
      return { rows: trimBookClassify(data?.datas) };
    },
    // The view may not be there when rows arrive, hence the optional call.
    show: (shown) => this.viewPage?.reloadData({ shown }),
    attributesOf: ({ name: title }) => ({ title }),
  });

  override async controllerMount({ name = '', subCategories = [], selectItem }: ClassifyDetailParams): Promise<void> {
    const page = await this.initPageView(BookClassifyDetailView, { title: name });
    page
      .on('onChangeTab', this.tabs.change)
      .on('handleOnLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressBook', (book) => this.onPressBook(book))
      .on('onPressQuery', (order, code) => this.onPressQuery(code, order));
    // The code is made from the uid, so 7601 becomes book7601 and keeps the orders of the tabs
    // apart. The start index is -1 when no sub-category matches the selected one.
    this.tabs.open(
      subCategories.map((category) => ({ ...category, code: `book${category.uid}` })),
      subCategories.findIndex(({ uid }) => isSameId(uid, selectItem?.uid)),
    );
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  @TrackDecorators.itemTrack()
  onPressBook({ jump }: BookClassifyEntity): void {
    if (jump) void DJumpManager.doJump(jump, this);
  }

  @TrackDecorators.normalTrack(1)
  onPressQuery(code: string, order: BookOrder): void {
    // The order must be stored before the reload, because load takes it from the map.
    this.orders.set(code, order);
    this.tabs.reload(code);
  }
}
