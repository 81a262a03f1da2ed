/*
 * Runs the page on which one course is set up, from its first reading until it is sent. `first`
 * delivers the starting course, and `take` stores each new copy, marks its times against the
 * running courses and redraws the page. The user's edits pass through `change`, usually followed
 * by a refresh of the outlook, which may in turn correct the course. At the end the parameters
 * decide whether the course returns to its plan, restarts, replaces another or joins as a new one.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import type { CourseSlot, CourseSlots } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { openWeekPlan } from '@/domain/weekPlan/openWeekPlan';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Id } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { joinCourses, replaceCourse, restartCourse } from '../../../flows/joinCourses';
import { runningCourses } from '../../../flows/runningCourses';
import { findTarget } from '../../../records/CourseTarget';
import type { ActionType } from '../../../records/courseContents';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import {
  isChosenByServer,
  isNetDisk,
  isOfficial,
  LEARNING_TYPE,
  LessonMode,
  SourceType,
} from '../../../records/learning';
import type { SlotAnswer } from '../time/SlotAnswer';
import { CourseOutlook } from './CourseOutlook';
import { EdifyAdjustPlanNewView } from './EdifyAdjustPlanNewView';
import { createCourse, readOfficialCourse, readStoredCourse } from './readCourse';

export interface AdjustParams {
  /** A course of a plan that is being put together: it goes back to the page that has the plan. */
  albumData?: EdifyCoursePlanModel;
  /** The contents gathered so far. */
  sessionId?: Id;
  /**
   * Gives way to the `uid` of `albumData` when the contents are looked up.
   */
  resourceId?: Id;
  resourceType?: string;
  /** What the course is made from. */
  sourceId?: Id;
  sourceType?: string;
  name?: string;
  /** An ended course that begins again. */
  courseId?: Id;
  /** A finished course whose place the new one takes. */
  endCourseId?: Id;
  /** When the other courses of the plan play. */
  planSchedule?: CourseSlots[];
  /** What was agreed for a new course before it came here. */
  schedules?: CourseSlot[];
  /**
   * Used, like `schedules`, only when a new course is created; a course that is read from
   * elsewhere ignores both.
   */
  newLearningNum?: number;
  /**
   * Gets the finished course when the source is a plan; nothing is sent to the server in that
   * case.
   */
  modifyCallback?: (change: { albumModel: EdifyCoursePlanModel }) => void;
  removeCallback?: (uid?: Id) => void;
}

/**
 * In seconds: 900 / 60 = 15 minutes, the limit named in the message. A time of exactly 900 passes.
 */
const SHORTEST_EBBINGHAUS = 900;

