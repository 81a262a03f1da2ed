/*
 * Runs the writing of a comment: it loads what may be attached, answers the page's events, checks
 * the input, posts it and closes the page. The score, the uploads and canBack live here, while the
 * typed text lives in the view's state and comes back with the send event. The loaded pre-info
 * decides whether files can be added and which sources the picker offers. Sending goes through
 * callOnce together with a search among the newest comments, and leaving is decided by canBack,
 * the files and any call still waiting.
 */
import { type CommentMedia, ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { announceComment } from '@/domain/comments/commentSent';
import { ResourceUploads } from '@/domain/comments/ResourceUploads';
import type { UploadResourceItem } from '@/domain/comments/UploadResourceItem';
import { CAMERA, PHOTOS, VIDEO } from '@/domain/comments/uploadSources';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { BaseController, DApplication, DJumpManager, LatestCall, reasonOf } from '@/framework';
import { CommentType, FileType } from '@/framework/enums';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { CommentApi, type CommentBody, type CommentPreInfo } from '../../api/CommentApi';
import { MakeCommentView } from './MakeCommentView';

interface MakeCommentParams {
  type: CommentType;
  /** What is commented; when a book is recommended, the book. */
  uid: Id;
  score?: number;
  isRecommend?: boolean;
  /** The book list that the book is recommended to. */
  bookListId?: Id;
}

/**
 * Both bounds are allowed: 10 and 600 pass, 9 and 601 are refused. They are compared with the
 * string's length, so an emoji can count as two or more.
 */
const SHORTEST_TEXT = 10;
const LONGEST_TEXT = 600;

const mediaType = ({ type }: UploadResourceItem): CommentMedia['type'] => (type === FileType.video ? 'video' : 'image');

/** Rates something with a text, pictures and a video, or recommends a book to a book list. */
export class MakeCommentController extends BaseController<MakeCommentParams, MakeCommentView> {
  mScore = 0;
  /**
   * False once there is text or another book was chosen. Files are not reflected here; goBack
   * counts them itself.
   */
  canBack = true;
  /**
   * Undefined until the pre-info has arrived, and again after a change of book. Meanwhile the
   * picker doesn't open, and coming online starts another load.
   */
  uploadInfo: CommentPreInfo | undefined;

  private readonly preInfoCall = new LatestCall(this);
  private readonly uploads = new ResourceUploads(this, () => this.showFiles());

  /**
   * The id and the score are set before the first await, because the view's arguments and the
   * pre-info request read them. A fraction is cut off, so 4.5 starts as 4; a missing score starts
   * as 0, which findProblem refuses until the user chooses one.
   */
  override async controllerMount({ uid, score = 0, isRecommend = false }: MakeCommentParams): Promise<void> {
    this.mUid = uid;
    this.mScore = Math.trunc(score);
    const page = await this.initPageView(MakeCommentView, {
      max_length: LONGEST_TEXT,
      score: this.mScore,
      isShowRecommendBook: isRecommend,
    });
    // Connected before the pre-info is awaited, so the user can type, rate and even send while it
    // loads.
    page
      .on('onChangeText', (text) => this.changeText(text))
      .on('toMakeComment', (text) => void this.send(text))
      .on('onChangeScore', (newScore) => this.changeScore(newScore))
      .on('onPressOpenPicker', () => this.openPicker())
      .on('onPressDelete', (item) => this.uploads.remove(item))
      .on('onPressReUpload', (item) => this.uploads.uploadAgain(item))
      .on('onPressFile', (item) => this.showFile(item))
      .on('onReloadPress', () => void this.loadPreInfo())
      .on('onPressAdjustBook', () => void this.chooseOtherBook())
      .on('onPressBook', (book) => void this.openBook(book));
    // Repeats the load only if nothing has arrived so far; a page that has its pre-info is left
    // alone.
    this.on('online', () => {
      if (!this.uploadInfo) void this.loadPreInfo();
    });
    await this.loadPreInfo();
  }

  override viewDidAppear(): void {
    this.viewPage?.scrollToTop();
  }

  /**
   * Asks with mUid and not with the uid of the parameters, since startWithBook may have changed
   * it.
   */
  private async loadPreInfo(): Promise<void> {
    const { type, isRecommend, bookListId } = this.getParams();
    this.viewPage?.viewIsShowLoading(true);
    try {
      const answer = await this.preInfoCall.run(() =>
        CommentApi.getCommentPreInfo(type, this.mUid, isRecommend, bookListId),
      );
      // Leaves the loading state untouched, so a call without an answer can't end the loading of
      // another one that is still running.
      if (!answer) return;
      this.takePreInfo(answer.data);
      this.viewPage?.viewIsShowLoading(false);
    } catch (failure) {
      // Only the top of the page turns into a reload button. Text, score and files stay as they
      // are.
      Logger.info('What a comment may have is not known.', failure);
      this.refusal = reasonOf(failure);
      this.viewPage?.viewIsShowLoading(false, true);
    }
  }

  private takePreInfo(preInfo: CommentPreInfo): void {
    const { resource, tips = '', recommendContent } = preInfo;
    // Must come before showFiles, which works out the add button and its title from it.
    this.uploadInfo = preInfo;
    this.viewPage?.prepareUploadInfo(resource, tips);
    if (this.getParams().isRecommend && recommendContent) this.viewPage?.reloadRecommendBook(recommendContent);
    this.showFiles();
  }

  // ---- Text and score ----

  private changeText(text: string): void {
    // Deleting the whole text makes leaving free again, as long as there are no files.
    this.canBack = text === '';
    // The input shows the view's state, so the text has to go back there or the typing would not
    // appear.
    this.viewPage?.updateContent(text);
  }

  private changeScore(score: number): void {
    this.mScore = score;
    this.viewPage?.reloadScore(score);
  }

  // ---- Pictures and video ----

  get canUpload(): boolean {
    // Where pictures are allowed, all files count towards the limit: with limitNum 9, eight files
    // leave the button and nine remove it. Where only video is allowed, one file is the most,
    // whatever the limit. A missing limit counts as 0 and so hides the button for pictures.
    const { allowImage, allowVideo, limitNum = 0 } = this.uploadInfo ?? {};
    const { length } = this.uploads.items;
    return allowImage ? length < limitNum : Boolean(allowVideo) && length === 0;
  }

  getAddBtnTitle(): string {
    const { allowImage, allowVideo } = this.uploadInfo ?? {};
    if (allowImage && allowVideo) return this.uploads.hasVideo ? '添加图片' : '添加图片/视频';
    if (allowImage) return '添加图片';
    return allowVideo ? '添加视频' : '';
  }

  getSheetButtons() {
    const { allowImage, allowVideo } = this.uploadInfo ?? {};
    // A second video is never offered: once there is one, only the picture sources remain, if
    // pictures are allowed.
    return [...(allowImage ? [CAMERA, PHOTOS] : []), ...(allowVideo && !this.uploads.hasVideo ? [VIDEO] : [])];
  }

  private showFiles(): void {
    if (this.controllerIsActive) {
      // The view gets a copy, so later changes to the upload list don't alter the array in its
      // state.
      this.viewPage?.reloadResource([...this.uploads.items], this.canUpload, this.getAddBtnTitle());
    }
  }

  private openPicker(): void {
    if (!this.uploadInfo) return;
    const { limitNum = 0 } = this.uploadInfo;
    UIKit.showActionSheet(this, this.getSheetButtons(), (source) =>
      this.uploads.pick(source, limitNum, `上传文件不能超过${limitNum}个，请重新选择`),
    );
  }

  private showFile(item: UploadResourceItem): void {
    const isIPhone = !isAndroidHost();
    if (!isIPhone && item.type === FileType.video) {
      UIKit.showVideoPlayer(this, { uri: item.sourceURL });
      return;
    }
    const items = this.uploads.items.filter(({ isComing }) => !isComing);
    const media = items.map((file) => ({
      type: mediaType(file),
      url: isIPhone && file.type === FileType.image ? file.path : file.sourceURL,
    }));
    // The position is looked up in the filtered list. An item that was filtered out gives -1,
    // which is raised to 0 so that the viewer starts with the first file.
    VLKNativePlugin.showImageOrVideo(media, Math.max(0, items.indexOf(item)));
  }

  // ---- Sending ----

  private findProblem(text: string): string | undefined {
    // The first problem found is the one reported: an unrated, empty comment is told about the
    // score, not the text.
    if (this.mScore === 0) return '评分不能为空';
    if (text === '') return '内容不能为空';
    if (text.length < SHORTEST_TEXT) return `内容不能少于${SHORTEST_TEXT}个字符`;
    if (text.length > LONGEST_TEXT) return `内容不能超过${LONGEST_TEXT}个字符`;
    return this.uploads.areDone ? undefined : '有资源没有上传完成!请删除或者重新上传';
  }

  private async send(text: string): Promise<void> {
    const problem = this.findProblem(text);
    if (problem) {
      UIKit.showConfirmDialog(this, '提示', problem);
      return;
    }
    const { type, isRecommend, bookListId } = this.getParams();
    // Without this, a recommendation that lacks its list would fall through to postComment below
    // and be posted as an ordinary comment.
    if (isRecommend && !bookListId) return;

    const file = this.uploads.items.map((item) => ({ type: mediaType(item), key: item.key ?? '' }));
    // Built once, so that the search for an arrived comment compares the very score and text that
    // were posted, even if the user has typed on.
    const body: CommentBody = { score: this.mScore, content: text, file };
    const send = () =>
      isRecommend && bookListId
        ? CommentApi.postBookSeriesDoThumb(bookListId, this.mUid, body)
        : CommentApi.postComment(type, this.mUid, body);
    // For a recommendation mUid is the book, so its comments are searched under the book type.
    const find = () => this.findSent(isRecommend ? CommentType.book : type, body);
    // Without a result the page stays open with everything that was written.
    if (await callOnce<object>(this, send, { find })) this.complete(type, isRecommend);
  }

  /** What has arrived stands among the newest comments. It waits for its review, unless it was published at once. */
  private async findSent(type: CommentType, { content, score }: CommentBody): Promise<object | undefined> {
    // Only the ten newest are searched, and both text and score must match: the same text with 4
    // instead of 5 is another comment.
    const { data } = await ApiUtils.getCommentList(type, this.mUid, { offset: 0, limit: 10, order: 'created' });
    const newest = ContentCommentEntity.entitysWithArray(data?.datas);
    const { name } = (await DApplication.getUserInfo()) ?? {};
    // A comment that can't be replied to counts as the user's own, whatever its name; otherwise
    // the names must be equal.
    const isOwn = ({ canReply, userName }: ContentCommentEntity): boolean => !canReply || userName === name;
    return newest.find((sent) => isOwn(sent) && sent.content === content && sent.score === score);
  }

  private complete(type: CommentType, isRecommend = false): void {
    this.canBack = true;
    announceComment({ type, uid: this.mUid });
    DApplication.showToast(isRecommend ? '推荐成功!' : '发表成功!');
    // The announcement and the toast don't depend on the page being active; only the navigation
    // does.
    if (!this.controllerIsActive) return;
    if (isRecommend) void this.popToViewController('BookSeriesReal');
    else this.dissmissViewController();
  }

  // ---- Leaving ----

  override canLeave(): boolean | Promise<boolean> {
    return this.goBack();
  }

  @TrackDecorators.highTrack()
  goBack(): boolean | Promise<boolean> {
    // Nothing would be lost, so no question is asked. This comes before the check for a waiting
    // call, which matters only when there is text or a file.
    if (this.canBack && this.uploads.items.length === 0) return true;
    // What is on its way can't be given up any more.
    if (DApplication.isWaiting(this)) return false;
    return confirm(this, '确定要放弃编辑吗?', { title: '提示' }).then(Boolean);
  }

  // ---- The recommended book ----

  private chooseOtherBook(): Promise<void> {
    const resetPage = (book?: BookRecord): void => {
      // Compared as strings, so 12 and '12' are the same book. Choosing the same book again keeps
      // the text and the files.
      if (book?.uid && String(book.uid) !== String(this.mUid)) this.startWithBook(book);
    };
    const params = { uid: this.getParams().bookListId, isAdjust: true, resetPage };
    return DJumpManager.doJump({ code: 'BookRecommend', params }, this);
  }

  /**
   * Text, files and pre-info belonged to the former book and are dropped; the score is kept. The
   * new mUid has to be set before loadPreInfo, which sends it.
   */
  private startWithBook(book: BookRecord): void {
    this.mUid = book.uid ?? '';
    this.uploadInfo = undefined;
    this.uploads.clear();
    this.viewPage?.updateContent('');
    // The server knows more about the book, but what is sent from now on is about this one.
    this.viewPage?.prepareUploadInfo(undefined, '');
    this.viewPage?.reloadRecommendBook(book);
    // Set although the text is now empty, so leaving after a change of book asks first.
    this.canBack = false;
    void this.loadPreInfo();
  }

  private async openBook({ uid }: BookRecord): Promise<void> {
    if (uid) await DJumpManager.doJump({ code: DJumpManager.ROUTE_BOOK_DETAIL, params: { uid } }, this);
  }
}
