/*
 * Loads in two stages: first the kinds of cards in the box, which become the tabs, then the cards
 * of a tab page by page. Both report to the same view, the kinds with their status and the tabs
 * with their rows. A filter chosen in a tab is kept here by the tab's code and goes along with
 * that tab's requests.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { LiteracyCardRecord } from '@/widgets/books/BookRecord';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { BookApi } from '../../../api/BookApi';
import { BookCardClassifyView, type ReadFilter } from './BookCardClassifyView';

interface CardTab {
  uid: number;
  name: string;
  code: string;
}

interface CardParams {
  /** The box of cards. */
  categoryId?: Id;
  title?: string;
  /** The family has the box: what the child has read of it is known. */
  owned?: boolean;
}

/** The word cards of a box, by their kinds. */
export class BookCardClassifyController extends BaseController<CardParams, BookCardClassifyView> {
  override readonly forOthers = { owned: undefined };
  /**
   * Keyed by the code of a tab, so a filter in one tab leaves the others alone.
   */
  private readonly filters = new Map<string, ReadFilter>();
  private readonly tabs = new PagedTabs<CardTab, LiteracyCardRecord>(this, {
    load: async ({ uid, code }, request) => {
      const { categoryId = 0, owned } = this.getParams();
      // The filter is sent only for a box the family owns; there a tab without a choice sends 0,
      // which is 全部.
      const model = owned ? { model: this.filters.get(code)?.code ?? 0 } : {};
      return { rows: (await BookApi.getBookCardData(categoryId, uid, { ...request, ...model })).data?.datas ?? [] };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });
  private readonly categories = new LoadedValue<CardTab[]>(this, {
    load: async () => {
      const { data = [] } = await BookApi.getBookCardClassify(this.getParams().categoryId ?? 0);
      // Gives a tab the key that the view and the filters use: uid 12 becomes bookCard12.
      return (data as CardTab[]).map((tab) => ({ ...tab, code: `bookCard${tab.uid}` }));
    },
    show: ({ status }) => this.viewPage?.reloadData({ status }),
    follow: (categories) => {
      // The tabs have to be opened before report(), which has none to report on until then.
      this.tabs.open(categories);
      this.tabs.report();
    },
  });

  override async controllerMount({ categoryId = '', title = '', owned = false }: CardParams): Promise<void> {
    this.mUid = categoryId;
    const page = await this.initPageView(BookCardClassifyView, { title, owned });
    page
      .on('onChangeTab', this.tabs.change)
      .on('handleOnLoadCardMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressQuery', (filter, code) => this.onPressQuery(filter, code))
      .on('onReloadPress', this.categories.reload);
    this.categories.load();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  @TrackDecorators.normalTrack(0)
  onPressQuery(filter: ReadFilter, code: string): void {
    // Stored before the reload, because load reads the filter from the map; the other way round
    // the old one could be sent.
    this.filters.set(code, filter);
    this.tabs.reload(code);
  }
}
