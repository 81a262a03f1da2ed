/*
 * Loads one picture book with its comments, feeds the page and answers its taps. Three values are
 * loaded apart: the detail drives the page's loading and error status, while the comment summary
 * and the comment list just add to the page when they arrive. View events are wired up in
 * controllerMount before the first load begins, and the handlers act on bookEntity, the latest
 * book received. A wish, a sent comment or a different user that comes from elsewhere flows back
 * in through an adjustment or a fresh load.
 */
import { areCommentsHidden } from '@/domain/comments/areCommentsHidden';
import { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { onCommentSent } from '@/domain/comments/commentSent';
import { scoreOfStar } from '@/domain/comments/starScore';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { CommentType } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { BookUtils, changeWishes, onWishChange, openBook, requireSignIn } from '../../../books/bookFlows';
import { offerUnlock } from '../../../books/offerUnlock';
import {
  type BookDetail,
  BookDetailEntity,
  type BookLanguage,
  playable,
  tracksToUse,
} from '../../../records/BookDetail';
import { type BookDetailState, CartoonbookDetailView } from './CartoonbookDetailView';

const { highTrack } = TrackDecorators;
const SHOWN_COMMENTS = 3;

interface BookParams {
  bookId?: Id;
  uid?: Id;
}

/** Everything about one picture book, and all that can be done with it. */
export class CartoonbookDetailController extends BaseController<BookParams, CartoonbookDetailView> {
  bookEntity = new BookDetailEntity();
  /**
   * 0 stands for nobody signed in, and the footer stays hidden then.
   */
  private userId = 0;
  private areCommentsHidden = false;
  private readonly detail = new LoadedValue<BookDetail>(this, {
    load: async () => (await BookApi.getBookDetail(this.mUid)).data,
    show: ({ value, status }) => {
      // Replaced before the view is told, so handlers and page work with the same book. Without a
      // value the former book stays, and the view learns just the new status.
      if (value) this.bookEntity = BookDetailEntity.entityWithObject(value.book);
      this.viewPage?.reloadData({ status, bookEntity: this.bookEntity, detail: value });
    },
  });
  /** The page can do without the comments. */
  private readonly summary = new LoadedValue<Pick<BookDetailState, 'commentSummary'>>(this, {
    load: async () => {
      const { data } = await ApiUtils.getCommentSummary(CommentType.book, this.mUid);
      return { commentSummary: data ?? undefined };
    },
    // No status is passed on, so a failed load leaves the page as it was.
    show: ({ value }) => value && this.viewPage?.reloadData(value),
  });
  private readonly comments = new LoadedValue<Pick<BookDetailState, 'commentList' | 'showMoreComment'>>(this, {
    load: () => this.readComments(),
    show: ({ value }) => value && this.viewPage?.reloadData(value),
  });

  override async controllerMount({ bookId, uid = '' }: BookParams): Promise<void> {
    // bookId wins if both are given. The loads below read mUid, so it has to be set first.
    this.mUid = bookId ?? uid;
    // The three lookups don't depend on each other and run side by side. The page is created after
    // them because it takes the device type and the comment setting as fixed arguments.
    const [{ codeName = '' }, isNotShowComment, userId] = await Promise.all([
      DeviceUtil.getDeviceInfo(),
      areCommentsHidden(),
      VLKNativePlugin.getUserId(),
    ]);
    this.userId = userId;
    this.areCommentsHidden = isNotShowComment;
    const page = await this.initPageView(CartoonbookDetailView, { deviceType: codeName, isNotShowComment });
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onReloadPress', () => {
        this.detail.reload();
        this.loadComments();
      })
      .on('onSharePress', () => this.handleOnSharePress())
      .on('onPressCorrect', () => void this.onPressCorrect())
      .on('onPressPlayVideo', () => this.onPressPlayVideo())
      .on('onPressCollect', () => void this.onPressCollect())
      .on('onPressAudition', (language) => void this.onPressAudition(language))
      .on('onPressStartStudy', () => void this.onPressStartStudy())
      .on('onPressViewAllWords', () => void this.onPressViewAllWords())
      .on('onPressBook', (book) => this.onPressBook(book))
      .on('onPressWish', () => void this.onPressWish())
      .on('onPressPurchase', () => this.onPressPurchase())
      .on('onPressAddSchedule', ({ uid: book, title }) =>
        this.openPage('ScheduleDetails', { uid: book, name: title, type: 'book' }),
      )
      .on('onPressPushToDevice', () => this.onPressPushToDevice())
      .on('onPressStar', (index) =>
        this.openPage('MakeComment', { score: scoreOfStar(index), uid: this.mUid, type: CommentType.book }),
      )
      .on('onCheckAllEvaluation', () => this.openPage('BookCommentList', { uid: this.mUid }))
      .on('onPressLike', (comment) => void this.postCommentLike(comment))
      .on('onPressComment', ({ uid: comment }) => VLKNativePlugin.openCommentDetail(String(comment), CommentType.book))
      .on('onPressCommentResource', ({ files }, index) => VLKNativePlugin.showImageOrVideo(files, index));
    // The change works on a list of books, so this one is wrapped in a list and taken out again.
    // The other fields of the detail are kept, and a missing book stays missing.
    onWishChange(this, (change) =>
      this.detail.adjust(({ book, ...others }) => ({ ...others, book: book && change([book])[0] })),
    );
    // loadComments is an arrow function held in a field, which is why it can be handed over bare
    // and still find its `this`.
    this.endWithScreen(onCommentSent({ type: CommentType.book, uid: this.mUid }, this.loadComments));
    this.detail.load();
    this.loadComments();
    page.reloadData({ showFooter: userId !== 0 });
  }

  override viewDidAppear(): void {
    void this.noticeUser();
  }

  /** Who has signed in from here gets the footer, may rate, and sees whether the book is a wish of theirs. */
  private async noticeUser(): Promise<void> {
    const userId = await VLKNativePlugin.getUserId();
    // Coming back as the same user loads nothing. Going from 0 to 42, say, passes this check and
    // brings in the footer and fresh data.
    if (userId === this.userId) return;
    this.userId = userId;
    this.viewPage?.reloadData({ showFooter: userId !== 0 });
    this.detail.refresh();
    this.loadComments();
  }

  // ---- Comments ----

  private readonly loadComments = (): void => {
    // With comments hidden neither request is made.
    if (this.areCommentsHidden) return;
    this.summary.refresh();
    this.comments.refresh();
  };

  private async readComments() {
    const request = { offset: 0, limit: SHOWN_COMMENTS, order: 'default' } as const;
    // A response without data counts as zero comments.
    const { datas, count = 0 } = (await ApiUtils.getCommentList(CommentType.book, this.mUid, request)).data ?? {};
    // The count covers the whole list, not just the part fetched: with 3 comments there is no
    // button for more, with 4 there is.
    return { commentList: ContentCommentEntity.entitysWithArray(datas), showMoreComment: count > SHOWN_COMMENTS };
  }

  private async postCommentLike({ uid, isThumb }: ContentCommentEntity): Promise<void> {
    // A comment that already has the user's like gets a toast and no request.
    if (isThumb) {
      DApplication.showToast('已点赞');
      return;
    }
    // Reads the first comments again to see whether the like has already arrived. It resolves to
    // true or undefined, never to false.
    const find = async () =>
      (await this.readComments()).commentList.some((comment) => comment.uid === uid && comment.isThumb) || undefined;
    // Without a result the comment isn't marked as liked and no success is shown.
    if (!(await callOnce<unknown>(this, () => ApiUtils.postCommentLike(CommentType.book, uid), { find }))) return;
    // Marks the one comment in the loaded list, which saves loading the list again; the others
    // stay the same objects.
    this.comments.adjust(({ commentList, ...more }) => ({
      ...more,
      commentList: commentList.map((comment) => (comment.uid === uid ? comment.asLiked() : comment)),
    }));
    DApplication.showToast('点赞成功');
  }

  // ---- Leaving to other pages ----

  @highTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack('bookEntity')
  handleOnSharePress(): void {
    this.openPage('BookDetailShare', { bookId: this.mUid, bookData: this.bookEntity.original });
  }

  @highTrack('bookEntity')
  async onPressCorrect(): Promise<void> {
    // Read before waiting for the sign-in, so a book refreshed in the meantime can't change what
    // the page is opened with.
    const { uid: bookId, title, totalPages } = this.bookEntity;
    if (await requireSignIn(this)) this.openPage('BookCorrect', { title, bookId, totalPages });
  }

  @highTrack('bookEntity')
  onPressPlayVideo(): void {
    const { videoUrl: uri } = this.bookEntity;
    // A book without a video ignores the press.
    if (uri) UIKit.showVideoPlayer(this, { uri });
  }

  @highTrack('bookEntity')
  async onPressStartStudy(): Promise<void> {
    if (await requireSignIn(this))
      this.openPage('EditWordList', { bookId: this.bookEntity.uid, bookName: '绘本重点词汇' });
  }

  @highTrack('bookEntity')
  onPressViewAllWords(): Promise<void> {
    // Goes through the other handler, so the sign-in check there applies here as well.
    return this.onPressStartStudy();
  }

  @highTrack('bookEntity', 0)
  onPressBook(book: BookRecord & { traceId?: string }): void {
    // traceId is left out altogether when the book has none, instead of being passed as undefined.
    void openBook(this, book, book.traceId ? { traceId: book.traceId } : {});
  }

  @highTrack('bookEntity')
  onPressPurchase(): void {
    const { tag, link: linkUrl } = this.bookEntity.purchaseLink;
    // The tag of the link serves as the jump code. The footer hides its button by the same test,
    // so both should change together.
    if (tag) void DJumpManager.doJump({ code: tag, params: { linkUrl } }, this);
  }

  // ---- Wishes and sound ----

  @highTrack('bookEntity')
  async onPressWish(): Promise<void> {
    // The state shown on the button decides: a favourite is removed, any other book is added.
    if (this.bookEntity.isFavorite) await this.deleteBooks([this.mUid]);
    else await this.addBookToWishList();
  }

  @highTrack('bookEntity')
  async deleteBooks(books: Id[]): Promise<void> {
    await changeWishes(this, books, false);
  }

  @highTrack('bookEntity')
  async addBookToWishList(): Promise<void> {
    await changeWishes(this, [this.mUid], true);
  }

  @highTrack('bookEntity')
  async onPressCollect(): Promise<void> {
    if (!(await requireSignIn(this))) return;
    // Comes after the sign-in check, so nobody is told about missing audio before having signed
    // in.
    const trackIds = tracksToUse(this.bookEntity.languages);
    if (trackIds.length === 0) DApplication.showToast('音频不可收藏');
    else this.inItsName(() => VLKNativePlugin.collectTracksToAlbum(trackIds));
  }

  @highTrack('bookEntity')
  onPressPushToDevice(): void {
    // The footer offers this button as soon as the book has any language, playable or not, so an
    // empty list can turn up here.
    const languages = playable(this.bookEntity.languages);
    if (languages.length === 0) {
      DApplication.showToast('这本绘本还没有可播放的音频');
      return;
    }
    // -1 if the book's own language isn't among the playable ones; Math.max below turns that into
    // 0, the first in the list.
    const current = languages.findIndex(({ lang }) => lang === this.bookEntity.lang);
    // Runs once a language is chosen. A locked one leads to the unlock offer and nothing is
    // pushed; for the others the track is loaded first, and without a track the push is dropped.
    const push = async (language: BookLanguage): Promise<void> => {
      if (language.enablePurchase) {
        this.offerUnlock(language);
        return;
      }
      const track = await this.loadTrack(language);
      if (track) await BookUtils.pushBookToDevice({ tracks: [track] }, this);
    };
    UIKit.showAudioLanguage(this, languages, Math.max(0, current), (chosen) => void push(chosen), '立即播放');
  }

  private async loadTrack({ trackId }: BookLanguage): Promise<object | undefined> {
    // Having no track id and getting no data both end as undefined, so callers need a single
    // check.
    if (!trackId) return undefined;
    return (await callOnce(this, () => ApiUtils.getTrackDetailNew(trackId)))?.data ?? undefined;
  }

  @highTrack('bookEntity')
  async onPressAudition(language: BookLanguage): Promise<void> {
    if (language.enablePurchase) {
      this.offerUnlock(language);
      return;
    }
    const track = await this.loadTrack(language);
    // The user may have left while the track was loading; the player shouldn't open over another
    // page then.
    if (!track || !this.controllerIsActive) return;
    const source = { sourcePageCode: this.pageName, sourceButtonCode: 'openPlay' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks: [track], isOpen: true, ...source });
  }

  private offerUnlock(language: BookLanguage): void {
    // The callback loads the book anew, which is how a changed enablePurchase gets to the language
    // rows.
    void offerUnlock(this, language, () => {
      this.detail.refresh();
      this.loadComments();
    });
  }
}
