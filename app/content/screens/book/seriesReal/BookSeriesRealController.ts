/*
 * Runs the page of one book series: it loads the series, its books and its introduction
 * separately, and answers the view's events. The first books are asked for alongside the series,
 * but the tabs open only when the series has arrived, because its article decides whether there is
 * an introduction. The first load of the books then takes over the waiting request instead of
 * sending another. mUid has to be set before anything loads, since the requests read it.
 */
import { getArticle } from '@/domain/articles/getArticle';
import { areCommentsHidden } from '@/domain/comments/areCommentsHidden';
import { scoreOfStar } from '@/domain/comments/starScore';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { CommentType } from '@/framework/enums';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import type { Id } from '@/framework/records/Id';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { callOnce } from '@/widgets/flows/callOnce';
import type { PageRequest } from '@/widgets/lists/PagedList';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { changeWishes, onWishChange, openBook } from '../../../books/bookFlows';
import { shareBookList } from '../../../books/shareBookList';
import { BookEntity } from '../../../records/BookEntity';
import { BookSeriesEntity } from '../../../records/BookSeriesEntity';
import { BookSeriesRealView } from './BookSeriesRealView';

const { BOOK_SERIES_DETAIL_INTRO_REAL, BOOK_SERIES_DETAIL_SERIES_REAL, BOOK_SERIES_DETAIL_COMMENT_REAL } = MODULE_CODE;

