/*
 * Loads a list of tabs and then, tab by tab, pages of books, and passes both to the view as state.
 * A subclass says how tabs and books are fetched and what choosing a book does. It calls showTabs
 * once its view exists, which connects the view's events and starts the first load.
 */
import { BaseController } from '@/framework';
import { LoadedValue } from '@/framework/loading/LoadedValue';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import type { BookTabsView, CoveredBook } from './BookTabsView';

const PAGE_SIZE = 20;

/** Books to choose from, in tabs that the server names. */
export abstract class BookTabsController<
  Params extends object,
  Tab extends CodedTab,
  Book extends CoveredBook,
> extends BaseController<Params, BookTabsView<Tab, Book>> {
  protected readonly tabs = new PagedTabs<Tab, Book>(this, {
    load: (tab, request) => this.loadBooks(tab, request),
    limit: PAGE_SIZE,
    // Without a view the update is dropped, here and in the status below.
    show: (shown) => this.viewPage?.setState({ shown }),
  });

  private readonly source = new LoadedValue<Tab[]>(this, {
    load: () => this.loadTabs(),
    show: ({ status }) => this.viewPage?.setState({ status }),
    // The books can't be asked for before the tabs are known, so opening the tabs follows their
    // load.
    follow: (tabs) => this.openTabs(tabs),
  });

  protected abstract loadTabs(): Promise<Tab[]>;
  protected abstract loadBooks(tab: Tab, request: PageRequest): Promise<Page<Book>>;
  protected abstract onPressCell(book: Book): void | Promise<void>;

  protected openTabs(tabs: Tab[]): void {
    this.tabs.open(tabs);
  }

  /** To be called with the page's view when the page starts. */
  protected showTabs(page: BookTabsView<Tab, Book>): void {
    page
      .on('onChangeTab', this.tabs.change)
      .on('OnLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onReloadPress', this.source.reload)
      .on('onPressCell', (book) => void this.onPressCell(book));
    // Comes after the handlers are connected, so the view can already answer when the first result
    // is shown.
    this.source.load();
  }
}
