/*
 * Runs a page with two tabs, the bookshelf and the word-card boxes, over one PagedTabs. Its load
 * picks the request by the tab's code, and its show passes the outcome to the view. The view's
 * events go either straight to the tabs or to handlers that open another page.
 */
import { BaseController } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { BookApi } from '../../../api/BookApi';
import { openBook } from '../../../books/bookFlows';
import { BookCardGroupEntity } from '../../../records/BookCardGroupEntity';
import { BookrackHomeView, type CardSection } from './BookrackHomeView';

const { BOOKSHELF_BOOK, BOOKSHELF_CARD } = MODULE_CODE;
const { highTrack } = TrackDecorators;

interface CardGroups {
  title?: string;
  /** The family has these boxes. */
  owned?: boolean;
  groups?: object[];
}

/**
 * A group without title or owned becomes an untitled section that counts as not owned.
 */
const toSection = ({ title = '', owned = false, groups }: CardGroups): CardSection => ({
  title,
  owned,
  data: BookCardGroupEntity.entitysWithArray(groups),
});

/** The family's picture books and word cards. */
export class BookrackHomeController extends BaseController<{ initialPage?: number }, BookrackHomeView> {
  private readonly tabs = new PagedTabs<{ code: string; name: string }, BookRecord | CardSection>(this, {
    load: async ({ code }, request) => {
      if (code === BOOKSHELF_CARD.code) {
        // The groups come in one answer, so the request for a page is not used and isOver says
        // that nothing follows.
        return { rows: ((await BookApi.getBookCardGroup()).data ?? []).map(toSection), isOver: true };
      }
      const { data } = await BookApi.getBookShelfData(request);
      // An answer without data becomes an empty page with an undefined total.
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });

  override async controllerMount({ initialPage }: { initialPage?: number }): Promise<void> {
    const page = await this.initPageView(BookrackHomeView);
    page
      .on('onChangeTab', this.tabs.change)
      .on('handleOnLoadMoreBook', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressBookItem', (book) => this.onPressBookItem(book))
      .on('onPressGrindEars', () => this.openPage('BookGrindEar'))
      .on('cardCellDidClick', (group, _index, { owned }) => this.cardCellDidClick(group, owned));
    // Comes after the listeners are attached, so that they are in place before the first tab
    // opens.
    this.tabs.open([BOOKSHELF_BOOK, BOOKSHELF_CARD], initialPage);
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  @highTrack(null, 0)
  onPressBookItem(book: BookRecord): void {
    void openBook(this, book);
  }

  @highTrack(null, 0)
  cardCellDidClick({ uid: categoryId, name: title }: BookCardGroupEntity, owned: boolean): void {
    // The page gets the box's uid under the name categoryId; owned comes from the section, as the
    // box itself does not supply it here.
    this.openPage('BookCardClassify', { categoryId, title, owned });
  }
}
