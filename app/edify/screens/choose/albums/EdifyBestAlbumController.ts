/*
 * Shows albums in two levels of categories, while the paging underneath knows only one flat row of
 * lists. The categories are loaded once and turned into a tree for the view and into leaves for
 * the paged tabs. A change of tab or of child category is translated into a position among the
 * leaves, which loads that list. The tree, with the chosen child of each top category, is kept
 * here and sent to the view after a change.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import type { AlbumCategory } from '../../../api/catalogueCalls';
import { EdifyApi } from '../../../api/EdifyApi';
import type { AlbumEntry } from '../../../records/CourseEntry';
import { classifiyCategory, findFirstCategory, type TopCategory } from './categoryTree';
import { EdifyBestAlbumView } from './EdifyBestAlbumView';

interface BestAlbumParams {
  type?: string;
  /**
   * Handed on to the album's detail page, as -1 when missing.
   */
  endCourseId?: Id;
  title?: string;
}

/** The categories that have a list: those below others, and those that have none below. */
const leavesOf = (tops: readonly TopCategory[]): CodedTab[] =>
  tops
    .flatMap((top) => (top.children.length > 0 ? top.children : [top]))
    .map(({ uid, name }) => ({ code: String(uid), name }));

/** Albums that suit listening, by category. */
export class EdifyBestAlbumController extends BaseController<BestAlbumParams, EdifyBestAlbumView> {
  private tops: TopCategory[] = [];
  /**
   * In the order in which the paged tabs were opened, since positions found here are used as
   * positions there.
   */
  private leaves: CodedTab[] = [];
  private readonly albums = new PagedTabs<CodedTab, AlbumEntry>(this, {
    load: async ({ code }, request) => {
      // A code such as '7' is sent as categoryId; '0' is left out, so the request names no
      // category.
      const query = { ...request, ...(Number(code) > 0 && { categoryId: code }) };
      const { data } = await EdifyApi.getEdifyAlbumPage(query);
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: ({ lists }) => this.viewPage?.reloadData({ lists }),
  });
  private readonly categories = new LoadedValue<AlbumCategory[]>(this, {
    load: async () =>
      rowsWith((await EdifyApi.getEdifyAlbumCategoriesNew(this.getParams().type ?? '')).data?.datas, 'uid'),
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ status });
      // Opens the categories only while no list is current, so a value that is shown again doesn't
      // reset the tabs.
      if (value && !this.albums.current) this.openCategories(value);
    },
  });

  override async controllerMount({ title = '精选专辑' }: BestAlbumParams): Promise<void> {
    const page = await this.initPageView(EdifyBestAlbumView, { title });
    page
      .on('onReloadPress', this.categories.reload)
      .on('onChangeTab', (_from, to) => this.show(this.tops[to]))
      .on('onChangeChildTab', ({ uid }, selectedChildIndex) => {
        // Replaces the changed category instead of altering it, as the view holds the same
        // objects.
        this.tops = this.tops.map((top) => (top.uid === uid ? { ...top, selectedChildIndex } : top));
        page.reloadData({ tabs: this.tops });
        // Looked up again, because the category that came with the event still has the old
        // selectedChildIndex.
        this.show(this.tops.find((top) => top.uid === uid));
      })
      .on('onLoadMore', this.albums.loadMore)
      .on('onPressReload', this.albums.reload)
      .on('onPressCell', ({ uid }) => {
        const { endCourseId = -1 } = this.getParams();
        this.openPage('EdifyAlbumDetailNew', { uid, endCourseId });
      });
    this.categories.load();
  }

  /**
   * Example: A has the children A1 and A2, B has none. The leaves are A (its '全部' entry), A1, A2
   * and B. If the first is A2, the view starts on tab 0 with child 2 and the lists open at 2; if
   * it is B, on tab 1 and at 3.
   */
  private openCategories(categories: AlbumCategory[]): void {
    const all = classifiyCategory(categories);
    const first = findFirstCategory(all);
    const tops = all.map((top) => {
      // -1 means the first category isn't a child of this one, which then keeps the selection it
      // has.
      const child = top.children.findIndex((each) => each === first);
      return child < 0 ? top : { ...top, selectedChildIndex: child };
    });
    this.tops = tops;
    this.leaves = leavesOf(tops);
    const initialPage = all.findIndex((top) => top === first || top.children.some((child) => child === first));
    this.viewPage?.reloadData({ tabs: tops, initialPage: Math.max(0, initialPage) });
    const leaf = this.leaves.findIndex(({ code }) => code === String(first?.uid));
    // Without categories a single tab with code '0' is opened. A leaf that isn't found gives -1,
    // which becomes the first position.
    this.albums.open(this.leaves.length > 0 ? this.leaves : [{ code: '0' }], Math.max(0, leaf));
    this.albums.report();
  }

  /** Loads what a category shows, the first time it is seen. */
  private show(top?: TopCategory): void {
    // A category without children has nothing at its index and stands for itself.
    const shown = top?.children[top.selectedChildIndex] ?? top;
    const to = this.leaves.findIndex(({ code }) => code === String(shown?.uid));
    // The view's positions count top categories, not leaves, so its own starting position isn't
    // passed on.
    if (to >= 0) this.albums.change(-1, to);
  }
}
