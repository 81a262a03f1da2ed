import { DApplication, type Failure } from '@/framework';
import type { TrackAttributes } from '@/framework/host';
import { type PageOfValues, watchPage } from '@/framework/loading/pageNews';
import { type LoadedPage, PagedList, type PagedRows, type PageRequest } from '../lists/PagedList';
import { clampPage } from './Pager';

export interface CodedTab {
  /** Names the tab in usage reports, and keeps its list apart from the others. */
  readonly code: string;
  /** The title, unless the tab view makes one. */
  readonly name?: string;
}

/** Everything that a page shows of its tabs. */
export interface ShownTabs<Tab, Row> {
  tabs: readonly Tab[];
  /** The tab to open with. */
  initialPage: number;
  /** Another number makes the pages begin anew, with the one to open with. What stands above them stays. */
  opening: number;
  /** By the tab's code. */
  lists: Readonly<Partial<Record<string, PagedRows<Row>>>>;
}

export const NO_TABS: ShownTabs<never, never> = { tabs: [], initialPage: 0, opening: 0, lists: {} };

const codesOf = (tabs: readonly CodedTab[]): string => tabs.map(({ code }) => code).join();

/** The controller whose screen shows the tabs. */
type TabsOwner = PageOfValues & {
  readonly pageName: string;
  readonly fromPage: string;
  readonly traceId: string;
  readonly mUid: string | number;
  mModuleCode: string;
};

/** The tabs look after all their lists when the page is seen again; a list would load though its tab isn't shown. */
const withoutEvents = (owner: TabsOwner): PageOfValues => ({
  get controllerIsActive() {
    return owner.controllerIsActive;
  },
  get mountTime() {
    return owner.mountTime;
  },
  set refusal(reason: string | undefined) {
    owner.refusal = reason;
  },
  showErrorToast: (failure: Failure) => owner.showErrorToast(failure),
});

interface PagedTabsOptions<Tab, Row> {
  load: (tab: Tab, request: PageRequest) => Promise<LoadedPage<Row>>;
  /** Called for every change; `PagedTabView` draws what it gets. */
  show: (shown: ShownTabs<Tab, Row>) => void;
  limit?: number;
  /** Tabs without a list load what they show themselves. */
  hasList?: (tab: Tab) => boolean;
  /** What the report of a shown tab tells beside the page's own attributes. */
  attributesOf?: (tab: Tab) => TrackAttributes;
}

/**
 * Tabs that each have a list of their own. It loads when its tab is first shown and stays when another one is:
 *
 *     readonly tabs = new PagedTabs<Category, Card>(this, {
 *       load: ({ uid }, request) => CardApi.getCards(uid, request),
 *       show: (shown) => this.page?.showTabs(shown),
 *     });
 *     page.on('onChangeTab', tabs.change).on('onLoadMore', tabs.loadMore).on('onPressReload', tabs.reload);
 *     tabs.open(categories);
 */
export class PagedTabs<Tab extends CodedTab, Row> {
  private shown: ShownTabs<Tab, Row> = NO_TABS;
  private index = 0;
  private readonly lists = new Map<string, PagedList<Row>>();

  constructor(
    private readonly owner: TabsOwner,
    private readonly options: PagedTabsOptions<Tab, Row>,
  ) {
    watchPage(owner, {
      doubt: () => this.lists.forEach((list) => list.doubt()),
      look: (isSilent) => this.checkAgain(isSilent),
      startAnew: () => this.reloadAll(),
    });
  }

  /** The tab in front; none before there are any. */
  get current(): Tab | undefined {
    return this.shown.tabs[this.index];
  }

  /**
   * Shows the tabs and loads the one to open with. When it is called again, all is asked for anew; unless a page is
   * named, the tab in front stays there if it still exists.
   */
  open(tabs: readonly Tab[], initialPage?: number | string): void {
    const { current, index: before } = this;
    const kept = initialPage === undefined ? tabs.findIndex(({ code }) => code === current?.code) : -1;
    this.index = kept >= 0 ? kept : clampPage(initialPage, tabs.length);
    const isSameView = this.index === before && codesOf(tabs) === codesOf(this.shown.tabs);
    const opening = this.shown.opening + (isSameView ? 0 : 1);
    this.lists.clear();
    this.show({ tabs, initialPage: this.index, opening, lists: {} });
    this.loadCurrent();
  }

  /** The user has gone to another tab. */
  readonly change = (_from: number, to: number): void => {
    if (to === this.index) return;
    this.index = to;
    this.report();
    this.loadCurrent();
    this.checkAgain(false);
  };

  readonly loadMore = (code: string): void => this.listOf(code)?.loadMore();

  readonly refresh = (code: string): void => this.listOf(code)?.refresh();

  /** After a failure, or when something else is asked for in this tab. */
  readonly reload = (code: string): void => this.listOf(code)?.reload();

  /** Something else is asked for in all tabs: the others load when they are shown again. */
  reloadAll(): void {
    this.lists.clear();
    this.show({ lists: {} });
    this.loadCurrent();
  }

  /** Something has changed on the server: the tab in front keeps its rows and place until the new ones are there. */
  refreshAll(): void {
    const { code = '' } = this.current ?? {};
    const list = this.lists.get(code);
    if (!list) {
      this.reloadAll();
      return;
    }
    this.lists.clear();
    this.lists.set(code, list);
    this.show({ lists: { [code]: this.shown.lists[code] } });
    list.refresh();
  }

  /** The list of a tab, for changes of its rows; none before the tab was shown. */
  listOf(code: string): PagedList<Row> | undefined {
    return this.lists.get(code);
  }

  /** Tells the usage tracker which tab is shown. To be called when the page appears, and when its tabs come later. */
  readonly report = (): void => {
    const { current, owner } = this;
    if (!current) return;
    owner.mModuleCode = current.code;
    DApplication.trackTabShow(owner.fromPage, owner.pageName, current.code, {
      traceId: owner.traceId || '',
      p_catId: owner.mUid || '',
      ...this.options.attributesOf?.(current),
    });
  };

  private checkAgain(isSilent: boolean): void {
    for (const list of this.lists.values()) list.checkAgain(isSilent);
  }

  private show(change: Partial<ShownTabs<Tab, Row>>): void {
    this.shown = { ...this.shown, ...change };
    this.options.show(this.shown);
  }

  private loadCurrent(): void {
    const { current, options } = this;
    if (!current || options.hasList?.(current) === false) return;
    const { code } = current;
    if (this.lists.has(code) && this.shown.lists[code]?.status !== 'failed') return;
    const list = this.lists.get(code) ?? this.createList(current);
    this.lists.set(code, list);
    list.reload();
  }

  private createList(tab: Tab): PagedList<Row> {
    const { load, limit } = this.options;
    const list = new PagedList<Row>(withoutEvents(this.owner), {
      load: (request) => load(tab, request),
      show: (paged) => {
        // All may have been asked for anew.
        if (this.lists.get(tab.code) === list) this.show({ lists: { ...this.shown.lists, [tab.code]: paged } });
      },
      limit,
    });
    return list;
  }
}
