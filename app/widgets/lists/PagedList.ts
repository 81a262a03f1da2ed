import { type Failure, reasonOf } from '@/framework';
import { LatestCall } from '@/framework/loading/LatestCall';
import { isCovered, type PageOfValues, watchPage } from '@/framework/loading/pageNews';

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

/** As the server sends it, who leaves out what it hasn't. */
export type LoadedPage<Row> =
  (Omit<Page<Row>, 'rows' | 'total'> & { rows?: Row[] | null; total?: number | null }) | undefined | null;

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
  /** Why the last load has failed. */
  failure?: Failure;
}

export const NOTHING_LOADED: PagedRows<never> = { rows: [], total: 0, hasMore: false, status: 'loading' };

interface PagedListOptions<Row> {
  /** A family that has nothing yet may get no page, or one without rows: that is an empty one. */
  load: (request: PageRequest) => Promise<LoadedPage<Row>>;
  /** Called for every change. The kit's lists take it as it is: `paged={this.state.paged}`. */
  show: (paged: PagedRows<Row>) => void;
  limit?: number;
}

/** Rows as they follow one another on the server. */
interface Part<Row> {
  rows: Row[];
  /** Nothing where the server doesn't say. */
  total: number | undefined;
  nextOffset: number;
  hasMore: boolean;
  /** It begins with the first row. */
  isWhole: boolean;
}

const NO_ROWS: Part<never> = { rows: [], total: undefined, nextOffset: 0, hasMore: true, isWhole: true };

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
 * What the user does to a row goes through `write`:
 *
 *     const remove = () => callOnce(this, () => BookApi.removeWish(uid));
 *     await this.books.write(remove, (books) => books.filter((book) => book.uid !== uid));
 */
export class PagedList<Row> {
  private paged: PagedRows<Row> = { ...NOTHING_LOADED, status: 'ready' };
  private known: Omit<Part<Row>, 'rows' | 'isWhole'> = NO_ROWS;
  private isAsked = false;
  /** The next page was asked for and hasn't come. */
  private isPageMissing = false;
  private isRefreshDue = false;
  /** The rows could not be read anew, or something has happened to them that nobody knows. */
  private isOutdated = false;
  private writes: Promise<unknown> = Promise.resolve();
  private readonly latest: LatestCall;
  private readonly limit: number;

  constructor(
    private readonly owner: PageOfValues,
    private readonly options: PagedListOptions<Row>,
  ) {
    this.limit = options.limit ?? 30;
    this.latest = new LatestCall(owner);
    watchPage(owner, {
      doubt: () => this.doubt(),
      look: (isSilent) => this.checkAgain(isSilent),
      startAnew: () => this.isAsked && this.reload(),
    });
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
    void this.load('loading');
  };

  /**
   * Asks for the same rows again, as many as there are, and keeps those shown until the answer is there. What has changed
   * since an earlier refresh isn't in its answer, so that is dropped. The first rows are shown as soon as they come, and
   * then refreshed.
   */
  readonly refresh = (): void => this.readAgain();

