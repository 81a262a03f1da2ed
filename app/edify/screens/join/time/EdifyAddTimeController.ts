/*
 * Lets a parent add, change or remove one time at which a course plays. The controller holds a
 * draft in `slot`; choices go through `change`, which replaces the draft, and `show` sends it to
 * the view together with freshly computed conflicts. What happens on confirming depends on
 * `isJoined`: a joined course is saved here against its newest times, any other course just gets
 * the time back through `refreshCallback`. Running courses are loaded after the first paint, so
 * conflicts with them can appear later, and confirming waits for them.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import type { CourseSlot, CourseSlots } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil, secondsOf } from '@/domain/weekPlan/EdifyTableUtil';
import { BaseController, DApplication, type Failure } from '@/framework';
import { EditedEntry } from '@/framework/loading/EditedEntry';
import { removeEntry } from '@/framework/loading/entries';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import {
  collides,
  courseSettings,
  findCollisions,
  keyOfSlot,
  TIME_TAKEN,
  writeCourse,
} from '../../../flows/courseSettings';
import { EXPLANATIONS, explain } from '../../../flows/explain';
import { runningCourses } from '../../../flows/runningCourses';
import type { EdifyCourseSettingsModel } from '../../../records/EdifyCourseSettingsModel';
import { LEARNING_TYPE, LessonMode } from '../../../records/learning';
import { EdifyAddTimeView } from './EdifyAddTimeView';
import type { SlotAnswer } from './SlotAnswer';

export interface AddTimeParams {
  /** A joined course: its times are saved here. */
  courseId?: Id;
  /** The place of the time that is changed; without one it is new. */
  index?: number;
  /**
   * The time to start from; it is cloned, so editing leaves the opener's object as it was.
   */
  datas?: CourseSlot;
  isModify?: boolean;
  /** The course's only time can't be taken out. */
  isNotShowDelete?: boolean;
  /**
   * Left out, it counts as `DURATION`, both here and in the view.
   */
  lessonMode?: string;
  learningMode?: string;
  /** The courses that are joined together with this one; or a joined course itself with all its times. */
  planSchedule?: CourseSlots[] | CourseSlots;
  /** The other times of a course that isn't joined yet. */
  schedules?: CourseSlot[];
  /** A course that this one takes the place of. */
  endCourseId?: Id;
  /**
   * Called just before the page closes, after a save, a removal or a time handed back.
   */
  refreshCallback?: (answer: SlotAnswer) => void;
  /** The opener puts the course together. */
  isAddSchedule?: boolean;
}

/**
 * Levels 0 to 15, where 0 stands for the default volume and is a real choice, not a missing one.
 */
const VOLUMES = Array.from({ length: 16 }, (_, value) => ({ value, label: value === 0 ? '默认' : String(value) }));

/** One of the times at which a course plays. It may not collide with others. */
export class EdifyAddTimeController extends BaseController<AddTimeParams, EdifyAddTimeView> {
  override readonly whenSwitched = 'close';

  private slot: CourseSlot = { startTime: '', duration: 0, weekdays: [], volume: 0 };
  /**
   * Its callback repaints the page, because `conflicts` depends on the running courses.
   */
  private readonly running = runningCourses(this, this.getParams(), () => this.show());
  /** Only of a joined course. */
  private readonly course = courseSettings(this);
  /**
   * A placeholder for a new time until `controllerMount` knows which time was opened.
   */
  private entry = new EditedEntry<CourseSlot>(undefined, keyOfSlot);
  /**
   * Set by the first change and not reset, so choosing the old value again still leads to the
   * question on leaving.
   */
  private isChanged = false;

