import { DApplication } from '@/framework';
import type { TrackAttributes } from '@/framework/host';
import { type Page, PagedList, type PagedRows, type PageRequest } from '../lists/PagedList';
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
  /** By the tab's code. */
  lists: Readonly<Partial<Record<string, PagedRows<Row>>>>;
}

export const NO_TABS: ShownTabs<never, never> = { tabs: [], initialPage: 0, lists: {} };

/** The controller whose screen shows the tabs. */
type TabsOwner = ConstructorParameters<typeof PagedList>[0] & {
  readonly pageName: string;
  readonly fromPage: string;
  readonly traceId: string;
  readonly mUid: string | number;
  mModuleCode: string;
};

interface PagedTabsOptions<Tab, Row> {
  load: (tab: Tab, request: PageRequest) => Promise<Page<Row>>;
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
  ) {}

  /** The tab in front; none before there are any. */
  get current(): Tab | undefined {
    return this.shown.tabs[this.index];
  }

  /** Shows the tabs and loads the one to open with. */
  open(tabs: readonly Tab[], initialPage?: number | string): void {
    this.index = clampPage(initialPage, tabs.length);
    this.show({ tabs, initialPage: this.index });
    this.loadCurrent();
  }

  /** The user has gone to another tab. */
  readonly change = (_from: number, to: number): void => {
    if (to === this.index) return;
    this.index = to;
    this.report();
    this.loadCurrent();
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
    const list = new PagedList<Row>(this.owner, {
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
