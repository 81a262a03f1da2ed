/*
 * Lets the parent look through the daily courses by year and month and change the child to another
 * one. `months` loads the years together with the status of the child's own course; the first
 * answer with years picks the year to begin with, and showYear opens its months as tabs, which
 * load their tasks. The button depends on both the status and the current tab, so showButton runs
 * after a change of either. changeMonth asks the server about the chosen course and then changes,
 * asks the parent first, or leads to the awards.
 */
import { BaseController, DApplication, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { NO_DATA } from '@/framework/http/Failure';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { type ChangeStatus, GroupApi, type YearOfCourses } from '../../../api/GroupApi';
import { PunchType } from '../../../GroupConsts';
import { TaskEntity } from '../../../records/TaskEntity';
import { GroupAdjustScheduleView, type MonthTab } from './GroupAdjustScheduleView';

interface AdjustParams {
  /** The daily course that the parent comes from. */
  mUid?: Id;
}

interface Months extends ChangeStatus {
  years: YearOfCourses[];
}

type Question = [message: string, agree: string, decline: string];

/** What the parent is asked before the child changes, by the server's status. */
const QUESTIONS: Record<number, Question | undefined> = {
  2: ['当前课程还可以解锁奖励，若放弃打卡，付费加入的打卡券概不退还，剩余奖励无法领取。', '确认放弃', '继续学习'],
  3: ['课程未完全学习完', '确认放弃', '继续学习'],
  4: ['该课程以学习过，是否重新学习', '确定学习', '取消'],
};

/**
 * These two statuses are handled apart from QUESTIONS: 0 changes without a question, 1 offers the
 * way to the awards instead of the change.
 */
const FREE_TO_CHANGE = 0;
const AWARDS_WAIT = 1;

/** The daily courses of all months. The child can change to another one. */
export class GroupAdjustScheduleController extends BaseController<AdjustParams, GroupAdjustScheduleView> {
  override readonly whenSwitched = 'close';
  /**
   * -1 stands for no year shown yet. It tells showMonths that this is the first answer with years,
   * and lets showYear(0) get past its check for the same year.
   */
  private yearIndex = -1;
  /** The months are there without it: then none counts as the child's. */
  private status: ChangeStatus = {};
  private readonly months = new LoadedValue<Months>(this, {
    load: async () => {
      // Both requests run side by side. readStatus catches its own failures and leaves its result
      // in `this.status`, so the page fails only when the years do.
      const [years] = await Promise.all([GroupApi.getGroupDayClassify(), this.readStatus()]);
      return { ...this.status, years: years.data ?? [] };
    },
    show: (months) => this.showMonths(months),
  });
  private readonly tabs = new PagedTabs<MonthTab, TaskEntity>(this, {
    // All tasks of a month come in one answer, so isOver is set at once and no further page is
    // asked for.
    load: async ({ course }) => ({
      rows: TaskEntity.entitysWithArray((await GroupApi.getGroupDayYMTasks(course.courseId ?? 0)).data),
      isOver: true,
    }),
    show: (shown) => this.viewPage?.reloadData({ shown }),
    attributesOf: ({ code: title }) => ({ title }),
  });

  override async controllerMount({ mUid = 0 }: AdjustParams): Promise<void> {
    // Kept before the view is made, because showMonths and showYear search the courses for it.
    this.mUid = mUid;
    const page = await this.initPageView(GroupAdjustScheduleView);
    page
      .on('onSnapToItem', (year) => this.showYear(year))
      .on('onChangeTab', (from, to) => {
        // The tab changes first, as showButton reads the current one.
        this.tabs.change(from, to);
        this.showButton();
      })
      .on('onReloadPress', this.months.reload)
      .on('onPressReload', this.tabs.reload)
      .on('changeMonth', () => void this.changeMonth());
  }

  /** Awards that were claimed meanwhile no longer stand in the way. */
  override viewDidAppear(): void {
    // controllerMount starts no load of its own; the months are fetched from here and by the
    // reload button.
    this.months.refresh();
  }

  // ---- Years and months ----

  private async readStatus(): Promise<void> {
    try {
      this.status = (await GroupApi.getChangeMonthStatus({})).data;
    } catch (failure) {
      // An answer without data means that no course is known, so an older status is cleared. After
      // another failure the last known status stays. Neither is thrown on, which keeps the months
      // usable.
      if (failure === NO_DATA) this.status = {};
      Logger.info("The child's daily course is not known.", failure);
    }
  }

  private showMonths({ value, status }: Loaded<Months>): void {
    const years = value?.years ?? [];
    // The starting year is chosen once; later refreshes leave the parent's year alone. With the
    // child's course in the second of three years the index is 1. When no year has it, findIndex
    // gives -1 and Math.max makes that the first year.
    if (years.length > 0 && this.yearIndex < 0) {
      const isOwn = ({ courses }: YearOfCourses) => courses?.some(({ courseId }) => isSameId(courseId, this.mUid));
      const yearIndex = Math.max(0, years.findIndex(isOwn));
      this.viewPage?.reloadData({ years, yearIndex, status });
      // The years are handed over, so showYear doesn't depend on `this.months.value` being set
      // while `show` still runs.
      this.showYear(yearIndex, years);
    } else this.viewPage?.reloadData({ years, status });
    this.showButton();
  }

  private showYear(yearIndex: number, years = this.months.value?.years): void {
    const courses = years?.[yearIndex]?.courses ?? [];
    // The carousel can come to rest on the year that is already shown. Opening its tabs again
    // would set the month back to the starting one.
    if (yearIndex === this.yearIndex) return;
    this.yearIndex = yearIndex;
    const month = courses.findIndex(({ courseId }) => isSameId(courseId, this.mUid));
    // A year without the child's course gives -1 for the month, which becomes its first tab.
    this.tabs.open(
      courses.map((course) => ({ code: `${course.ageMonth ?? 0}_MONTH`, course })),
      Math.max(0, month),
    );
    this.showButton();
  }

  /**
   * Two comparisons choose among four titles, and only the joined course disables the button. With
   * 12 joined and 15 recommended, tab 12 shows '当前是您为宝宝选的课程' and is disabled, while tab 15 shows
   * '加入宝宝的适龄课程' and can be pressed.
   */
  private showButton(): void {
    const { joinedCourseId, recommendCourseId } = this.months.value ?? {};
    const { courseId } = this.tabs.current?.course ?? {};
    const isRecommended = isSameId(courseId, recommendCourseId);
    const disabled = isSameId(courseId, joinedCourseId);
    const title = disabled
      ? isRecommended
        ? '当前为宝宝适龄课程'
        : '当前是您为宝宝选的课程'
      : isRecommended
        ? '加入宝宝的适龄课程'
        : '切换至该月份课程';
    this.viewPage?.reloadData({ button: { title, disabled } });
  }

  // ---- Changing ----

  @TrackDecorators.highTrack()
  async changeMonth(): Promise<void> {
    const { courseId } = this.tabs.current?.course ?? {};
    if (!courseId) return;
    const answer = await callOnce(this, () => GroupApi.getChangeMonthStatus({ courseId }));
    // Without an answer the status becomes -1. Like any status that has no case here, it leads to
    // neither a question nor a change.
    const { status = -1 } = answer?.data ?? {};
    // The parent may have left while the server was asked; no dialog or page should open then.
    if (!this.controllerIsActive) return;
    if (status === FREE_TO_CHANGE) this.changeTo(courseId);
    else if (status === AWARDS_WAIT) {
      // Agreeing leads to the awards and doesn't change the course. The parent has to press the
      // button again afterwards.
      if (await this.ask(['当前课程有未领取奖励，请领取完毕再切换进度', '领取奖励', '取消'])) this.openAwards();
    } else if (QUESTIONS[status] && (await this.ask(QUESTIONS[status]))) this.changeTo(courseId);
  }

  /** A tap beside the question leaves all as it is. */
  private ask([message, enterTitle, cancelTitle]: Question): Promise<boolean | undefined> {
    return confirm(this, message, { enterTitle, cancelTitle, touchAreaEnable: false });
  }

  /** The page of the daily course shows the other month, on which the child can join. */
  private changeTo(courseId: Id): void {
    // The event goes out first, so a GroupDayDetail that is already open can learn the new course
    // before it is uncovered. If none is open, closeDownTo gives a falsy result and a new page is
    // opened with the course.
    DApplication.emit(AppEventNames.PunchRefreshEvent, { courseId });
    if (this.closeDownTo('GroupDayDetail')) return;
    this.openPage('GroupDayDetail', { uid: courseId });
  }

  private openAwards(): void {
    if (this.closeDownTo('GroupGetAward')) return;
    // `||` also passes over a joined id of 0, which `??` would keep.
    const mUid = this.months.value?.joinedCourseId || this.mUid;
    this.openPage('GroupGetAward', { groupType: PunchType.daily, mUid });
  }
}
