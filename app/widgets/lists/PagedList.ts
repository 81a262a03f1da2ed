import type { Failure } from '@/framework';
import { type AnswerOwner, findSubject, LatestCall } from '@/framework/loading/LatestCall';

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
interface ListOwner extends AnswerOwner {
  showErrorToast(failure: Failure): void;
  /** Controllers tell when their page is seen again: by then the user may have switched to another child. */
  on?(event: 'return', handler: () => void): unknown;
}

const BUSY: ReadonlySet<PagedStatus> = new Set(['loading', 'refreshing', 'loadingMore']);

/**
 * A list that loads by pages:
 *
 *     private readonly books = new PagedList<Book>(this, {
 *       load: (request) => BookApi.getWishList(request),
 *       show: (paged) => this.viewPage?.showBooks(paged),
 *     });
 *
 *     page.on('onLoadMore', books.loadMore).on('onRefresh', books.refresh).on('onReloadPress', books.reload);
 *     books.reload();
 *
 * When the user has switched to another device or child, it drops the rows and asks anew. What the user does to a row
 * goes through `write`:
 *
 *     const remove = () => callOnce(this, () => BookApi.removeWish(uid));
 *     await this.books.write(remove, (books) => books.filter((book) => book.uid !== uid));
 */
export class PagedList<Row> {
  private paged: PagedRows<Row> = { ...NOTHING_LOADED, status: 'ready' };
  private nextOffset = 0;
  /** The next page was asked for and hasn't come. */
  private isPageMissing = false;
  private isRefreshDue = false;
  /** The rows could not be read anew: they may have changed. */
  private isOutdated = false;
  private writes: Promise<unknown> = Promise.resolve();
  private readonly latest: LatestCall;
  private readonly limit: number;

  constructor(
    private readonly owner: ListOwner,
    private readonly options: PagedListOptions<Row>,
  ) {
    this.limit = options.limit ?? 30;
    this.latest = new LatestCall(owner);
    owner.on?.('return', () => void this.checkAgain());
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
   * refresh isn't in its answer, so that is dropped. The first rows are shown as soon as they come, and then refreshed.
   */
  readonly refresh = (): void => {
    if (this.paged.status === 'loading') this.isRefreshDue = true;
    else void this.loadFirstPage(this.rows.length > 0 ? 'refreshing' : 'loading');
  };

  /** The next page, if there is one and nothing is being loaded. */
  readonly loadMore = (): void => {
    if (this.paged.hasMore && !BUSY.has(this.paged.status)) void this.loadNextPage();
  };

  /**
   * Shows rows that have changed, gone or come on the server. What is being loaded could be older than that, or begin at
   * the wrong row: it is asked for again.
   */
  update(change: (rows: Row[]) => Row[]): void {
    const { rows: before, status } = this.paged;
    const rows = change(before);
    const added = rows.length - before.length;
    // The server's later rows have moved by as many places.
    this.nextOffset = Math.max(0, this.nextOffset + added);
    this.show({ rows, total: this.total + added });
    if (rows === before) return;
    if (status === 'loading' || status === 'refreshing') void this.loadFirstPage(rows.length > 0 ? status : 'loading');
    else if (status === 'loadingMore' && added !== 0) void this.loadNextPage();
    else if (rows.length === 0) this.loadMore();
  }

  /**
   * Runs a call that changes rows on the server, and changes those shown once it has answered something. Whatever is
   * loaded meanwhile waits for it: nobody knows on which side of the change it was read.
   */
  async write<Answer>(call: () => Promise<Answer>, change: (rows: Row[]) => Row[]): Promise<Answer> {
    const answering = call();
    this.writes = Promise.allSettled([this.writes, answering]);
    const answer = await answering;
    if (answer !== undefined && this.owner.controllerIsActive) this.update(change);
    return answer;
  }

  /** Whether the rows belong to a device or child that the user has left. */
  async isOfOther(): Promise<boolean> {
    const subject = await findSubject();
    // A first page that is under way sees to it by itself.
    return this.latest.subject !== '' && this.latest.subject !== subject && this.paged.status !== 'loading';
  }

  /** When the page is seen again. */
  async checkAgain(): Promise<void> {
    await this.dropOther();
    if (this.isOutdated && this.owner.controllerIsActive) this.refresh();
  }

  private async dropOther(): Promise<void> {
    if ((await this.isOfOther()) && this.owner.controllerIsActive) this.reload();
  }

  private show(change: Partial<PagedRows<Row>>): void {
    this.paged = { ...this.paged, ...change };
    this.options.show(this.paged);
  }

  private async loadFirstPage(status: 'loading' | 'refreshing'): Promise<void> {
    this.isRefreshDue = false;
    this.isOutdated = false;
    this.show(status === 'loading' ? NOTHING_LOADED : { status });
    await this.request(0, (page) => {
      this.nextOffset = 0;
      this.append([], page);
    });
  }

  private async loadNextPage(): Promise<void> {
    const { subject } = this.latest;
    this.isPageMissing = true;
    this.show({ status: this.rows.length > 0 ? 'loadingMore' : 'loading' });
    await this.request(this.nextOffset, (page) => {
      if (this.latest.subject === subject) this.append(this.rows, page);
      else this.reload();
    });
  }

  private append(before: Row[], page: Page<Row>): void {
    const rows = [...before, ...page.rows];
    this.isPageMissing = false;
    this.nextOffset = page.nextOffset ?? this.nextOffset + this.limit;
    const isComplete = page.isOver ?? (page.rows.length === 0 || rows.length >= (page.total ?? Infinity));
    this.paged = { rows, total: page.total ?? rows.length, hasMore: !isComplete, status: this.paged.status };
    // Nobody scrolls to the end of nothing.
    if (page.rows.length === 0 && !isComplete) void this.loadNextPage();
    else this.show({ status: 'ready' });
  }

  /** Without rows a failure takes their place; beside them it is told. */
  private showFailure(failure: Failure): void {
    if (this.rows.length === 0) {
      this.show({ total: 0, hasMore: false, status: 'failed' });
      return;
    }
    this.isOutdated ||= this.paged.status === 'refreshing';
    this.show({ status: this.isPageMissing ? 'moreFailed' : 'ready' });
    this.owner.showErrorToast(failure);
  }

  private async request(offset: number, onPage: (page: Page<Row>) => void): Promise<void> {
    void this.dropOther();
    try {
      const page = await this.latest.run(async () => {
        const answer = await this.options.load({ offset, limit: this.limit });
        await this.writes;
        return answer;
      });
      if (page) onPage(page);
    } catch (failure) {
      Logger.info('A page of a list failed to load.', failure);
      this.showFailure(failure as Failure);
    }
    if (this.isRefreshDue && this.paged.status !== 'loading') this.refresh();
  }
}
