/*
 * Shows an older device's week as one tab per weekday and leads on to lessons, settings and
 * adding. Opening a tab asks for that day's arrangements, and this one answer supplies the rows,
 * the pause notice and the first offer of a novice guide. A tap on a lesson opens it, unless it is
 * finished: then the parent is asked whether the course begins again or leaves the week. When the
 * timetable changes, all tabs and the course limit are read anew.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import { DAY_NAMES_FRAME } from '@/domain/weekPlan/WeekPlanPage';
import { BaseController, DApplication, LatestCall } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { ENTRY_GONE } from '@/framework/loading/entries';
import { type Id, isSameId } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { formatWeekday } from '@/framework/utils/weekdays';
import { deviceTime } from '@/framework/utils/zones';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { TargetStep } from '@/widgets/flows/GuideTargets';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EdifyApi } from '../../../api/EdifyApi';
import type { Arrangement } from '../../../api/timetableCalls';
import { explain } from '../../../flows/explain';
import { findCourseLimit } from '../../../flows/findCourseLimit';
import { loadTimetable, removeAlbumFromTable, resumeTable } from '../../../flows/timetable';
import { EdifyPlanListView } from './EdifyPlanListView';

export interface LessonOfDay extends Arrangement {
  /** It can be played now. */
  showLesson: boolean;
}

export type DayOfPlan = CodedTab & { day: number };

/**
 * Compared with the uid of the guide that the host starts; `guide` does nothing for any other
 * number.
 */
const SETTINGS_GUIDE = 130;
const WEEK_GUIDE = 147;
const EBBINGHAUS_GUIDES = [131, 132];

const AT_TOP = { clickPosition: 'image', imagePosition: 'bottom', closePosition: 'bottom' } as const;
const imageInset = { left: 10, right: 10 };
const SETTINGS_STEP: TargetStep = { target: 'settings', imageName: 'guide_setting', imageInset, ...AT_TOP };
/**
 * Shown in this order. The last step marks a fixed frame, the others a named target.
 */
const WEEK_STEPS: TargetStep[] = [
  { target: 'week', imageName: 'guide_weektable', imageInset, ...AT_TOP },
  SETTINGS_STEP,
  { frame: DAY_NAMES_FRAME, imageName: 'guide_tab', ...AT_TOP },
];
/**
 * Has no target of its own, as the row is known only once the lessons are; `guideToLesson` adds
 * it.
 */
const LESSON_STEP: TargetStep = {
  imageName: 'guide_lesson_audio',
  clickPosition: 'image',
  imagePosition: 'bottom',
  closePosition: 'top',
};
const EBBINGHAUS_STEP: TargetStep = {
  imageName: 'guide_select_abhs',
  clickPosition: 'highLight',
  imagePosition: 'top',
  imagePositionIOS: 'top',
};

/**
 * Sunday is day 0 but stands last, so a day and its place differ: Wednesday is day 3 at place 2,
 * Sunday day 0 at place 6.
 */
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];
const DAYS: DayOfPlan[] = MONDAY_FIRST.map((day) => ({ code: String(day), name: formatWeekday(day), day }));

