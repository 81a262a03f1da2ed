import { AppState } from 'react-native';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { type Task, TaskEntity } from '@/domain/coins/records/TaskEntity';
import { BaseController, DApplication, DJumpManager, type Failure, JumpConsts, LoadedValue } from '@/framework';
import { GuideManager, isAndroidHost, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { tellPages } from '@/framework/loading/pageNews';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { DateValue } from '@/framework/utils/dates';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { CoinApi } from '../../../api/CoinApi';
import { openCommodity } from '../../../flows/openCommodity';
import { openTask } from '../../../flows/openTask';
import { MyTasks, type SignInDay, TaskSection } from '../../../records/MyTasks';
import { CoinHomeView } from './CoinHomeView';
import { guideThroughCoins } from './guideThroughCoins';

const { cellTrack, clickTrack } = TrackDecorators;

interface CoinHomeParams {
  /** Signs in as soon as the page knows that it isn't done yet. */
  isAlert?: boolean;
}

const COIN_GUIDE = 106;
/** As many tasks as the guide has room for. */
const TASKS_IN_GUIDE = 2;
const MALL_PREVIEW = { offset: 0, limit: 3 };
/** The server takes a moment to count the coins. */
const COINS_COUNTED_AFTER_MS = 2000;

const SHARE_TASK = {
  uid: 1,
  name: '分享',
  info: '把优质内容分享给好友',
  points: 3,
  publicizeId: 0,
  publicizeDuration: 0,
  eventCode: 'CommonFriendRecommend',
  codeId: -1,
  status: TaskEntity.TASK_STASTUS_NORMAL,
  finishedCnt: 0,
  repeatCnt: 1,
  jump: { code: 'CommonFriendRecommend', params: { codeId: -1, uid: 1 } },
} satisfies Task;

/** The way into everything about coins: the balance, the daily sign-in, tasks, the mall and recharging. */
export class CoinHomeController extends BaseController<CoinHomeParams, CoinHomeView> {
  private mIsAutoSign = false;
  /** Of the server: which day it is there, the phone doesn't know. */
  private signInDays: readonly SignInDay[] = [];
  /** The server may count the sign-in of this day later. */
  private signedDay: DateValue | undefined;
  /** Whether today's was done before this visit: then the panel begins folded. */
  private hasSignLaunch: boolean | undefined;
  /** What the parent has chosen with the panel's own control. */
  private isFolded: boolean | undefined;
  private mIsNotificationEnable = true;
  private mallPreview: Promise<void> = Promise.resolve();
  private isGuideOffered = false;
  private readonly tasks = new LoadedValue<MyTasks>(this, {
    load: async () => this.cutForGuide(await CoinApi.getMyTask(await DApplication.getUserId())),
    show: (tasks) => {
      this.viewPage?.refreshMyTask(tasks);
      if (tasks.value && tasks.status === 'ready') this.takeTasks(tasks.value);
    },
  });
  private readonly noteChange = reloadOnReturn(this, () => this.loadAll());

  override async controllerMount({ isAlert = false }: CoinHomeParams): Promise<void> {
    this.mIsAutoSign = isAlert;
    const page = await this.initPageView(CoinHomeView);
    page
      .on('onTaskCellPress', (task, type) => this.handleOnTaskCellPress(task, type))
      .on('onCommodityPress', (service) => this.handleOnCommodityPress(service))
      .on('onMallPress', () => this.open('MallHome'))
      .on('onSignPress', () => void this.signIn())
      .on('onSignItemPress', () => void this.signIn())
      .on('onPressFold', (isFolding) => this.fold(isFolding))
      .on('onRechargePress', () => this.open('RechargeHome'))
      .on('onCoinRecordPress', () => this.openPage('CoinRecord'))
      .on('onCoinRulePress', () => this.openRules())
      .on('onHeaderMorePress', (missionSection) => {
        this.openPage('MissionScoreAllTask', { missionSection });
      })
      .on('onNotificationPress', () => VLKNativePlugin.doOpenNotification())
      .on('onReloadPress', () => this.loadAll());
    for (const event of [
      'updateMissionScorePoints',
      'updateMissionFinishTask',
      VLKNotification.HANDLE_MISSION_SCORE_TASK_COMPLETE_RESULT,
    ]) {
      this.addEventListener(event, () => this.loadAll());
    }
    this.endWithScreen(
      AppState.addEventListener('change', (state) => {
        if (state === 'active') void this.checkNotifications();
      }),
    );
    await this.checkNotifications();
    this.loadAll();
  }

  // ---- Loading ----

  private loadAll(): void {
    this.tasks.refresh();
    this.mallPreview = this.loadMall();
  }

  /** The page goes without the mall when it is closed. That its goods can't be had is said. */
  private async loadMall(): Promise<void> {
    let isOpen = false;
    try {
      const { data } = await CoinApi.getAppFeature();
      isOpen = Boolean(data?.storeAtPoint);
      const { services } = isOpen ? await CoinApi.getMallOptions(MALL_PREVIEW) : {};
      if (this.controllerIsActive) this.viewPage?.refreshCommodities(services ?? []);
    } catch (failure) {
      Logger.info('The coin mall could not be read.', failure);
      if (isOpen && this.controllerIsActive) this.showErrorToast(failure as Failure);
    }
  }

  private async checkNotifications(): Promise<void> {
    this.mIsNotificationEnable = await VLKNativePlugin.isNotificationEnable();
    this.viewPage?.refreshNotificationButton(!this.mIsNotificationEnable);
  }

  /** On Android the guide needs the second section in sight. */
  private async cutForGuide(answer: object): Promise<MyTasks> {
    const tasks = MyTasks.entityWithObject(answer);
    const [first] = tasks.currentTasks;
    if (!isAndroidHost() || !first || first.tasks.length <= TASKS_IN_GUIDE) return tasks;
    const uid = await new Promise<unknown>((resolve) =>
      GuideManager.executeNoviceGuide(
        DJumpManager.ROUTE_MINE_MISSION_HOME_CODE,
        {},
        ({ guide }) => resolve(guide.uid),
        () => resolve(undefined),
      ),
    );
    if (Number(uid) === COIN_GUIDE) first.tasks = first.tasks.slice(0, TASKS_IN_GUIDE);
    return tasks;
  }

  private takeTasks({ signInTask, currentTasks }: MyTasks): void {
    this.signInDays = signInTask.tasks;
    this.hasSignLaunch ??= this.hasSignToday;
    if (this.hasSignToday) VLKNativePlugin.signInfoUpdate();
    this.showPanel();
    const isAutoSign = this.mIsAutoSign;
    this.mIsAutoSign = false;
    if (isAutoSign) void this.signIn();
    if (currentTasks.length > 0) void this.offerGuide();
  }

  // ---- The daily sign-in ----

  /** The day that can be signed in for. Once that is done, none can. */
  private get openDay(): DateValue | undefined {
    return this.signInDays.find(({ status }) => status === 'normal')?.day;
  }

  private get hasSignToday(): boolean {
    const { openDay } = this;
    if (openDay !== undefined) return openDay === this.signedDay;
    return this.signInDays.some(({ status }) => status === 'finished');
  }

  private showPanel(): void {
    const isFolded = this.isFolded ?? this.hasSignLaunch;
    this.viewPage?.reloadSignView(!this.hasSignToday ? 'NORMAL' : isFolded ? 'FOLD' : 'UNFOLD');
  }

  private fold(isFolding: boolean): void {
    this.isFolded = isFolding;
    this.showPanel();
  }

  @clickTrack()
  async signIn(): Promise<void> {
    if (this.hasSignToday) return;
    // The answer may come after midnight.
    const { openDay } = this;
    const userId = await DApplication.getUserId();
    const answer = await callOnce(this, () => CoinApi.postFinishTask(userId, { taskType: 'signIn' }));
    const isDone = answer?.data === 'done';
    if (answer) DApplication.showToast(isDone ? '签到成功' : '签到失败');
    // The user may have signed in on another phone.
    if (answer && !isDone) tellPages('doubt');
    if (isDone) {
      this.signedDay = openDay;
      // The host and the pages that show the balance learn of it, also when this one has closed.
      setTimeout(() => {
        VLKNativePlugin.signInfoUpdate();
        DApplication.emit('updateMissionScorePoints');
      }, COINS_COUNTED_AFTER_MS);
    }
    // Also after a failure: only its answer may have been lost.
    this.tasks.refresh();
  }

  // ---- What leads on ----

  @cellTrack()
  handleOnTaskCellPress(task: Task, type: string): void {
    void openTask(this, task, type);
  }

  @cellTrack()
  handleOnCommodityPress(service: Service): void {
    void openCommodity(this, service, this.noteChange);
  }

  private open(code: 'MallHome' | 'RechargeHome'): void {
    this.openPage(code, { callback: this.noteChange });
  }

  private openRules(): void {
    const params = { url: JumpConsts.COIN_DETAIL_URL };
    this.openPage('MissionScoreRule', params);
  }

  // ---- Guide and invitation ----

  /** Once in a visit, when everything that it points at is there. */
  private async offerGuide(): Promise<void> {
    if (this.isGuideOffered) return;
    this.isGuideOffered = true;
    await this.mallPreview;
    const guide = await this.findGuide(() => void this.invite());
    if (guide && this.viewPage) await guideThroughCoins(this.viewPage, guide, () => this.findGuide());
  }

  /** This page's guide, while the user is in it. */
  private findGuide(onNone?: () => void): Promise<Guide | undefined> {
    return new Promise((resolve) => {
      const take = (guide: Guide): void => resolve(Number(guide.guide.uid) === COIN_GUIDE ? guide : undefined);
      startNoviceGuide(this, DJumpManager.ROUTE_MINE_MISSION_HOME_CODE, take, () => {
        resolve(undefined);
        onNone?.();
      });
    });
  }

  /** The host knows when it was last asked, and when it may be again. */
  private async invite(): Promise<void> {
    const [isShowingGuide, mayAsk] = await Promise.all([
      VLKNativePlugin.isShowingGuide(),
      VLKNativePlugin.isDateExpireOfShowOpenNotificationAlert(),
    ]);
    if (isShowingGuide || !mayAsk || !this.controllerIsActive) return;
    if (this.mIsNotificationEnable) {
      const message = `每日分享可以免费赚取${SHARE_TASK.points}Vel币`;
      if (await confirm(this, message, { title: '每日分享', enterTitle: '去赚Vel币' })) {
        this.handleOnTaskCellPress(SHARE_TASK, TaskSection.DAILY);
      }
    } else {
      const message = '开通消息通知,可以随时提醒签到领Vel币哦';
      if (await confirm(this, message, { title: '开通消息通知', enterTitle: '去开通' })) {
        VLKNativePlugin.doOpenNotification();
      }
    }
  }
}
