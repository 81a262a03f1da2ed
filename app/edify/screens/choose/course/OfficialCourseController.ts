/*
 * Drives the page of an official course, while subclasses supply the reading of the course, the
 * middle tab, the joined check and the join page. A subclass creates the view and calls start,
 * which binds the events and loads the course. Each ready course goes through showCourse: the
 * joined state is worked out every time, whereas tabs and article are set up on the first pass.
 * Results reach the view through reloadData, piece by piece, so the page can show the course
 * before its article or joined state is known.
 */
import type { SaleOption } from '@/domain/albums/SaleBar';
import { areCommentsHidden } from '@/domain/comments/areCommentsHidden';
import { scoreOfStar } from '@/domain/comments/starScore';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { BaseController, DJumpManager, LatestCall, LoadedValue } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { TrackAttributes } from '@/framework/host';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import { NativeKit } from '@/framework/media/NativeKit';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EdifyApi } from '../../../api/EdifyApi';
import type { OfficialCourse } from '../../../records/OfficialCourse';
import { EdifyDetailTabs } from './EdifyDetailTabs';
import type { OfficialCourseView } from './OfficialCourseView';

export interface OfficialCourseParams {
  uid?: Id;
}

/** What the pages of an official course do alike, on newer and on older devices. */
export abstract class OfficialCourseController<Params extends OfficialCourseParams> extends BaseController<
  Params,
  OfficialCourseView
> {
  /**
   * Has its final value before the first load, because showCourse builds the tabs a single time
   * and reads it then.
   */
  private hidesComments = false;
  private readonly joinedCall = new LatestCall(this);
  /**
   * These tabs carry no rows: load answers an empty list and hasList is false. The view draws
   * their contents from course and html instead.
   */
  protected readonly tabs = new PagedTabs<CodedTab, never>(this, {
    load: async () => ({ rows: [] }),
    show: (shown) => this.viewPage?.reloadData({ shown }),
    hasList: () => false,
    attributesOf: ({ code }) => ({ title: code }),
  });
  /**
   * The view hears of each status, but showCourse waits for 'ready', so a kept course shown during
   * a reload does not start the joined check again.
   */
  protected readonly course = new LoadedValue<OfficialCourse>(this, {
    load: () => this.readCourse(),
    show: ({ value: course, status }) => {
      this.viewPage?.reloadData({ course, status });
      if (course && status === 'ready') this.showCourse(course);
    },
  });

  protected abstract readCourse(): Promise<OfficialCourse>;
  /** The tabs between the article and the comments. */
  protected abstract readonly ownTab: CodedTab;
  /** A course without an article may go without its tab. */
  protected abstract readonly alwaysHasArticle: boolean;
  /**
   * Called by onPressJoin once course.value is set, so implementations may rely on it.
   */
  protected abstract openJoinPage(): void;
  /**
   * undefined means that it cannot be told, which is different from false: showJoined then leaves
   * the view as it is.
   */
  protected abstract findJoined(course: OfficialCourse): Promise<boolean | undefined>;

  /**
   * Needs the page from initPageView. The order counts: mUid is set before readCourse can use it,
   * and hidesComments is awaited before the load that may build the tabs.
   */
  protected async start(page: OfficialCourseView): Promise<void> {
    this.mUid = this.getParams().uid ?? 0;
    this.hidesComments = await areCommentsHidden();
    page
      .on('onReloadPress', this.course.reload)
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onChangeTab', (from, to) => {
        this.tabs.change(from, to);
        this.onTabShown();
      })
      .on('onPressJoin', () => void this.onPressJoin())
      .on('onPressPurchase', (option) => this.onPressPurchase(option))
      .on('onPressStar', (star) => {
        const params = { score: scoreOfStar(star), uid: this.mUid, type: CommentType.edifyplan };
        this.openPage('MakeComment', params);
      })
      .on('onWebPress', (message) => void WebViewManager.act(message, this));
    // A refreshed course passes through show again, which also works out anew whether it is
    // joined.
    refreshAfterChange(this, this.course.refresh);
    this.course.load();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /**
   * The decorators below name this getter by the string 'mTrackData', so both must be renamed
   * together. Before the course is loaded the fields are undefined and essayId is 0.
   */
  get mTrackData(): TrackAttributes {
    const { uid: packageId, name: packageName, picture: cover, essayId } = this.course.value ?? {};
    return { packageId, packageName, cover, essayId: essayId || 0 };
  }

  /**
   * Runs after each tab change; subclasses may override it.
   */
  protected onTabShown(): void {}

  private showCourse(course: OfficialCourse): void {
    void this.showJoined(course);
    // Tabs that are already open stay, so a refresh neither moves the user to another tab nor
    // loads the article again.
    if (this.tabs.current) return;
    const hasArticle = Boolean(Number(course.essayId));
    // With an article and visible comments the order is DETAIL, own tab, COMMENT. With neither,
    // and alwaysHasArticle false, the own tab is the only one.
    this.tabs.open([
      ...(hasArticle || this.alwaysHasArticle ? [EdifyDetailTabs.DETAIL] : []),
      this.ownTab,
      ...(this.hidesComments ? [] : [EdifyDetailTabs.COMMENT]),
    ]);
    this.tabs.report();
    if (hasArticle) void this.loadArticle(course.essayId);
    else this.viewPage?.reloadData({ html: '' });
  }

  private async showJoined(course: OfficialCourse): Promise<void> {
    // Wrapped in an object so that it can go to reloadData as it is.
    const answer = await this.joinedCall.run(async () => ({ isJoined: await this.findJoined(course) }));
    // Where nobody can tell, what was known stays.
    if (answer?.isJoined !== undefined) this.viewPage?.reloadData(answer);
  }

  private async loadArticle(essayId: Id): Promise<void> {
    const answer = await this.callWithWait(() => EdifyApi.getPublicHtml(essayId));
    // A call without an answer ends as '' too, the same value as for a course without an article.
    this.viewPage?.reloadData({ html: answer?.content ?? '' });
  }

  @TrackDecorators.clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.highTrack('mTrackData')
  onPressPurchase({ jump }: SaleOption): void {
    // The page that opens may have sold the course.
    this.once('return', this.course.refresh);
    if (jump) void DJumpManager.doJump(jump, this);
  }

  @TrackDecorators.highTrack('mTrackData')
  async onPressJoin(): Promise<void> {
    // A true answer from jumpToBabyAndDevice keeps the join page closed.
    if (this.course.value && !(await NativeKit.jumpToBabyAndDevice())) this.openJoinPage();
  }
}
