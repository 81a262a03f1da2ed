import { NOTHING_LOADED, type Page, PagedList, type PagedRows, type PageRequest } from '../lists/PagedList';

/** What a search page shows at first: neither rows nor that there are none. */
export const NOTHING_SEARCHED: PagedRows<never> = { ...NOTHING_LOADED, status: 'ready' };

interface KeywordSearchOptions<Row> {
  load: (keyword: string, request: PageRequest) => Promise<Page<Row>>;
  /** As with `PagedList`. */
  show: (paged: PagedRows<Row>) => void;
  limit?: number;
}

/**
 * A list of what matches a keyword. Answers to an earlier keyword are dropped. A page with tabs has one for each tab.
 *
 *     const courses = new KeywordSearch(this, {
 *       load: (name, request) => CourseApi.search(name, request),
 *       show: (paged) => page.showCourses(paged),
 *     });
 *     page.on('onSearch', courses.search).on('onLoadMore', courses.loadMore).on('onReloadPress', courses.searchAgain);
 */
export class KeywordSearch<Row> {
  keyword = '';
  private readonly results: PagedList<Row>;

  constructor(owner: ConstructorParameters<typeof PagedList>[0], { load, ...options }: KeywordSearchOptions<Row>) {
    this.results = new PagedList(owner, { ...options, load: (request) => load(this.keyword, request) });
  }

  get rows(): Row[] {
    return this.results.rows;
  }

  /** Nothing is asked for without a keyword. */
  readonly search = (keyword: string): void => {
    if (!keyword) return;
    this.keyword = keyword;
    this.results.reload();
  };

  readonly searchAgain = (): void => this.search(this.keyword);

  /** What was found may have changed: it stays until the answer is there. */
  readonly refresh = (): void => this.results.refresh();

  readonly loadMore = (): void => this.results.loadMore();
}