/** The week of an older device, day by day. */
export class EdifyPlanListController extends BaseController<{ jumpDay?: number }, EdifyPlanListView> {
  private isGuided = false;
  private readonly table = loadTimetable(this);
  private readonly pauseCall = new LatestCall(this);
  private readonly tabs = new PagedTabs<DayOfPlan, LessonOfDay>(this, {
    load: async ({ day }) => {
      // One request for two readers. `loadPause` isn't waited for and catches a failure itself,
      // while the `await` below passes the same failure on to the tabs.
      const asking = EdifyApi.getEdifyArrangements(day);
      void this.loadPause(asking);
      const { arrangements, pauseAt = '' } = await asking;
      const isToday = day === deviceTime().getDay();
      // A lesson can be played only on its own day and while it isn't finished: on a Wednesday,
      // all rows of the Thursday tab get `false`.
      const rows = rowsWith(arrangements, 'uid', 'start').map((lesson) => ({
        ...lesson,
        showLesson: isToday && lesson.status !== 'finished',
      }));
      this.offerGuide(rows, pauseAt.length > 0);
      return { rows, isOver: true };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });

  override async controllerMount({ jumpDay = deviceTime().getDay() }: { jumpDay?: number }): Promise<void> {
    const page = await this.initPageView(EdifyPlanListView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressToTable', () => this.openPage('EdifyTable'))
      .on('onRightButtonClick', () => this.openPage('ScheduleSetting'))
      .on('onPressBindDevice', () => this.openPage('ConfigWifiConnect'))
      .on('onChangeTab', this.tabs.change)
      .on('onReloadPress', this.tabs.reload)
      .on('onPressItem', (lesson) => void this.openLesson(lesson))
      .on('onPressEdifyLesson', ({ start, albumId = 0 }, index) =>
        VLKNativePlugin.doDevicePlanSlice(index, start, albumId),
      )
      .on('onPressAddBtn', () => void this.onPressAddBtn())
      .on('onPressResumeBtn', () => void this.resume());
    page.reloadData({ showTips: !(await VLKNativePlugin.getCurrentDeviceId()) });
    // The tabs want a place, not a day, hence the search.
    this.tabs.open(
      DAYS,
      DAYS.findIndex(({ day }) => day === jumpDay),
    );
    // A change can also alter how many courses there are, so the limit is asked for again along
    // with the days.
    refreshAfterChange(this, () => {
      this.tabs.refreshAll();
      void this.showLimit();
    });
    void this.showLimit();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /** Each day tells whether the timetable rests. What was asked last counts. */
  private async loadPause(asking: Promise<{ pauseAt?: string }>): Promise<void> {
    // The day itself shows that it could not be read.
    const answer = await this.pauseCall.run(() => asking).catch(() => undefined);
    // Without an answer the notice stays as it is. A `pauseAt` that is empty or absent counts as
    // running.
    if (answer) this.viewPage?.reloadData({ isPaused: Boolean(answer.pauseAt) });
  }

  private async resume(): Promise<void> {
    if (!(await resumeTable(this))) return;
    // A day asked for before may still arrive with the old pause and would bring the notice back.
    this.pauseCall.forget();
    this.viewPage?.reloadData({ isPaused: false });
  }

  private async openLesson({ uid, start, status }: LessonOfDay): Promise<void> {
    if (status !== 'finished') {
      this.openPage('EdifyLesson', { day: this.tabs.current?.day, start });
      return;
    }
    // Ends here when the check fails, so nobody is asked about a course that is no longer
    // finished.
    if (!(await callOnce(this, () => this.checkFinished(uid)))) return;
    const message = '真棒！已100%完成了该课程的熏陶内容！赶紧去开始新的熏陶课程吧！';
    const options = { enterTitle: '继续熏陶', cancelTitle: '退出课程', touchAreaEnable: false };
    const goesOn = await confirm(this, message, options);
    // Leaving takes an explicit `false`; any other answer that isn't a yes changes nothing.
    if (goesOn) await this.restart(uid);
    else if (goesOn === false) await this.remove(uid);
  }

  /** The other parent may have let it begin again: what it has brought since would be lost. */
  private async checkFinished(id: Id): Promise<true> {
    const { arrangements = [] } = await EdifyApi.getEdifyArrangements(this.tabs.current!.day);
    // Must still be listed and still be finished. Throwing lets `callOnce` end without the `true`
    // that `openLesson` waits for.
    if (!arrangements.some(({ uid, status }) => isSameId(uid, id) && status === 'finished')) throw ENTRY_GONE;
    return true;
  }

  private async restart(id: Id): Promise<void> {
    if (!(await callOnce(this, () => EdifyApi.postEdifyRestart({ id, type: 'edify' })))) return;
    DApplication.showToast('设置成功');
    announcePlan();
  }

  private async remove(uid: Id): Promise<void> {
    // The order matters: without a suitable device nothing is removed, and the toast needs both to
    // succeed.
    if (!(await requirePlanDevice()) || !(await removeAlbumFromTable(this.table, [uid]))) return;
    DApplication.showToast('删除成功');
  }

  // ---- The novice guide ----

  private offerGuide(lessons: readonly LessonOfDay[], isPaused: boolean): void {
    if (this.isGuided) return;
    // Set before the guide starts, because each further day that loads comes through here as well.
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyPlanList', (guide) => void this.guide(guide, lessons, isPaused));
  }

  /**
   * A pause goes before everything else, as the guide needs lessons that can run. The lessons are
   * those of the day that loaded first.
   */
  private async guide(guide: Guide, lessons: readonly LessonOfDay[], isPaused: boolean): Promise<void> {
    const uid = Number(guide.guide.uid);
    if (isPaused) this.stopGuide('课表已暂停，引导中断');
    else if (uid === SETTINGS_GUIDE) {
      await this.viewPage?.targets.show(guide, [SETTINGS_STEP]);
      // The steps wait for the parent, who may have left the page by then.
      if (this.controllerIsActive) this.openPage('ScheduleSetting');
    } else if (uid === WEEK_GUIDE) {
      await this.viewPage?.targets.show(guide, WEEK_STEPS);
      // The first lesson that can be played now; on any other day than today there is none, and
      // the guide ends with an explanation.
      const place = lessons.findIndex(({ showLesson }) => showLesson);
      if (place < 0) explain(this, '暂时没有进行中的熏陶课程,不能继续进行任务了', '提示');
      else await this.guideToLesson(guide, lessons, place, LESSON_STEP);
    } else if (EBBINGHAUS_GUIDES.includes(uid)) {
      const place = lessons.findIndex(({ algorithm = '' }) => algorithm.endsWith('Ebbinghaus'));
      if (place < 0) this.stopGuide('暂时没有艾宾浩斯算法熏陶课程,不能继续进行任务了');
      else await this.guideToLesson(guide, lessons, place, EBBINGHAUS_STEP);
    }
  }

  private async guideToLesson(
    guide: Guide,
    lessons: readonly LessonOfDay[],
    place: number,
    step: TargetStep,
  ): Promise<void> {
    // A row's target is made of the tab's code and the row's place, so '3 0' is the first lesson
    // of Wednesday. The row is brought into view before it is marked.
    const { code = '' } = this.tabs.current ?? {};
    this.viewPage?.plan.current?.showRow(code, place);
    await this.viewPage?.targets.show(guide, [{ ...step, target: `${code} ${place}` }]);
    if (this.controllerIsActive) await this.openLesson(lessons[place]!);
  }

  private stopGuide(reason: string): void {
    explain(this, reason, '提示');
    GuideManager.interruptGuide();
  }

  // ---- Adding ----

  /** How many courses the family may have, once it has as many; else 0. */
  private async findReachedLimit(): Promise<number> {
    // With a limit of 10, nine albums give 0 and ten or more give 10. Without a limit or a baby id
    // the albums aren't asked for.
    const limit = await findCourseLimit();
    if (limit === 0 || !(await VLKNativePlugin.getBabyId())) return 0;
    const { albumIds = [] } = await EdifyApi.getEdifyCellIDS();
    return albumIds.length >= limit ? limit : 0;
  }

  private async showLimit(): Promise<void> {
    try {
      this.viewPage?.reloadData({ isFull: (await this.findReachedLimit()) > 0 });
    } catch (failure) {
      // Only logged, because this runs unasked; `isFull` keeps its value.
      Logger.info('Whether there is room for a course is not known.', failure);
    }
  }

  private async onPressAddBtn(): Promise<void> {
    // Wrapped in an object, since a bare 0 could not be told from a call that failed. `{ limit: 0
    // }` opens the list, while no answer does neither. The limit is read anew here, as `isFull`
    // may be out of date.
    const answer = await callOnce(this, async () => ({ limit: await this.findReachedLimit() }));
    if (answer?.limit) DApplication.showToast(`最多只能同时开启${answer.limit}个课程哦`);
    else if (answer) this.openPage('EdifyAddList');
  }
}