  override async controllerMount(params: AddTimeParams): Promise<void> {
    // Defaults come first, so fields that the opener leaves out keep a value. For a new time
    // `datas` is undefined, and spreading its clone adds nothing.
    this.slot = { ...this.slot, ...structuredClone(params.datas) };
    // For a new time `index` is -1, which finds nothing here, so the entry starts without an
    // opened time.
    const opened = this.ownSlots[this.index];
    // An opened time without a volume gets the 0 that `onPressSure` would save for it, so both
    // sides are compared alike.
    this.entry = new EditedEntry<CourseSlot>(opened && { volume: 0, ...opened }, keyOfSlot);
    const page = await this.initPageView(EdifyAddTimeView, { ...params, canRemove: this.canRemove });
    page
      .on('chooseStartTime', () => void this.chooseStartTime())
      .on('choosePlayTime', () => void this.choosePlayTime())
      .on('choosePlayVolumn', () => void this.choosePlayVolumn())
      .on('showVolunmTips', () => explain(this, EXPLANATIONS.volume))
      .on('onPressWeek', (weekday) => this.toggleWeekday(weekday))
      .on('onPressToTable', () => this.onPressToTable())
      .on('onPressSure', () => void this.onPressSure());
    this.show();
    this.course.about(String(params.courseId));
    this.running.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  /**
   * -1 means a new time. No place in a list equals it, so filters by place then leave out nothing.
   */
  private get index(): number {
    return this.getParams().index ?? -1;
  }

  private get isJoined(): boolean {
    // A missing id becomes `NaN`, which isn't greater than 0, so it counts as not joined.
    return Number(this.getParams().courseId) > 0;
  }

  private get hasDuration(): boolean {
    return (this.getParams().lessonMode ?? LessonMode.DURATION) === LessonMode.DURATION;
  }

  /** All times of the joined course, as the page before has shown them. */
  private get ownSlots(): CourseSlot[] {
    const { planSchedule } = this.getParams();
    // Takes both forms of `planSchedule`: a single course is wrapped into a list, a list is
    // flattened, and with neither the result is empty.
    return [planSchedule].flat()[0]?.schedules ?? [];
  }

  /** The only time of a joined course stays: without one it would never play. */
  private get canRemove(): boolean {
    const { isNotShowDelete, isModify } = this.getParams();
    const isOnly = this.isJoined && this.ownSlots.length <= 1;
    // The limit of one time holds for joined courses alone; for others the opener decides through
    // `isNotShowDelete`.
    return !isNotShowDelete && !isOnly && (isModify === true || this.index >= 0);
  }

  /** Everything that the time could collide with, but not what it takes the place of. */
  private get others(): CourseSlots[] {
    const { planSchedule = [], schedules = [] } = this.getParams();
    // The other parent may have taken some out since.
    const kept = this.course.value?.schedules.map(keyOfSlot);
    // Own times are compared without the one being edited, which would otherwise collide with
    // itself. Until the newest course is known, `kept` is undefined and the times from the page
    // before all count.
    const own = this.isJoined
      ? this.ownSlots.filter((slot, place) => place !== this.index && (kept?.includes(keyOfSlot(slot)) ?? true))
      : schedules;
    // For a joined course `planSchedule` is the course itself, so it is left out here and its
    // times come in through `own`. Otherwise it holds the courses that are joined along with this
    // one.
    return [...(this.running.value ?? []), ...(this.isJoined ? [] : [planSchedule].flat()), { schedules: own }];
  }

  /**
   * Computed anew at each access, so it reflects whatever has loaded by then. Without a start time
   * there is nothing to compare, and the list is empty.
   */
  private get conflicts() {
    const find = this.isJoined && this.index >= 0 ? findCollisions : EdifyTableUtil.compareCourseCells;
    return this.slot.startTime ? find(this.others, this.slot) : [];
  }

  /**
   * Edits to the draft go through here, so that the changed mark, the shown time and the conflicts
   * stay in step.
   */
  private change(changes: Partial<CourseSlot>): void {
    this.isChanged = true;
    this.slot = { ...this.slot, ...changes };
    this.show();
  }

  private show(): void {
    this.viewPage?.reloadData({ slot: this.slot, conflictTimeArr: this.conflicts });
  }

  @TrackDecorators.highTrack()
  onPressToTable(): void {
    announcePlan();
    this.openPage('EdifyTableNew');
  }

  // ---- Choosing ----

  private async chooseStartTime(): Promise<void> {
    const now = deviceTime();
    const { startTime } = this.slot;
    // Seconds since midnight: a clock at 8:30 gives 8 * 3600 + 30 * 60 = 30600.
    const value = startTime ? secondsOf(startTime) : now.getHours() * 3600 + now.getMinutes() * 60;
    const seconds = await pickTimeOfDay(this, { title: '开始时间', value });
    // Compared with undefined because 0 is a valid answer: midnight.
    if (seconds !== undefined) this.change({ startTime: formatTimeOfDay(seconds) });
  }

  private async choosePlayTime(): Promise<void> {
    if (!this.slot.startTime) {
      DApplication.showToast('请选择开始时间');
      return;
    }
    // The lower bound also moves the upper one: 15 to 200 minutes for `SUPER_EBBINGHAUS`, 5 to 190
    // otherwise.
    const from = this.getParams().learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS ? 15 : 5;
    // The slot keeps seconds and the picker works in minutes: 1800 opens at 30, and an unset
    // duration of 0 opens at the lower bound.
    const value = this.slot.duration / 60 || from;
    const options = { title: '时长(分钟)', from, to: from + 185, step: 5, unit: '分钟', value };
    const minutes = await pickNumber(this, options);
    if (minutes !== undefined) this.change({ duration: minutes * 60 });
  }

  private async choosePlayVolumn(): Promise<void> {
    const volume = await pickChoice(this, { title: '音量等级', choices: VOLUMES, value: this.slot.volume ?? 0 });
    if (volume !== undefined) this.change({ volume });
  }

  /**
   * Days can't be ticked before the start time, and the duration where one is needed, because
   * conflicts are shown on the ticked days.
   */
  private toggleWeekday(weekday: number): void {
    const { startTime, duration, weekdays } = this.slot;
    if (!startTime) DApplication.showToast('请先选择开始时间');
    else if (this.hasDuration && !duration) DApplication.showToast('请先选择播放时长');
    else {
      const isTicked = weekdays.includes(weekday);
      this.change({ weekdays: isTicked ? weekdays.filter((day) => day !== weekday) : [...weekdays, weekday] });
    }
  }

  // ---- Saving ----

  private findRefusal(): string | undefined {
    // Returns the first thing that is missing, in the order in which the page asks for it, or
    // undefined when the time is complete.
    const { startTime, duration, weekdays } = this.slot;
    if (!startTime) return '请选择开始时间';
    if (this.hasDuration && !duration) return '请选择播放时长';
    return weekdays.length === 0 ? '请选择周期' : undefined;
  }

  private async onPressSure(): Promise<void> {
    const refusal = this.findRefusal();
    if (refusal) {
      DApplication.showToast(refusal);
      return;
    }
    // `others` treats unloaded running courses as none, so without this wait a collision with them
    // would be missed.
    if (!(await this.running.need())) return;
    // The clash may be with an own time that has been taken out elsewhere. Once the newest course
    // is read, `others` drops such times, and the next check of `conflicts` sees the result.
    if (this.conflicts.length > 0 && this.isJoined && !(await this.course.need())) return;
    if (this.conflicts.length > 0) {
      explain(this, TIME_TAKEN, '温馨提示');
      return;
    }
    const { startTime, duration, weekdays, volume = 0 } = this.slot;
    const times = { startTime, duration, showTime: startTime, isConflict: false as const, volume };
    // Nothing is written for a course that isn't joined: the time goes back with its place, -1 for
    // a new one, and the opener stores it. The days are called `week` in that answer.
    if (!this.isJoined) {
      this.answer({ data: { ...times, week: weekdays }, index: this.index });
      return;
    }
    const saved = { ...times, weekdays };
    // Checks the time against the newest list at the moment of saving. The slot itself is removed
    // first, since it would collide with itself; the result is the refusal text or false.
    const refuse = (changed: CourseSlot[], slot: CourseSlot) =>
      collides(slot, removeEntry(changed, slot, keyOfSlot)) && TIME_TAKEN;
    await this.save((slots) => this.entry.saveIn(slots, saved, refuse));
  }

  /**
   * The opener is told before the page closes.
   */
  private answer(answer: SlotAnswer): void {
    this.emitCallbackListener('refreshCallback', answer);
    this.dissmissViewController();
  }

  /**
   * `change` works on the times of the course that `write` receives, not on those the page was
   * opened with. The result is kept in `schedules`, so the opener gets the list that was written.
   * If `change` throws, nothing is written.
   */
  private async save(change: (slots: CourseSlot[]) => CourseSlot[]): Promise<void> {
    const { courseId = 0 } = this.getParams();
    let schedules: CourseSlot[] = [];
    const write = (course: EdifyCourseSettingsModel) => {
      schedules = change(course.schedules);
      return writeCourse(course, courseId, { schedules });
    };
    const isSaved = await callOnce(this, () => this.course.change(write));
    // When the opened time no longer exists there is nothing left to edit. This stands before the
    // check of `isSaved`, so the page closes even though the save has failed.
    if (this.entry.isGone) this.dissmissViewController();
    if (!isSaved) return;
    announcePlan();
    this.answer({ schedules });
  }

  override navRightButtonPress(): void {
    // A course that isn't joined has nothing stored to remove, so the opener is just told to drop
    // the time.
    if (!this.isJoined) this.answer({ isDelete: true });
    else if (this.entry.opened) {
      // `canRemove` knew the list from when the page was opened. Other times may have gone since,
      // so the rule that one must stay is checked again on the newest list.
      void this.save((slots) => {
        const kept = this.entry.removeFrom(slots);
        if (kept.length === 0) throw { msg: '课程至少要有一个时间' } satisfies Failure;
        return kept;
      });
    }
  }
}