/** A series: what it is about, its books, and what others say. */
export class BookSeriesRealController extends BaseController<{ uid: Id }, BookSeriesRealView> {
  /**
   * Read once, before the view is made. The tabs and the view's arguments both take it from here,
   * so the comment tab and the comment buttons of the books agree.
   */
  private isNotShowComment = false;
  /** Who has liked it before gets no button for it. */
  private likeShowInHeader = true;
  /**
   * The early request, good for one use. It is cleared before the wait, so a later page or a
   * reload sends its own request and cannot get these rows again.
   */
  private firstBooks: ReturnType<typeof this.getBooks> | undefined;
  private readonly tabs = new PagedTabs<{ code: string; name: string }, BookEntity>(this, {
    load: async (_tab, request) => {
      const asked = this.firstBooks;
      this.firstBooks = undefined;
      const { data } = await (asked ?? this.getBooks(request));
      return { rows: BookEntity.entitysWithArray(data?.datas), total: data?.count };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    // The other tabs fill themselves: the introduction from its article, the comments from their
    // own component.
    hasList: ({ code }) => code === BOOK_SERIES_DETAIL_SERIES_REAL.code,
  });
  private readonly series = new LoadedValue<BookSeriesEntity>(this, {
    load: async () => {
      // While no tab is open, a first try or a retry asks for the books too. Once tabs exist, a
      // reload reads only the series.
      if (!this.tabs.current) this.askForBooks();
      return this.readSeries();
    },
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ status });
      if (value) this.showSeries(value);
    },
  });
  private readonly intro = new LoadedValue<string>(this, {
    // Missing content becomes an empty string, which the view shows as empty rather than as still
    // loading.
    load: async () => (await getArticle(this.series.value?.articleId ?? 0)).content ?? '',
    show: (intro) => this.viewPage?.reloadData({ intro }),
  });

  override async controllerMount({ uid }: { uid: Id }): Promise<void> {
    this.mUid = uid;
    this.isNotShowComment = await areCommentsHidden();
    const page = await this.initPageView(BookSeriesRealView, { uid, isNotShowComment: this.isNotShowComment });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onReloadPress', this.series.reload)
      .on('onChangeTab', (from, to) => this.changeTab(from, to))
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onReloadIntro', this.intro.reload)
      .on('onPressItem', (book) => void openBook(this, book))
      .on('onPressPlayVideo', () => UIKit.showVideoPlayer(this, { uri: this.series.value?.videoUrl ?? '' }))
      .on('onPressDoThumb', () => void this.postBookSeriesDoThumb())
      .on('onPressCheckComment', ({ uid: book }) => this.openPage('BookCommentList', { uid: book }))
      .on('onPressCollect', ({ uid: book, isFavorite }) => void changeWishes(this, [book], !isFavorite))
      .on('onPressRecommend', () => this.openPage('BookRecommend', { uid }))
      .on('onPressStar', (index) =>
        this.openPage('MakeComment', { score: scoreOfStar(index), uid, type: CommentType.booklist }),
      )
      .on('onWebPress', (message) => void WebViewManager.act(message, this))
      .on('onRightPress', () => void shareBookList(this, uid, 'bookList'));
    // Pressing the wish button does not touch the rows here; wish changes reach them through this
    // listener. Before the tab has a list there is nothing to update.
    onWishChange(this, (change) => this.tabs.listOf(BOOK_SERIES_DETAIL_SERIES_REAL.code)?.update(change));
    this.series.load();
  }

  private readonly getBooks = (request: PageRequest) => BookApi.getBooksWithSeriesNew(this.mUid, request);

  /** They are on their way while the series is read, which tells what tabs there are. */
  private askForBooks(): void {
    this.firstBooks = this.getBooks({ offset: 0, limit: 30 });
    // Nobody waits for this request until the books are loaded, so an early failure would count as
    // an unhandled rejection. The stored promise stays rejected, and the load that awaits it still
    // gets the error.
    this.firstBooks.catch(() => {});
  }

  private async readSeries(): Promise<BookSeriesEntity> {
    return BookSeriesEntity.entityWithObject((await BookApi.getBookSeriesDetailRealNew(this.mUid)).data);
  }

  private showSeries(bookEntity: BookSeriesEntity): void {
    // Tabs are opened once; a later reload or a like only refreshes what the view shows of the
    // series.
    if (!this.tabs.current) this.openTabs(bookEntity);
    this.viewPage?.reloadData({ bookEntity, likeShowInHeader: this.likeShowInHeader });
  }

  private openTabs({ isThumb, articleId }: BookSeriesEntity): void {
    // Settled when the tabs open and not changed by a like given now, so the floating button stays
    // and shows the filled heart.
    this.likeShowInHeader = isThumb;
    const tabs = [
      ...(articleId > 0 ? [BOOK_SERIES_DETAIL_INTRO_REAL] : []),
      BOOK_SERIES_DETAIL_SERIES_REAL,
      ...(this.isNotShowComment ? [] : [BOOK_SERIES_DETAIL_COMMENT_REAL]),
    ];
    // With articleId 12 and comments allowed there are three tabs and the books are at index 1;
    // with articleId 0 they are at index 0. Either way the page starts on the books.
    this.tabs.open(tabs, tabs.indexOf(BOOK_SERIES_DETAIL_SERIES_REAL));
    this.tabs.report();
  }

  private changeTab(from: number, to: number): void {
    this.tabs.change(from, to);
    // Has to follow the change, as it looks at the new current tab. The introduction is not asked
    // for until its tab is chosen.
    if (this.tabs.current?.code === BOOK_SERIES_DETAIL_INTRO_REAL.code) this.intro.refresh();
  }

  private async postBookSeriesDoThumb(): Promise<void> {
    const { value } = this.series;
    if (!value || value.isThumb) return;
    // Reads the series anew to see whether the like has been recorded. False is turned into
    // undefined, so that only a recorded like counts as found.
    const find = async () => (await this.readSeries()).isThumb || undefined;
    if (!(await callOnce<unknown>(this, () => BookApi.postBookSeriesDoThumb(this.mUid), { find }))) return;
    // Raises the count on the spot without reading the series again: 41 becomes 42.
    this.series.adjust((series) => BookSeriesEntity.copy(series, { isThumb: true, thumbCnt: series.thumbCnt + 1 }));
    DApplication.showToast('点赞成功!');
  }
}
