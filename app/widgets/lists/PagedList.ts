import type { Failure } from '@/framework';

export interface PageRequest {
  offset: number;
  limit: number;
}

/** One page as the server gave it. Without a total or an end mark the list ends with an empty page. */
export interface Page<Row> {
  rows: Row[];
  total?: number;
  /** False where an empty page isn't the end, because the screen has left rows out. */
  isOver?: boolean;
  /** For servers that count otherwise than by rows asked for. */
  nextOffset?: number;
}

/** `refreshing`: the first page is loaded again while the rows stay. `moreFailed`: the rows stay, the next page is missing. */
export type PagedStatus = 'loading' | 'refreshing' | 'loadingMore' | 'ready' | 'failed' | 'moreFailed';

/** Everything that a list shows of its pages. */
export interface PagedRows<Row> {
  /** All rows loaded so far. */
  rows: Row[];
  /** How many rows there are on the server; as many as are loaded where it doesn't say. */
  total: number;
  hasMore: boolean;
  status: PagedStatus;
}

export const NOTHING_LOADED: PagedRows<never> = { rows: [], total: 0, hasMore: false, status: 'loading' };

interface PagedListOptions<Row> {
  load: (request: PageRequest) => Promise<Page<Row>>;
  /** Called for every change. The kit's lists take it as it is: `paged={this.state.paged}`. */
  show: (paged: PagedRows<Row>) => void;
  limit?: number;
}

/** The controller whose screen shows the list: answers that come after its end are dropped. */
interface ListOwner {
  readonly controllerIsActive: boolean;
  showErrorToast(failure: Failure): void;
}

const BUSY: ReadonlySet<PagedStatus> = new Set(['loading', 'refreshing', 'loadingMore']);

/**
 * A list that loads by pages:
 *
 *     const books = new PagedList(this, {
 *       load: (request) => BookApi.getWishList(request),
 *       show: (paged) => page.showBooks(paged),
 *     });
 *     page.on('onLoadMore', books.loadMore).on('onRefresh', books.refresh).on('onReloadPress', books.reload);
 *     books.reload();
 */
export class PagedList<Row> {
  private paged: PagedRows<Row> = { ...NOTHING_LOADED, status: 'ready' };
  private nextOffset = 0;
  /** Counts the loads: an answer to any but the latest is outdated. */
  private latestLoad = 0;
  private readonly limit: number;

  constructor(
    private readonly owner: ListOwner,
    private readonly options: PagedListOptions<Row>,
  ) {
    this.limit = options.limit ?? 30;
  }

  get rows(): Row[] {
    return this.paged.rows;
  }

  get total(): number {
    return this.paged.total;
  }

  /**
   * Starts anew, also when another load is under way: what is asked for may have changed. So the rows shown for it go at
   * once.
   */
  readonly reload = (): void => {
    void this.loadFirstPage('loading');
  };

  /**
   * Asks for the same rows again and keeps those shown until the answer is there. What has changed since an earlier
   * refresh isn't in its answer, so that is dropped.
   */
  readonly refresh = (): void => {
    if (this.paged.status === 'loading') return;
    void this.loadFirstPage(this.rows.length > 0 ? 'refreshing' : 'loading');
  };

  /** The next page, if there is one and nothing is being loaded. */
  readonly loadMore = (): void => {
    if (this.paged.hasMore && !BUSY.has(this.paged.status)) void this.loadNextPage();
  };

  /** Shows rows that the screen has changed, removed or added itself, as the server has by then. */
  update(change: (rows: Row[]) => Row[]): void {
    const rows = change(this.rows);
    const added = rows.length - this.rows.length;
    // The server's later rows have moved by as many places.
    this.nextOffset = Math.max(0, this.nextOffset + added);
    this.show({ rows, total: this.total + added });
    if (rows.length === 0) this.loadMore();
  }

  private show(change: Partial<PagedRows<Row>>): void {
    this.paged = { ...this.paged, ...change };
    this.options.show(this.paged);
  }

  private async loadFirstPage(status: 'loading' | 'refreshing'): Promise<void> {
    const isPageMissing = this.paged.status === 'loadingMore' || this.paged.status === 'moreFailed';
    this.show(status === 'loading' ? NOTHING_LOADED : { status });
    await this.request(
      0,
      (page) => {
        this.nextOffset = 0;
        this.append([], page);
      },
      (failure) => this.keepRows(isPageMissing ? 'moreFailed' : 'ready', failure),
    );
  }

  private async loadNextPage(): Promise<void> {
    this.show({ status: this.rows.length > 0 ? 'loadingMore' : 'loading' });
    await this.request(
      this.nextOffset,
      (page) => this.append(this.rows, page),
      (failure) => this.keepRows('moreFailed', failure),
    );
  }

  private append(before: Row[], page: Page<Row>): void {
    const rows = [...before, ...page.rows];
    this.nextOffset = page.nextOffset ?? this.nextOffset + this.limit;
    const isComplete = page.isOver ?? (page.rows.length === 0 || rows.length >= (page.total ?? Infinity));
    this.paged = { rows, total: page.total ?? rows.length, hasMore: !isComplete, status: this.paged.status };
    // Nobody scrolls to the end of nothing.
    if (page.rows.length === 0 && !isComplete) void this.loadNextPage();
    else this.show({ status: 'ready' });
  }

  /** Without rows a failure takes their place; beside them it is told. */
  private keepRows(status: PagedStatus, failure: Failure): void {
    if (this.rows.length === 0) {
      this.show({ total: 0, hasMore: false, status: 'failed' });
      return;
    }
    this.show({ status });
    this.owner.showErrorToast(failure);
  }

  private async request(
    offset: number,
    onPage: (page: Page<Row>) => void,
    onFailure: (failure: Failure) => void,
  ): Promise<void> {
    this.latestLoad += 1;
    const load = this.latestLoad;
    const isOutdated = () => load !== this.latestLoad || !this.owner.controllerIsActive;
    let page: Page<Row>;
    try {
      page = await this.options.load({ offset, limit: this.limit });
    } catch (error) {
      Logger.info('A page of a list failed to load.', error);
      if (!isOutdated()) onFailure(error as Failure);
      return;
    }
    if (!isOutdated()) onPage(page);
  }
}
