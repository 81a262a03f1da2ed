/*
 * Runs the page of a group: it reads the detail, starts the other reads from it and passes the
 * page's events to handlers and delegates. Mounting fixes the tabs, creates the view, wires the
 * events and only then loads the record. Each loaded detail goes through `showDetail` to
 * `handleDetail`, which reads the first tab for a joined group, or the article and comments for
 * any other. Loaders push their results into the view with `reloadData`. `shown`, `readTabs` and
 * `isQuestionDue` decide what a repeated read sets off, while the delegates get at the current
 * detail through the controller itself.
 */
import { areCommentsHidden } from '@/domain/comments/areCommentsHidden';
import { ApiUtils, type LineAd } from '@/domain/shared/ApiUtils';
import { BaseController, DJumpManager, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { PagedList } from '@/widgets/lists/PagedList';
import type { PageMessage } from '@/widgets/media/IntroPage';
import { GroupApi } from '../../api/GroupApi';
import { groupCalls } from '../../api/groupCalls';
import { claimAward } from '../../flows/claimAward';
import { describeAward } from '../../flows/describeAward';
import { playTrial } from '../../flows/playTrial';
import { type GroupTool, MODULE_GROUP, type PunchType } from '../../GroupConsts';
import type { AwardEntity } from '../../records/AwardEntity';
import type { GroupDetailEntity, JoinAction } from '../../records/GroupDetailEntity';
import type { GroupParams } from '../../records/GroupParams';
import { IdeaEntity } from '../../records/IdeaEntity';
import type { TaskActivityEntity } from '../../records/TaskActivityEntity';
import type { TaskEntity, TaskWork } from '../../records/TaskEntity';
import { TopicListEntity } from '../../records/TopicListEntity';
import { FIRST_TAB } from './GroupDetailCommonJoin';
import { GroupDetailDelegate } from './GroupDetailDelegate';
import { GroupDetailJoinDelegate } from './GroupDetailJoinDelegate';
import { GroupDetailNoJoinDelegate } from './GroupDetailNoJoinDelegate';
import type { GroupTab, GroupTask } from './GroupDetailPage';
import { GroupDetailView } from './GroupDetailView';

const { clickTrack, highTrack } = TrackDecorators;

/**
 * The comments come in one request with no paging, so at most the first 1000 are asked for.
 */
const ALL_COMMENTS = { offset: 0, limit: 1000 };

export interface GroupDetailParams {
  /** The course or activity. */
  uid?: Id;
}

/** What other pages tell when they have changed a group. */
export interface GroupChange {
  /** The daily course to show from now on. */
  courseId?: Id;
}

/**
 * What a subclass reads for the task tab. The rows go to the list, the count straight into the
 * page's state.
 */
interface OpenTasks {
  rows: GroupTask[];
  /** How many more there will be. */
  lockedCount: number;
}

/**
 * The page of a group, with what its three kinds have in common. A group that the child hasn't joined is read as a
 * whole. Of a joined one each tab is read when it is first shown.
 */
export abstract class GroupDetailController<
  Detail extends GroupDetailEntity = GroupDetailEntity,
  Params extends GroupDetailParams = GroupDetailParams,
> extends BaseController<Params, GroupDetailView> {
  /**
   * Selects the entry in `groupCalls` and goes along with the comment and topic requests.
   */
  protected abstract readonly type: PunchType;
  protected abstract readonly tools: readonly GroupTool[];
  /**
   * The delegates receive `this` before the fields below are set. Their constructors may only keep
   * it; reading `detail` there would fail, as `record` doesn't exist yet.
   */
  protected readonly common = new GroupDetailDelegate(this);
  protected readonly noJoin = new GroupDetailNoJoinDelegate(this);
  protected readonly joined = new GroupDetailJoinDelegate(this);

  /**
   * Empty until mounting has found out whether comments are hidden. A tab's index here is the
   * index that `onChangeTab` reports.
   */
  private tabs: readonly GroupTab[] = [];
  /** The tabs that were read since the group was. */
  private readonly readTabs = new Set<string>();
  /**
   * The detail that was last handled, compared by reference, so that showing the same object twice
   * doesn't start the dependent reads again.
   */
  private shown: Detail | undefined;
  /** What the page reads again by itself is no reason to ask the parent again. */
  private isQuestionDue = true;

  private readonly record = new LoadedValue<Detail>(this, {
    load: () => this.readDetail(this.mUid),
    show: (detail) => this.showDetail(detail),
  });
  private readonly ads = new LoadedValue<LineAd[]>(this, {
    load: async () => {
      // The ad's number is part of the detail, so this can only run after the record. Without a
      // number nothing is requested and the empty list gives the page an undefined ad.
      const { lineAdNo } = this.detail ?? {};
      return lineAdNo ? ((await ApiUtils.getLineAd(lineAdNo)).data ?? []) : [];
    },
    show: ({ value }) => this.viewPage?.reloadData({ ad: value?.[0] }),
  });
  private readonly intro = new LoadedValue<string>(this, {
    load: async () => {
      // A group without an article counts as loaded with an empty text, not as failed, and costs
      // no request.
      const { articleId } = this.detail ?? {};
      return articleId ? ((await GroupApi.getEssayHtml(articleId, { traceId: this.traceId })).content ?? '') : '';
    },
    show: (intro) => this.viewPage?.reloadData({ intro }),
  });
  private readonly comments = new LoadedValue<IdeaEntity[]>(this, {
    load: async () => {
      const { data } = await GroupApi.getGroupComment(this.type, this.group.mUid, ALL_COMMENTS);
      return IdeaEntity.entitysWithArray(data?.datas);
    },
    show: (comments) => this.viewPage?.reloadData({ comments }),
  });
  private readonly taskList = new PagedList<GroupTask>(this, {
    load: async () => {
      const { rows, lockedCount } = await this.readTasks();
      // A `PagedList` result has no place for the count, so it reaches the page here, ahead of the
      // rows. `isOver` is true because one read brings all the tasks.
      this.viewPage?.reloadData({ lockedCount });
      return { rows, isOver: true };
    },
    show: (tasks) => this.viewPage?.reloadData({ tasks }),
  });
  private readonly topicList = new PagedList<TopicListEntity>(this, {
    load: async () => {
      const { mUid, scheduleId } = this.group;
      const { data } = await GroupApi.getGroupTopicsJoined(this.type, mUid, scheduleId);
      return { rows: TopicListEntity.entitysWithArray(data), isOver: true };
    },
    show: (topics) => this.viewPage?.reloadData({ topics }),
  });

  /** What another page has changed is read when this one is seen again. */
  protected readonly noteChange = reloadOnReturn(this, () => this.readAgain());

  protected abstract readDetail(uid: Id): Promise<Detail>;
  protected abstract readTasks(): Promise<OpenTasks>;

  get detail(): Detail | undefined {
    return this.record.value;
  }

  get tasks(): readonly GroupTask[] {
    return this.taskList.rows;
  }

  get fd(): Id | undefined {
    // No single device by default. The delegates then leave `fd` out of the parameters of the
    // pages they open.
    return undefined;
  }

  get group(): GroupParams {
    // `||` rather than `??`, so a group id of 0 or an empty one also falls back to the id the page
    // was opened with: `groupId` 0 and `mUid` 42 give 42.
    return { groupType: this.type, mUid: this.detail?.groupId || this.mUid };
  }

  protected tabsOf(hidesComments: boolean): readonly GroupTab[] {
    const { DETAIL, LIST, TOPIC } = MODULE_GROUP;
    return hidesComments ? [DETAIL, LIST] : [DETAIL, LIST, TOPIC];
  }

  override async controllerMount({ uid = 0 }: Params): Promise<void> {
    this.mUid = uid;
    // Has to be settled before the view and the record: the tabs are passed to the view as
    // arguments, and `showTab` looks them up once the detail arrives.
    const isNotShowComment = await areCommentsHidden();
    this.tabs = this.tabsOf(isNotShowComment);
    const { type, tools, tabs } = this;
    const page = await this.initPageView(GroupDetailView, { type, tools, tabs, isNotShowComment });
    this.listen(page);
    this.addEventListener<GroupChange | undefined>(AppEventNames.PunchRefreshEvent, (change) =>
      this.hearChange(change),
    );
    this.addEventListener(AppEventNames.AFTER_BIND_REFRESH, this.noteChange);
    this.endWithScreen(listenToHost('NotifyReplaceNfc', this.noteChange));
    this.endWithScreen(listenToHost('handleMusicPlayerNotify', (report) => this.joined.updateTrackStatus(report)));
    // Comes last, since showing the result needs the view and the tabs.
    this.record.load();
  }

  override controllerUnmount(): void {
    VLKNativePlugin.pauseMusic();
  }

  /**
   * A subclass that wants further events, such as `onPressJoinAgain`, must still call this one, or
   * the presses wired here do nothing.
   */
  protected listen(page: GroupDetailView): void {
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onReloadPress', () => this.reload())
      .on('onRightPress', () => this.onRightPress())
      .on('onPressPlayVideo', () => this.onPressPlayVideo())
      .on('onPressAd', (ad) => this.onPressAd(ad))
      .on('onPressAllAward', () => this.onPressAllAward())
      .on('onPressAwardImage', (award) => this.onPressAwardImage(award))
      .on('onWebPress', (message) => this.handleOnWebPress(message))
      .on('onReloadIntro', this.intro.reload)
      .on('onPressFirstAwardNoJoin', () => this.onPressFirstAwardNoJoin())
      .on('onCheckOutLineImage', () => this.onCheckOutLineImage())
      .on('onCheckAllOutLine', () => this.onCheckAllOutLine())
      .on('onPressTryTrack', (task) => this.onPressTryTrack(task))
      .on('onPressAction', (action) => void this.onPressAction(action))
      .on('onChangeTab', (_from, to) => this.changeTab(to))
      .on('onReloadTab', (code) => this.listOf(code)?.reload())
      .on('onPresssFuctionItem', (tool) => this.onPresssFuctionItem(tool))
      .on('onPressAwardTips', () => this.onPressAwardTips())
      .on('onPressGetAward', (award) => void this.onPressGetAward(award))
      .on('onPressTodo', (task) => this.onPressTodo(task))
      .on('onPressImage', (work) => this.onPressTrackImage(work))
      .on('onPressCell', (work, isBook) => this.onPressTrackCell(work, isBook))
      .on('onPressTopicCell', (topic) => this.onPressTopicCell(topic));
  }

  /**
   * The content of the change plays no part here; any refresh event leads to a new read. A
   * subclass can override this to use `courseId`.
   */
  protected hearChange(_change?: GroupChange): void {
    this.noteChange();
  }

  // ---- Loading ----

  /** Starts anew. What is shown of the old state goes at once. */
  reload(): void {
    this.isQuestionDue = true;
    this.record.reload();
  }

  /** Who is in the group stays at the place where they were; who has only now joined sees another page. */
  private readAgain(): void {
    const { detail } = this;
    // Nothing loaded, not joined, or a detail whose group has another id than the page: each means
    // starting anew. With `mUid` 7 and `groupId` 9 the page reloads; with 7 and 7 it is refreshed
    // in place.
    if (!detail?.isJoin || !isSameId(detail.groupId, this.mUid)) {
      this.reload();
      return;
    }
    this.isQuestionDue = true;
    this.record.refresh();
    // Only tabs that were already read are refreshed. The others are read when they are first
    // shown, so asking for them now would be wasted.
    if (this.readTabs.has(MODULE_GROUP.LIST.code)) this.taskList.refresh();
    if (this.readTabs.has(MODULE_GROUP.TOPIC.code)) this.topicList.refresh();
  }

  private showDetail(loaded: Loaded<Detail>): void {
    this.viewPage?.reloadData({ detail: loaded });
    const { value, status, isOutdated = false } = loaded;
    // Without a value the next detail counts as a first one: the tabs are read again, and the ads
    // with `reload` instead of `refresh`.
    if (!value) {
      this.readTabs.clear();
      this.shown = undefined;
    } else if (status === 'ready' && !isOutdated && value !== this.shown) {
      // Reached once for each new, current detail. The first after a clean start reloads what
      // depends on it, a later one refreshes it.
      const read = this.shown ? 'refresh' : 'reload';
      this.shown = value;
      this.handleDetail(value, read);
    }
  }

  /** The group is there, or there again. */
  protected handleDetail(detail: Detail, read: 'reload' | 'refresh'): void {
    const { isJoin } = detail;
    // The flag is cleared right after, so a detail that arrives without `reload`, `readAgain` or a
    // claimed award before it doesn't ask again.
    if (this.isQuestionDue) this.askWhatIsDue(detail);
    this.isQuestionDue = false;
    this.ads[read]();
    // On a refresh the first tab is normally marked as read, so this does nothing then;
    // `readAgain` refreshes the lists itself.
    if (isJoin) this.showTab(FIRST_TAB);
    else {
      // If the child joins later, no tab may count as read, or its list would stay empty.
      this.readTabs.clear();
      this.intro[read]();
      this.comments[read]();
    }
  }

  /**
   * Hook for a subclass that has something to ask the parent; called with the detail before the
   * dependent reads start.
   */
  protected askWhatIsDue(_detail: Detail): void {}

  private listOf(code: string): { reload: () => void } | undefined {
    const { DETAIL, LIST, TOPIC } = MODULE_GROUP;
    // An unknown or empty code gives undefined, which is why the callers use `?.`.
    return { [DETAIL.code]: this.intro, [LIST.code]: this.taskList, [TOPIC.code]: this.topicList }[code];
  }

  /** Whatever has failed in a tab is tried again on the way. */
  private changeTab(index: number): void {
    // A failed tab stays in `readTabs`, so `showTab` alone would never read it again.
    if (this.intro.hasFailed) this.intro.reload();
    this.taskList.checkAgain();
    this.topicList.checkAgain();
    this.showTab(index);
  }

  private showTab(index: number): void {
    // An index beyond the tabs gives an empty code, for which nothing is loaded. With comments
    // hidden there are two tabs, so index 2 ends that way.
    const { code = '' } = this.tabs[index] ?? {};
    if (this.readTabs.has(code)) return;
    // Marked before the read starts, so coming back while it is still running doesn't start a
    // second one.
    this.readTabs.add(code);
    this.listOf(code)?.reload();
  }

  // ---- What the parent does ----

  @clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onRightPress(): void {
    this.common.jumpToHelp();
  }

  @highTrack()
  onPressPlayVideo(): void {
    this.common.playVideo();
  }

  @highTrack(null, 0)
  onPressAd(ad: LineAd): void {
    this.common.onPressAd(ad);
  }

  @highTrack()
  onPressAllAward(): void {
    this.common.jumpToAwardShow();
  }

  @highTrack()
  onPressFirstAwardNoJoin(): void {
    this.common.jumpToAwardShow();
  }

  @highTrack(null, 0)
  onPressAwardImage(award: AwardEntity): void {
    describeAward(this, award);
  }

  @highTrack(null, 0)
  handleOnWebPress(message: PageMessage): void {
    void WebViewManager.act(message, this);
  }

  @highTrack()
  onCheckOutLineImage(): void {
    this.noJoin.checkOutLineImage();
  }

  @highTrack()
  onCheckAllOutLine(): void {
    this.noJoin.checkAllOutline();
  }

  @highTrack(null, 0)
  onPressTryTrack(task: TaskEntity): void {
    void playTrial(this, task);
  }

  @highTrack(null, 0)
  onPressAction(action: JoinAction): void | Promise<void> {
    // Joining goes on in the background here. The return type also allows a promise so that an
    // override can be async.
    this.noJoin.toJoinGroup(action);
  }

  @highTrack(null, 0)
  onPresssFuctionItem(tool: GroupTool): void {
    this.joined.onPresssFuctionItem(tool);
  }

  @highTrack()
  onPressAwardTips(): void {
    this.joined.onPressAwardTips();
  }

  @highTrack(null, 0)
  async onPressGetAward(award: AwardEntity): Promise<void> {
    const { group } = this;
    // Each kind of group has its own claim call; `claimAward` receives it ready to run and needs
    // to supply only the award's id.
    const claim = (awardId: Id) => groupCalls[this.type].claimAward(group, awardId);
    const claimed = await claimAward(this, award, claim);
    if (!claimed) return;
    // Set before the adjustment, because a new detail passes through `showDetail` to
    // `handleDetail`, which then asks what is due after the claim. The group itself isn't read
    // from the server for this.
    this.isQuestionDue = true;
    this.record.adjust((detail) => detail.withAward(claimed));
  }

  @highTrack(null, 0)
  onPressTodo({ jump }: TaskActivityEntity): void {
    // A task without a jump code leads nowhere, and pressing it does nothing.
    if (jump?.code) void DJumpManager.doJump(jump, this);
  }

  @highTrack(null, 0)
  onPressTrackImage(work: TaskWork): void {
    this.joined.playTrackAndStatusListener(work, false);
  }

  /** A book opens its own page, a track the player. */
  @highTrack(null, 0)
  onPressTrackCell(work: TaskWork, isBook: boolean): void {
    if (!isBook) this.joined.playTrackAndStatusListener(work, true);
    else if (work.jump) void DJumpManager.doJump(work.jump, this);
  }

  @highTrack(null, 0)
  onPressTopicCell({ topicId }: TopicListEntity): void {
    // `refresh` is handed over uncalled; the topic page receives it as its callback to have this
    // list read again.
    this.joined.jumpToTopicDetail(topicId, this.topicList.refresh);
  }
}
