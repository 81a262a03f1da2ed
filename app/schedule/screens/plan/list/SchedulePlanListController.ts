/*
 * Runs the page that shows the coming week's plan day by day. Mounting creates the view, binds its
 * events, opens the day tabs and then loads the pause and the settings link on their own, so the
 * days don't wait for either. The pause has two possible sources, and a flag set in loadPause
 * decides which one is read, shown and written. Successful changes are announced with
 * announcePlan, while timetable changes lead through reloadOnReturn to onRefresh, which reloads
 * the tabs and tells the opener.
 */
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { GuardRules, requireGuardedDeviceOnline } from '@/domain/parentRules/GuardRules';
import { currentPause } from '@/domain/parentRules/pickSchedulePause';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { onTimetableChange } from '@/domain/weekPlan/onTimetableChange';
import { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { courseLessonJump, isFinishedCourse, scheduleJump } from '@/domain/weekPlan/scheduleJump';
import { BaseController, DJumpManager, LatestCall, LoadedValue, type RefreshesOpener } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { JumpRecord } from '@/framework/host';
import { ENTRY_GONE } from '@/framework/loading/entries';
import type { Id } from '@/framework/records/Id';
import { deviceTime } from '@/framework/utils/zones';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { type FinishedOperations, ScheduleApi } from '../../../api/ScheduleApi';
import { findSchedule } from '../../../flows/findSchedule';
import { type DayTab, dayTabs } from './dayTabs';
import { showFinishedCourse } from './EdifyFinishedDialog';
import { SchedulePlanListView } from './SchedulePlanListView';

interface PlanParams extends RefreshesOpener {
  /** A schedule to bring into view, and its day. */
  uid?: Id;
  /**
   * Counted like DayTab.day, where 1 is Sunday.
   */
  weekday?: number;
}

const PAUSE = OptionID.SysScheduleSettingPauseDeadline;

/** What the device does in the next seven days. */
export class SchedulePlanListController extends BaseController<PlanParams, SchedulePlanListView> {
  override readonly forOthers = { uid: undefined };
  /**
   * Empty when no schedule was asked for, and emptied once the first rows have been searched.
   */
  private scheduleId = String(this.getParams().uid ?? '');
  /**
   * True if the pause is kept in the device settings, false if it comes from the parents' rules.
   * loadPause sets it before it reloads either source.
   */
  private isSupportCommonSetting = false;
  private readonly portalCall = new LatestCall(this);
  private readonly pause = new LoadedValue<number>(this, {
    load: async () => {
      // With it comes which day it is at the device.
      const { data } = await deviceSettingCalls.postSettingFetch({ data: [PAUSE, OptionID.SysSettingGeneralTimeZone] });
      // A missing entry counts as 0, which is a running plan.
      return Number(data?.find(({ id }) => id === PAUSE)?.value ?? 0);
    },
    show: ({ value }) => value !== undefined && this.showPause(value),
  });
  private readonly tabs = new PagedTabs<DayTab, ScheduleItem>(this, {
    load: async ({ day, code }) => {
      const rows = ScheduleItem.entitysWithArray((await ScheduleApi.getDaySchedule(day, true)).data);
      // Runs before the rows are handed back to the tabs, which is why the scrolling has to wait.
      this.showRequested(code, rows);
      return { rows, isOver: true };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });
  private readonly rules = new GuardRules(this, ({ value }) => {
    // Rules that arrive while the device settings hold the pause must not overwrite its deadline.
    if (value && !this.isSupportCommonSetting) this.showPause(value.schedulePauseDeadlineStamp);
  });

  /**
   * The view is awaited first because the handlers are bound to it and the loaders report into it
   * through viewPage.
   */
  override async controllerMount({ weekday }: PlanParams): Promise<void> {
    const page = await this.initPageView(SchedulePlanListView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressAddBtn', () => void this.onPressAddBtn())
      .on('onChangeTab', this.tabs.change)
      .on('onPressReload', this.tabs.reload)
      .on('onPressItem', (item) => void this.onPressModify(item))
      .on('onPressSetting', (jump) => this.openSettings(jump))
      .on('resumeSchedule', () => void this.resumeSchedule());
    // Without a weekday findIndex gives -1, the same as for a day that isn't among the tabs.
    const days = dayTabs(deviceTime());
    this.tabs.open(
      days,
      days.findIndex(({ day }) => day === weekday),
    );
    this.on('newDay', () => this.startDay());
    onTimetableChange(this, reloadOnReturn(this, this.onRefresh));
    this.loadSurroundings();
  }

  /** Who was looking at today's plan goes on with the new day's. */
  private startDay(): void {
    this.tabs.open(dayTabs(deviceTime()), this.tabs.current?.isToday ? 0 : undefined);
  }

  /** What stands around the days. */
  private loadSurroundings(): void {
    void this.loadPause();
    void this.loadPortal();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /**
   * An arrow field, so it keeps its this when handed to reloadOnReturn.
   */
  readonly onRefresh = (): void => {
    this.tabs.refreshAll();
    this.emitCallbackListener('refreshCallback', {});
  };

  /** The first plan of the day that was asked for brings the schedule into view. */
  private showRequested(code: string, rows: readonly ScheduleItem[]): void {
    // Index 0 already stands at the top and -1 isn't in the list, so neither scrolls. Without a
    // uid the search is for '', which no real uid matches.
    const index = rows.findIndex(({ uid }) => String(uid) === this.scheduleId);
    this.scheduleId = '';
    // The rows have to stand there.
    if (index > 0) this.startTimer(() => this.viewPage?.scrollToIndex(code, index), 200);
  }

  /**
   * A failure is only logged: the days don't depend on this call, and the view leaves the settings
   * link out.
   */
  private async loadPortal(): Promise<void> {
    try {
      const answer = await this.portalCall.run(() => ScheduleApi.getSettingPortal());
      if (answer) this.viewPage?.reloadData({ settingPortal: answer.data });
    } catch (failure) {
      Logger.info('The plan goes without its settings.', failure);
    }
  }

  private openSettings({ code, params }: JumpRecord): void {
    // There the plan can be paused.
    const refreshCallback = (): void => void this.loadPause();
    // params is spread first, so the two added values win over entries of the same name.
    const shown = { ...params, isFromSchedulePlanList: true, refreshCallback };
    void DJumpManager.doJump({ code, params: shown }, this);
  }

  // ---- The pause ----

  private showPause(deadline: number): void {
    this.viewPage?.reloadData({ schedulePauseDeadlineStamp: currentPause(deadline) });
  }

  /**
   * The capability has to be known before anything is loaded, since it picks the source. The other
   * source is not reloaded.
   */
  private async loadPause(): Promise<void> {
    this.isSupportCommonSetting = await DeviceCapability.isSupportCommonSetting();
    (this.isSupportCommonSetting ? this.pause : this.rules).reload();
  }

  /**
   * Nothing is announced if the question is declined or the write doesn't succeed.
   */
  private async resumeSchedule(): Promise<void> {
    if (!(await confirm(this, '是否立即恢复日程'))) return;
    if (await this.endPause()) announcePlan();
  }

  /**
   * Writes a deadline of 0 to the source that holds the pause. A false result keeps resumeSchedule
   * from announcing a change.
   */
  private async endPause(): Promise<boolean> {
    if (this.isSupportCommonSetting) {
      const call = () => deviceSettingCalls.patchSettingItems({ data: [{ id: PAUSE, value: 0 }] });
      return this.pause.write(call, () => 0);
    }
    const write = () => ScheduleApi.postParentGuardConfig({ schedulePauseDeadlineStamp: 0 });
    // This model has no parents' password to ask for.
    if (!(await DeviceUtil.isTypeOfY1())) return this.rules.change(write);
    // If the device doesn't pass the online check, the write is not tried and the result is false.
    return (await requireGuardedDeviceOnline()) && this.rules.write(write);
  }

  // ---- Schedules ----

  private async onPressAddBtn(): Promise<void> {
    this.openPage((await DeviceUtil.isTypeOfH1()) ? 'EdifyType' : 'ScheduleType');
  }

  /**
   * A finished course is considered only if scheduleJump gives no target; an item that is neither
   * gets no reaction.
   */
  private async onPressModify(item: ScheduleItem): Promise<void> {
    const jump = scheduleJump(item, this.tabs.current?.day ?? 0);
    if (jump) void DJumpManager.doJump(jump, this);
    else if (isFinishedCourse(item)) await this.getFinishedOperateProfile(item);
  }

  private async getFinishedOperateProfile(item: ScheduleItem): Promise<void> {
    const courseId = item.content.uid ?? 0;
    const answer = await callOnce(this, async () => {
      // The other parent may have let it begin again: what it has brought since would be lost.
      const isItem = ({ uid, remindType }: ScheduleItem) => uid === item.uid && remindType === item.remindType;
      const now = await findSchedule([this.tabs.current!.day], isItem);
      // The entry has just been looked up afresh by uid and type. If it is gone or no longer
      // finished, the throw comes before the possible operations are asked for.
      if (!now || !isFinishedCourse(now)) throw ENTRY_GONE;
      return ScheduleApi.getEdifyFinishedOPerate(courseId);
    });
    if (answer) this.toShowContineEdify(item, answer.data);
  }

  /**
   * Two ids are in play: restarting and replacing go by the course's content.uid, while ending
   * deletes the schedule by item.uid. Swapping them would address the wrong record.
   */
  private toShowContineEdify(item: ScheduleItem, { denyReplace, replacedTypes }: FinishedOperations): void {
    const courseId = item.content.uid ?? 0;
    showFinishedCourse(this, {
      canReplace: !denyReplace,
      onRestart: () => void this.write(() => ScheduleApi.postEdifyAgainStart(courseId)),
      onReplace: () => this.openPage('EdifyType', { courseId, replacedTypes }),
      onDetail: () => void DJumpManager.doJump(courseLessonJump(item, this.tabs.current?.day ?? 0), this),
      onEnd: () => void this.write(() => ScheduleApi.postDeleteSchedule(item.uid, {})),
    });
  }

  /**
   * Announces only once callOnce has given an answer, so a call without one sets off no reload.
   */
  private async write(call: () => Promise<unknown>): Promise<void> {
    if (await callOnce(this, call)) announcePlan();
  }
}