  /** The next page, if there is one and nothing is being loaded. */
  readonly loadMore = (): void => {
    if (this.paged.hasMore && !BUSY.has(this.paged.status)) void this.load('loadingMore');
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
    const { total, nextOffset } = this.known;
    this.known = {
      ...this.known,
      nextOffset: Math.max(0, nextOffset + added),
      total: total === undefined ? undefined : total + added,
    };
    this.show({ rows, total: this.total + added });
    if (rows === before) return;
    if (status === 'loading' || status === 'refreshing') void this.load(rows.length > 0 ? status : 'loading');
    else if (status === 'loadingMore' && added !== 0) void this.load(status);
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

  /** When the page is seen again. */
  checkAgain(isSilent = false): void {
    if ((this.isOutdated || this.paged.status === 'failed') && this.owner.controllerIsActive) this.readAgain(isSilent);
  }

  /** The answer to a write was lost. */
  doubt(): void {
    if (BUSY.has(this.paged.status)) this.readAgain(true);
    else this.isOutdated = this.isAsked;
  }

  private readAgain(isSilent = false): void {
    if (this.paged.status === 'loading') this.isRefreshDue = true;
    else void this.load(this.rows.length > 0 ? 'refreshing' : 'loading', isSilent);
  }

  private show(change: Partial<PagedRows<Row>>): void {
    this.paged = { ...this.paged, ...change };
    this.options.show(this.paged);
  }

  private async load(status: 'loading' | 'refreshing' | 'loadingMore', isSilent = false): Promise<void> {
    const isMore = status === 'loadingMore';
    this.isAsked = true;
    if (isMore) {
      this.isPageMissing = true;
      this.show({ status: this.rows.length > 0 ? status : 'loading', failure: undefined });
    } else {
      this.isRefreshDue = this.isOutdated = false;
      this.show({ ...(status === 'loading' ? NOTHING_LOADED : { status }), failure: undefined });
    }
    const count = this.rows.length;
    const start = isMore ? { ...this.known, rows: this.rows, isWhole: false } : NO_ROWS;
    try {
      const part = await this.latest.run((isLate) => this.read(start, isMore ? count + 1 : count, isLate));
      if (part) this.take(part);
    } catch (failure) {
      Logger.info('A page of a list failed to load.', failure);
      this.showFailure(failure as Failure, isSilent);
    }
    if (this.isRefreshDue && this.paged.status !== 'loading') this.refresh();
  }

  /** Goes on until there are so many rows, and one at least: nobody scrolls to the end of nothing. */
  private async read(start: Part<Row>, count: number, isLate: () => boolean, isAnew = false): Promise<Part<Row>> {
    let part = start;
    do {
      const answer = await this.options.load({ offset: part.nextOffset, limit: this.limit });
      const page = { ...answer, rows: answer?.rows ?? [], total: answer?.total ?? undefined };
      await this.writes;
      // From here on a row would be missing, or be there twice.
      if (!isAnew && this.hasMoved(part, page)) return this.read(NO_ROWS, count, isLate, true);
      const rows = [...part.rows, ...page.rows];
      const isComplete = page.isOver ?? (page.rows.length === 0 || rows.length >= (page.total ?? Infinity));
      const nextOffset = page.nextOffset ?? part.nextOffset + this.limit;
      part = { ...part, rows, total: page.total, nextOffset, hasMore: !isComplete };
    } while (part.hasMore && part.rows.length < Math.max(1, count) && !isLate());
    return part;
  }

  /** Whether rows have come or gone on the server since the page before. */
  private hasMoved({ rows, total }: Part<Row>, page: Page<Row>): boolean {
    if (total !== undefined && page.total !== undefined && total !== page.total) return true;
    const first = JSON.stringify(page.rows[0]);
    return first !== undefined && rows.slice(-this.limit).some((row) => JSON.stringify(row) === first);
  }

  private take({ rows, isWhole, ...known }: Part<Row>): void {
    this.isPageMissing = false;
    this.known = known;
    const all = isWhole ? rows : [...this.rows, ...rows.slice(this.rows.length)];
    this.show({ rows: all, total: known.total ?? all.length, hasMore: known.hasMore, status: 'ready' });
  }

  /** Without rows a failure takes their place; beside them it is told. */
  private showFailure(failure: Failure, isSilent: boolean): void {
    if (this.rows.length === 0) {
      this.owner.refusal = reasonOf(failure);
      this.show({ total: 0, hasMore: false, status: 'failed', failure });
      return;
    }
    this.isOutdated ||= this.paged.status === 'refreshing';
    this.show({ status: this.isPageMissing ? 'moreFailed' : 'ready', failure });
    if (!isSilent && !isCovered(this.owner)) this.owner.showErrorToast(failure);
  }
}