/** How a course learns and when it plays, before the device gets it. */
export class EdifyAdjustPlanNewController extends BaseController<AdjustParams, EdifyAdjustPlanNewView> {
  /**
   * A negative number means that no contents have been gathered yet; `readCourse` then fetches an
   * id.
   */
  private sessionId: Id = -1;
  /** As the parent sets it up. It stays when what it began with is read again. */
  private course: EdifyCoursePlanModel | undefined;
  /**
   * Set only by `change`. Corrections by the outlook and new conflict marks go straight to `take`,
   * so they alone don't make leaving ask a question.
   */
  private isChanged = false;
  /**
   * The status reaches the page each time, but a value is taken only while there is no course, so
   * a reload can't overwrite edits. The first outlook is asked for right after that.
   */
  private readonly first = new LoadedValue<EdifyCoursePlanModel>(this, {
    load: () => this.readCourse(),
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ status });
      if (!value || this.course) return;
      this.take(value);
      void this.outlook.refresh();
    },
  });
  /**
   * The course and the running courses load independently. If the course comes first, its times
   * are marked against an empty list, and this callback marks them again once the others are
   * known.
   */
  private readonly running = runningCourses(
    this,
    { courseId: this.freedCourseId, endCourseId: this.endCourseId },
    () => this.course && this.take(this.course),
  );
  private readonly outlook = new CourseOutlook(this, {
    findCourse: () => this.course!,
    // Goes through `take`, not `changeAndRefresh`: a correction by the outlook would otherwise
    // start another refresh and count as an edit.
    change: (changes) => this.take(EdifyCoursePlanModel.copy(this.course!, changes)),
    findTarget: () => this.target,
    restarted: this.isRestart ? this.getParams().courseId : undefined,
    show: (outlook) => this.viewPage?.reloadData(outlook),
  });

  override async controllerMount(params: AdjustParams): Promise<void> {
    const { albumData, sessionId, sourceId, sourceType = '', courseId = 0 } = params;
    // A missing id becomes NaN, which fails the comparison, so both ids have to be given.
    const hasContents = Number(sessionId) >= 0 && Number(sourceId) >= 0;
    // A net disk course needs something to start from: the course of a plan, gathered contents or
    // an ended course. With none of them the page closes before its view is built.
    if (isNetDisk(sourceType) && !albumData && !hasContents && !(Number(courseId) > 0)) {
      DApplication.showToast('添加出错，请稍后再试');
      this.dissmissViewController();
      return;
    }
    // Has to be set before `first.load()`, because reading the course and finding the target both
    // depend on it.
    this.sessionId = albumData?.sessionId ?? sessionId ?? -1;
    const isH1 = await DeviceUtil.isTypeOfH1();
    const page = await this.initPageView(EdifyAdjustPlanNewView, { ...params, isH1 });
    page
      .on('onReloadPress', this.first.reload)
      .on('onChangeText', (name) => this.change({ name }))
      .on('onPlayMode', (mode) => void this.changePlayMode(mode))
      .on('onLearningMode', (mode) => this.changeLearningMode(mode))
      .on('onPressSpeedTime', (speed) => void this.changeSpeed(speed))
      .on('onChange', (changes) => this.changeAndRefresh(changes))
      .on('onPressSelectWeek', (weekday) => this.toggleWeekday(weekday))
      .on('onPressCourseAlum', (action) => this.openContents(action))
      .on('onPressAddTime', () => this.addTime())
      .on('onPressTimeCell', (slot, index) => this.toEdifyTimePage(slot, index))
      .on('onDayDetail', (day) => this.openDay(day))
      .on('onPressAllCourse', () => this.openAllDays())
      .on('onPressSure', () => void this.onPressSure());
    // Both loads start only after the page exists and its events are connected, since their
    // results are shown through the page.
    this.first.load();
    this.running.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  /**
   * A course handed over from a plan takes precedence, even if a `courseId` came along with it.
   */
  private get isRestart(): boolean {
    return !this.getParams().albumData && Number(this.getParams().courseId) > 0;
  }

  private get endCourseId(): Id {
    return this.getParams().endCourseId ?? 0;
  }

  /** Its times are free again: it ends, or begins anew. */
  private get freedCourseId(): Id {
    return this.isRestart ? (this.getParams().courseId ?? 0) : this.endCourseId;
  }

  private get sourceType(): string {
    return this.getParams().sourceType ?? '';
  }

  /** Whose contents the course plays. */
  private get target() {
    // Outside a restart the course id is passed as 0, so an id among the parameters doesn't decide
    // by itself whose contents are meant.
    const { courseId, resourceType, resourceId, albumData } = this.getParams();
    return findTarget({
      courseId: this.isRestart ? courseId : 0,
      sessionId: this.sessionId,
      resourceId: albumData?.uid ?? resourceId,
      resourceType,
    });
  }

  // ---- The course ----

  private async readCourse(): Promise<EdifyCoursePlanModel> {
    // The first source that fits wins: the plan's course, an ended course, an official album, and
    // last a new course. The plan's course is copied, and its page hears of the edits only when
    // they are confirmed.
    const { albumData, courseId = 0, sourceId = 0 } = this.getParams();
    if (albumData) return EdifyCoursePlanModel.copy(albumData);
    if (this.isRestart) return readStoredCourse(courseId, true);
    if (this.sourceType === SourceType.EDIFY_ALBUM) return readOfficialCourse(sourceId);
    // The new id is kept in the field, so a reload after a failed `createCourse` goes on with the
    // same session. It must be there before the fields are read below.
    if (Number(this.sessionId) < 0) this.sessionId = (await EdifyApi.getEdifySessionInit()).data;
    const { name, resourceId, schedules, newLearningNum } = this.getParams();
    const { sessionId, sourceType, endCourseId } = this;
    return createCourse({ name, resourceId, sessionId, sourceType, endCourseId, schedules, newLearningNum });
  }

  private take(course: EdifyCoursePlanModel): void {
    // The marks are worked out anew for each slot and replace the old ones, so a time that no
    // longer clashes loses its mark. While the running courses are unknown, the comparison is with
    // an empty list.
    const schedules = course.schedules.map((slot) => ({
      ...slot,
      conflictTimeArr: EdifyTableUtil.compareCourseCells(this.running.value ?? [], slot),
    }));
    this.course = EdifyCoursePlanModel.copy(course, { schedules });
    this.viewPage?.reloadData({ course: this.course });
  }

  // ---- Changes ----

  private change(changes: Partial<EdifyCoursePlanModel>): void {
    // An edit that arrives before the course has been read is dropped and doesn't count as a
    // change.
    if (!this.course) return;
    this.isChanged = true;
    this.take(EdifyCoursePlanModel.copy(this.course, changes));
  }

  /**
   * For settings that affect the outlook. The name uses `change` alone, so typing doesn't send
   * requests for each letter.
   */
  private changeAndRefresh(changes: Partial<EdifyCoursePlanModel>): void {
    this.change(changes);
    void this.outlook.refresh();
  }

  private toggleWeekday(weekday: number): void {
    // With days 1 and 3 chosen, tapping 3 leaves 1, and tapping 5 gives 1, 3, 5. Tapping the last
    // chosen day only shows the message, because one day has to remain.
    const { learnWeekdays = [] } = this.course ?? {};
    const isLearned = learnWeekdays.includes(weekday);
    const chosen = isLearned ? learnWeekdays.filter((day) => day !== weekday) : [...learnWeekdays, weekday];
    if (chosen.length === 0) DApplication.showToast('请选择周期');
    else this.changeAndRefresh({ newLearningWeekdays: chosen });
  }

  private async changePlayMode(lessonMode: string): Promise<void> {
    if (this.sourceType === SourceType.BAIDU_PAN) return;
    if (this.isRestart) {
      DApplication.showToast('继续熏陶不支持修改。');
      return;
    }
    // With no times there is nothing to lose, so the mode changes without a question. Otherwise
    // the user has to agree first, because the switch removes all times.
    if (this.course?.schedules.length === 0) {
      this.changeAndRefresh({ lessonMode });
      return;
    }
    const message = '切换播放方式，需重新添加时间，确定切换？';
    if (!(await confirm(this, message, { timer: true, countDown: 3 }))) return;
    this.changeAndRefresh({ lessonMode, schedules: [] });
  }

  private changeLearningMode(learningMode: string): void {
    const { course } = this;
    if (!course || course.learningMode === learningMode) return;
    if (this.isRestart) {
      DApplication.showToast('继续熏陶不支持修改。');
      return;
    }
    if (isOfficial(this.sourceType)) {
      DApplication.showToast('该内容官方推荐设定的算法，不支持修改。');
      return;
    }
    // Each mode other than this one brings its own lesson mode along, so the two are set in a
    // single change.
    if (learningMode !== LEARNING_TYPE.SUPER_EBBINGHAUS) {
      this.changeAndRefresh({ learningMode, lessonMode: LessonMode.NEW_LEARN_NUM });
      return;
    }
    // Matters only while lessons are measured by duration: a slot of 600 seconds then blocks the
    // switch, one of 900 doesn't.
    const isTooShort = course.schedules.some(({ duration }) => duration < SHORTEST_EBBINGHAUS);
    if (course.lessonMode === LessonMode.DURATION && isTooShort) {
      DApplication.showToast('艾宾浩斯算法时间必须15分钟以上，请先修改时间');
      return;
    }
    const lessonMode = isNetDisk(this.sourceType) ? LessonMode.NEW_LEARN_NUM : LessonMode.DURATION;
    this.changeAndRefresh({ learningMode, lessonMode });
  }

  private async changeSpeed(speedTimes: number): Promise<void> {
    if (await requirePlanDevice()) this.changeAndRefresh({ speedTimes });
  }

  private openContents(actionType: ActionType): void {
    const { learningMode = '', sourceType } = this.course ?? {};
    // The target is spread after `resourceType` when the page opens, so a type found in the target
    // wins over this one. An empty source type counts as none.
    const resourceType = this.getParams().resourceType ?? (sourceType || undefined);
    const refreshCallback = () => void this.outlook.refresh();
    // The same condition decides whether the view shows its buttons for sorting, adding and
    // deleting; the two have to agree.
    const editable = !this.isRestart && !isChosenByServer(learningMode);
    this.openPage('EdifyVoiceManager', { resourceType, ...this.target, editable, actionType, refreshCallback });
  }

  // ---- Times ----

  private openTime(index: number, params: Record<string, unknown>): void {
    const { course } = this;
    if (!course) return;
    // The time page gets the course's other slots without the one being edited: of three slots,
    // index 1 passes on the first and the third. Index -1 matches no place, so a new time is
    // accompanied by all of them. `params` comes last and may override what stands before it.
    const { lessonMode, learningMode } = course;
    this.openPage('EdifyAddTime', {
      isAddSchedule: true,
      planSchedule: this.getParams().planSchedule ?? [],
      schedules: course.schedules.filter((_slot, place) => place !== index),
      endCourseId: this.freedCourseId,
      index,
      lessonMode,
      learningMode,
      ...params,
    });
  }

  private addTime(): void {
    // After each answer the user is asked about another time, and agreeing leads back here, so
    // several times can be added in a row.
    this.openTime(-1, {
      refreshCallback: (answer: SlotAnswer) => {
        this.takeSlot(-1, answer);
        void this.askForAnother();
      },
    });
  }

  private async askForAnother(): Promise<void> {
    const message = '添加多个时间段可以实现一天熏听多次或按不同的周期进行熏听，是否需要继续添加？';
    if (await confirm(this, message, { enterTitle: '继续添加' })) this.addTime();
  }

  private toEdifyTimePage(slot: CourseSlot, index: number): void {
    // The page works on a clone of the slot; the course changes only when the answer arrives here
    // with its index.
    const refreshCallback = (answer: SlotAnswer) => this.takeSlot(index, answer);
    this.openTime(index, { datas: structuredClone(slot), isModify: true, refreshCallback });
  }

  /**
   * Index -1 appends the slot, any other index replaces the slot at that place or, with
   * `isDelete`, removes it. An answer with neither data nor deletion changes nothing.
   */
  private takeSlot(index: number, { data, isDelete }: SlotAnswer): void {
    const { schedules = [] } = this.course ?? {};
    if (isDelete) this.changeAndRefresh({ schedules: schedules.filter((_slot, place) => place !== index) });
    if (isDelete || !data) return;
    // The answer names its days `week`, while a slot keeps them as `weekdays`.
    const { week: weekdays, ...times } = data;
    const slot = { ...times, weekdays };
    this.changeAndRefresh({
      schedules: index < 0 ? [...schedules, slot] : schedules.map((known, place) => (place === index ? slot : known)),
    });
  }

  // ---- Days ----

  private openDay(scheduleModel: EdifyAlbumScheduleModel): void {
    // Days are drawn only below a course, so one exists whenever a day is tapped.
    const { learningMode } = this.course!;
    this.openPage('EdifyAlbumScheduleContent', { ...this.target, scheduleModel, learningMode });
  }

  private openAllDays(): void {
    const { course } = this;
    if (!course?.schedules.length) {
      DApplication.showToast('先添加时间后再查看排课时间');
      return;
    }
    this.openPage('EdifyCoursePlanDetail', { datas: { ...this.target, ...course.settings }, name: course.name });
  }

  // ---- The end ----

  /** Takes the course out of the plan that is being put together. */
  override navRightButtonPress(): void {
    UIKit.showActionSheet(this, [{ id: 10, title: '删除该专辑' }], () => {
      void confirm(this, '是否要移除该专辑？', { title: '提示' }).then((isAgreed) => {
        if (!isAgreed) return;
        // The plan's page learns the `uid` before this page closes; removing the course from the
        // plan is left to that callback.
        this.emitCallbackListener('removeCallback', this.course?.uid);
        this.dissmissViewController();
      });
    });
  }

  /**
   * Reports the first obstacle in this order, and undefined when there is none. A duration of 0 is
   * refused only where lessons are measured by duration, and a name made of spaces counts as
   * missing.
   */
  private findRefusal({ schedules, name, lessonMode, hasConflict }: EdifyCoursePlanModel): string | undefined {
    if (schedules.length === 0) return '请先添加熏陶时间日期';
    if (hasConflict) return '日程有冲突，请先修改时间';
    if (lessonMode === LessonMode.DURATION && schedules.some(({ duration }) => duration === 0)) return '请选择播放时长';
    return name.trim() ? undefined : '请输入熏陶名称';
  }

  /** Answers whether it can't be saved yet. */
  private refuse(): boolean {
    const refusal = this.course && this.findRefusal(this.course);
    if (refusal) DApplication.showToast(refusal);
    // Without a course the answer is also true, but no message is shown.
    return !this.course || refusal !== undefined;
  }

  private async onPressSure(): Promise<void> {
    // The running courses have to be known before the check, since the conflict marks come from
    // them. The course is read only after this wait, because marking it again replaces the object.
    if (!(await this.running.need()) || this.refuse()) return;
    const course = this.course!;
    if (this.sourceType === SourceType.EDIFY_PLAN) {
      this.emitCallbackListener('modifyCallback', { albumModel: course });
      this.dissmissViewController();
      return;
    }
    // Without an answer the page stays open with its settings, and neither the announcement nor
    // the week plan follows.
    if (!(await this.send(course))) return;
    announcePlan();
    openWeekPlan(this);
  }

  private send({ name, skipHeadAndTail, albumId, uid, settings }: EdifyCoursePlanModel): Promise<object | undefined> {
    const { courseId = 0, resourceId, resourceType = SourceType.ALBUM, sourceId } = this.getParams();
    const { endCourseId, sourceType, sessionId } = this;
    const chosen = { ...settings, name, skipHeadAndTail };
    if (this.isRestart) return restartCourse(this, courseId, chosen);
    // A replacement keeps the `resourceId` of the parameters. Otherwise a positive `albumId` is
    // used, and the `uid` if there is none: `albumId` 12 gives 12, while `albumId` 0 with `uid` 5
    // gives 5.
    const replaces = Number(endCourseId) > 0;
    const ownId = Number(albumId) > 0 ? albumId : uid;
    const resource = { ...chosen, sessionId, resourceId: replaces ? resourceId : ownId, resourceType };
    const body = { sourceId, sourceType, name, resources: [resource] };
    return replaces ? replaceCourse(this, endCourseId, body) : joinCourses(this, body);
  }
}
