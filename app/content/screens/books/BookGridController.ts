import type { ReactNode } from 'react';
import { BaseController } from '@/framework';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { BookGridView } from './BookGridView';

/** The pages that show nothing but books differ in where these come from and what a tap does. */
export abstract class BookGridController<Params extends object> extends BaseController<Params> {
  protected abstract getTitle(params: Params): string;

  protected abstract loadBooks(request: PageRequest): Promise<Page<BookRecord>>;

  protected abstract choose(book: BookRecord): void;

  /** Stands over the books. */
  protected describeTotal(total: number): string {
    return `共拥有${total}本`;
  }

  /** Stands in their place when there are none. */
  protected readonly renderEmpty?: () => ReactNode;

  override async controllerMount(params: Params): Promise<void> {
    const page = await this.initPageView(BookGridView, {
      title: this.getTitle(params),
      renderEmpty: this.renderEmpty,
    });
    const books = new PagedList<BookRecord>(this, {
      load: (request) => this.loadBooks(request),
      show: (paged) => page.reloadData(paged, paged.status === 'ready' ? this.describeTotal(paged.total) : undefined),
    });
    page
      .on('onLoadMore', books.loadMore)
      .on('onReloadPress', books.reload)
      .on('onPressBook', (book) => this.choose(book));
    books.reload();
  }
}
