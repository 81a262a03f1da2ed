/*
 * Runs the page of a single lesson, found by course, weekday and start time rather than by an id
 * of its own. Course settings and tracks load side by side, and each course shown passes through
 * followMove first, so that the page keeps to its lesson when the time changes. Edits go through
 * adjust, which writes them inside course.change and tells the opener and the plan once that
 * worked. Deleting one lesson also goes through course.change, deleting the whole course calls the
 * server directly, and both then close the page.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil, secondsOf } from '@/domain/weekPlan/EdifyTableUtil';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import { BaseController, DApplication, LatestCall, LoadedValue, type RefreshesOpener } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { GONE } from '@/framework/http/Failure';
import { mergeEntries } from '@/framework/loading/entries';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { type CourseChanges, courseSettings, refuseTaken, writeCourse } from '../../../flows/courseSettings';
import { pickLessonTime } from '../../../flows/pickLessonTime';
import { refuseClash } from '../../../flows/runningCourses';
import { EdifyCourseSettingsModel } from '../../../records/EdifyCourseSettingsModel';
import { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { isChosenByServer, LEARNING_TYPE, LessonMode, lessonDaysOf } from '../../../records/learning';
import { SPEEDS } from '../../join/settings/speeds';
import { EdifyLessonNewView } from './EdifyLessonNewView';
import { explainSetting } from './explainSetting';

export interface LessonParams extends RefreshesOpener {
  courseId?: Id;
  /** The schedule of the device that plays it. */
  alarmID?: Id;
  content?: object;
  /** 1 is Sunday. */
  weekday?: number;
  /** Texts of two digits below 10. */
  hour?: number | string;
  minutes?: number | string;
  time?: string;
  remindType?: string;
}

const PUSH_MS = 3000;
/**
 * Shortest lesson that can be picked, in minutes; the longer one below holds for SUPER_EBBINGHAUS.
 */
const FEWEST_MINUTES = 5;
const FEWEST_MINUTES_EBBINGHAUS = 15;

type Moved = Pick<CourseSlot, 'startTime' | 'duration'>;

/** The course has no lesson at this time any more. */
const refuseGone = (): never => {
  // Returning never, it can stand after ?? where a slot is looked up: either the lookup gives
  // something, or the change ends with this failure.
  throw GONE;
};

/** One lesson of a course: one of its times, on one day. */
export class EdifyLessonNewController extends BaseController<LessonParams, EdifyLessonNewView> {
  private readonly courseId = this.getParams().courseId ?? -1;
  private readonly weekday = this.getParams().weekday ?? -1;
  /** Changes when the lesson is moved. */
  private time = this.getParams().time ?? '';
  /** When the course played on this day while the lesson was among them. */
  private known: string[] = [];
  /**
   * Read when a count is pressed, so the handlers use the latest answer. It is 0 until one has
   * come, which changeCount allows for.
   */
  private maxNewLearingNum = 0;
  private readonly maxCall = new LatestCall(this);
  private readonly countCall = new LatestCall(this);
  private readonly course = courseSettings(this, ({ value: course, status }) => {
    // Comes before the reload, so that a new time reaches the page no later than the course that
    // has it.
    if (course) this.followMove(course);
    this.viewPage?.reloadData({ course, status });
    if (course && status === 'ready') void this.loadMax(course);
  });
  private readonly tracks = new LoadedValue<EdifyTrackModel[]>(this, {
    load: async () => {
      // Read at each load, not once, so after a move the next refresh asks for the new time.
      const { weekday, time } = this;
      return EdifyTrackModel.entitysWithArray(
        (await EdifyApi.getEdifyCourseDetailAlums(this.courseId, { weekday, time })).data,
      );
    },
    show: ({ value: album, status }) => this.viewPage?.reloadData({ album, albumStatus: status }),
  });

  override async controllerMount(): Promise<void> {
    const isH1 = await DeviceUtil.isTypeOfH1();
    const page = await this.initPageView(EdifyLessonNewView, { isH1, weekday: this.weekday });
    page
      .on('onReloadPress', this.course.reload)
      .on('onReloadTracks', this.tracks.reload)
      .on('onExplain', (setting) => explainSetting(this, setting, this.course.value))
      .on('onPressRepeat', () => void this.changeCount('repeatNum', '设置专辑音频重复次数', 10, true))
      .on('onPressCycle', () => void this.changeCount('cycleNum', '设置专辑循环遍数', 31))
      .on(
        'onPressLearnNew',
        () => void this.changeCount('newLearningNum', '每次最多新学音频数', this.maxNewLearingNum, true),
      )
      .on('onPressPlayNum', () => void this.changeCount('newLearningNum', '每节播放音频数', this.maxNewLearingNum))
      .on('onPressSelectWeek', () => void this.onPressSelectWeek())
      .on('onPressSpeedTime', () => void this.onPressSpeedTime())
      .on('onAutoOutSkip', () => void this.onAutoOutSkip())
      .on('onPressProgress', () => this.onPressProgress())
      .on('onPressCourseAlum', () => this.onPressCourseAlum())
      .on('onPressTimeCell', (slot) => void this.onPressTimeCell(slot))
      .on('onPressAudition', () => this.onPressAudition())
      .on('onPressJumpAlbum', () => this.openCourse())
      .on('onPushDevice', () => void this.onPushDevice());
    this.showTime(this.time);
    this.course.load(String(this.courseId));
    this.loadTracks();
    refreshAfterChange(this, this.loadAll);
  }

  /**
   * An arrow kept in a field, so that it can be handed over as a callback and still find this.
   */
  private readonly loadAll = (): void => {
    this.course.refresh();
    this.loadTracks();
  };

  private loadTracks(): void {
    this.tracks.refresh();
    void this.loadCount();
  }

  /** A lesson that is gone from its time was moved if the course has just one new time on this day, and as many as before. */
  private followMove({ schedules }: EdifyCourseSettingsModel): void {
    const times = schedules.filter(({ weekdays }) => weekdays.includes(this.weekday)).map(({ startTime }) => startTime);
    // With known at 08:00 and 10:00, and now 09:00 and 10:00, added is 09:00 alone and the counts
    // agree, so a lesson at 08:00 has moved to 09:00. If only 10:00 is left, nothing was added and
    // the time stays. On the first load known is empty, and no course can both add a time and keep
    // the count at 0.
    const added = times.filter((time) => !this.known.includes(time));
    if (!times.includes(this.time) && added.length === 1 && times.length === this.known.length) {
      // The time is set first, as the tracks are read by it.
      this.showTime(added[0]!);
      this.tracks.refresh();
    }
    // What comes after it has gone is another lesson.
    this.known = times.includes(this.time) ? times : [];
  }

  private showTime(time: string): void {
    this.time = time;
    this.viewPage?.reloadData({ time });
  }

  private async loadMax({ learningMode, lessonMode }: EdifyCourseSettingsModel): Promise<void> {
    // No limit is asked for in this mode. In the others a failure leaves the last known limit in
    // place.
    if (learningMode === LEARNING_TYPE.SUBSCRIBE) return;
    try {
      const body = { courseId: this.courseId, learningMode, lessonMode };
      const answer = await this.maxCall.run(() => EdifyApi.postCalcMaxNewLearningNum(body));
      if (answer) this.maxNewLearingNum = answer.data || 0;
    } catch (failure) {
      Logger.info('How much can be learned at once is not known.', failure);
    }
  }

  private async loadCount(): Promise<void> {
    try {
      const answer = await this.countCall.run(() => EdifyApi.getEdifyCourseCount({ courseId: this.courseId }));
      if (answer) this.viewPage?.reloadData({ tracksCnt: answer.data || 0 });
    } catch (failure) {
      Logger.info('The contents could not be counted.', failure);
    }
  }

  // ---- Settings ----

  /**
   * Sends what has changed; the page shows it when the server has it. What follows from the course's times follows from
   * those that there are by then.
   */
  private async adjust(
    changes: CourseChanges | ((course: EdifyCourseSettingsModel) => CourseChanges | Promise<CourseChanges>),
    movedTo?: string,
  ): Promise<boolean> {
    // Changes given as a function are worked out here, from the course that change passes in, and
    // not from the one seen when the picker opened. If the function throws, nothing is written.
    const write = async (course: EdifyCourseSettingsModel) => {
      const changed = typeof changes === 'function' ? await changes(course) : changes;
      return this.inItsName(() => writeCourse(course, this.courseId, changed));
    };
    // The opener and the plan hear only of a change that was made, and a new time is set by hand
    // only after this point.
    if (!(await callOnce(this, () => this.course.change(write)))) return false;
    if (movedTo) this.showTime(movedTo);
    this.emitCallbackListener('refreshCallback', {});
    announcePlan();
    return true;
  }

  private async changeCount(
    field: 'repeatNum' | 'cycleNum' | 'newLearningNum',
    title: string,
    to: number,
    needsDevice = false,
  ): Promise<void> {
    const { value } = this.course;
    if (!value || (needsDevice && !(await requireConnectedDevice()))) return;
    const known = value[field];
    // The upper end never lies below the current value or 1: with a limit still at 0 and a value
    // of 6, the choice runs from 1 to 6.
    const count = await pickNumber(this, { title, from: 1, to: Math.max(to, known, 1), value: known });
    if (count !== undefined && count !== known) await this.adjust({ [field]: count });
  }

  private async onPressSelectWeek(): Promise<void> {
    const course = this.course.value!;
    const { learnWeekdays: selectIds } = course;
    if (!(await requireConnectedDevice())) return;
    UIKit.showWeekNewSheet(this, { selectIds, canSelectDays: lessonDaysOf(course.schedules) }, (days) => {
      if (days.length === 0) DApplication.showToast('请选择周期');
      else {
        void this.adjust((newest) => {
          // selectIds is what the sheet started from and days what was chosen, so the choice can
          // be merged into the newest weekdays instead of replacing them. If 2 and 4 come out of
          // the merge but the lessons now fall on 2 alone, [2] is sent.
          const changed = mergeEntries(newest.learnWeekdays, selectIds, days, (day) => day);
          // Meanwhile a day may have lost its lesson.
          return { newLearningWeekdays: changed.filter((day) => lessonDaysOf(newest.schedules).includes(day)) };
        });
      }
    });
  }

  private async onPressSpeedTime(): Promise<void> {
    const { speedTimes } = this.course.value!;
    if (!(await requirePlanDevice())) return;
    const speed = await pickChoice(this, { title: '设置专辑播放倍数', choices: SPEEDS, value: speedTimes });
    if (speed !== undefined && speed !== speedTimes) await this.adjust({ speedTimes: speed });
  }

  private async onAutoOutSkip(): Promise<void> {
    const { skipHeadAndTail } = this.course.value!;
    const choices = [
      { value: true, label: '自动跳过' },
      { value: false, label: '不跳过' },
    ];
    const skips = await pickChoice(this, { title: '设置片头片尾', choices, value: skipHeadAndTail });
    // Compared with undefined, since false is a real choice here.
    if (skips !== undefined && skips !== skipHeadAndTail) await this.adjust({ skipHeadAndTail: skips });
  }

  private onPressProgress(): void {
    const { uid, learningMode, learnDays } = this.course.value!;
    this.openPage('EdifyProgressAdjust', { uid, learningMode, courseId: this.courseId, day: learnDays + 1 });
  }

  private openCourse(): void {
    // The course's page emits refreshCallback when the course is left there, so this page then
    // closes too.
    const { courseId, closeAfterDeletion: refreshCallback } = this;
    this.openPage('EdifyAlbumDetailNew', { courseId, refreshCallback });
  }

  private onPressCourseAlum(): void {
    const { value } = this.course;
    if (!value) return;
    const { status, sourceType: resourceType, learningMode } = value;
    if (status === 'FINISHED') {
      DApplication.showToast('该课程已结束，不能调整参数');
      return;
    }
    const { courseId } = this;
    this.openPage('EdifyVoiceManager', { courseId, resourceType, editable: !isChosenByServer(learningMode) });
  }

  // ---- The time ----

  private async onPressTimeCell(slot: CourseSlot): Promise<void> {
    if (!(await requireConnectedDevice())) return;
    const moved = await this.pickTime(slot);
    if (!moved) return;
    const options = { enterTitle: '调整这一天', cancelTitle: '调整所有', touchAreaEnable: false };
    // The first button stands for this day and the second for all, so true means one day and false
    // means every day of the slot. Any other answer changes nothing, which is why false is tested
    // by itself.
    const isOneDay = await confirm(this, '是否调整所有相同时段的时间', options);
    if (isOneDay) await this.moveDay(moved);
    else if (isOneDay === false) await this.moveAll(moved);
  }

  /** Nothing when it stays as it was. */
  private async pickTime({ startTime, duration }: CourseSlot): Promise<Moved | undefined> {
    const { lessonMode, learningMode } = this.course.value!;
    const start = secondsOf(startTime);
    // In this mode only the start is picked, and the duration goes out as 0.
    if (lessonMode === LessonMode.NEW_LEARN_NUM) {
      const picked = await pickTimeOfDay(this, { title: '开始时间', value: start });
      return picked === undefined ? undefined : { startTime: formatTimeOfDay(picked), duration: 0 };
    }
    const isEbbinghaus = learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
    const fewestMinutes = isEbbinghaus ? FEWEST_MINUTES_EBBINGHAUS : FEWEST_MINUTES;
    const time = await pickLessonTime(this, { start, duration }, fewestMinutes);
    return time && { startTime: formatTimeOfDay(time.start), duration: time.duration };
  }

  private async moveDay(moved: Moved): Promise<void> {
    // Copied before the wait, because followMove may change this.time while the course is being
    // written.
    const { weekday, time } = this;
    const move = async ({ schedules }: EdifyCourseSettingsModel) => {
      // Without a fourth argument the lesson is taken out, which leaves the others to check the
      // new slot against. Nothing comes back when there is no such lesson.
      const others = EdifyTableUtil.getModifySchedues(schedules, weekday, time) ?? refuseGone();
      const slot = { ...moved, weekdays: [weekday] };
      // Neither check returns anything that is used: they stop the move by throwing, so they must
      // run before the schedules are returned for writing.
      refuseTaken(slot, others);
      await refuseClash(this.courseId, slot);
      return { schedules: EdifyTableUtil.getModifySchedues(schedules, weekday, time, moved)! };
    };
    await this.adjust(move, moved.startTime);
  }

  private async moveAll(moved: Moved): Promise<void> {
    const { weekday, time } = this;
    const move = async ({ schedules }: EdifyCourseSettingsModel) => {
      const found = EdifyTableUtil.findSlot(schedules, weekday, time) ?? refuseGone();
      // The slot keeps its weekdays: one at 08:00 for days 2 and 4, moved to 09:00, still covers
      // both, where moveDay would move a single day.
      const slot = { ...found, ...moved, showTime: moved.startTime };
      refuseTaken(
        slot,
        schedules.filter((other) => other !== found),
      );
      await refuseClash(this.courseId, slot);
      // The slot is found by identity, so findSlot must return the array's own element: indexOf
      // would otherwise give -1, and with(-1) replaces the last one. with returns a copy, leaving
      // the course's array as it was. The course's own duration follows the slot's.
      return { schedules: schedules.with(schedules.indexOf(found), slot), duration: moved.duration };
    };
    await this.adjust(move, moved.startTime);
  }

  // ---- Deleting ----

  override navRightButtonPress(): void {
    void this.askToDelete();
  }

  private async askToDelete(): Promise<void> {
    // Deletion can be asked for before the course has loaded; need() is then awaited first, as
    // deleteCourse relies on course.value.
    if (!(this.course.value ?? (await this.course.need())) || !(await requirePlanDevice())) return;
    const options = { enterTitle: '删除本节', cancelTitle: '删除整个', touchAreaEnable: false };
    const isLesson = await confirm(this, '删除本节还是整个课程？', options);
    if (isLesson) await this.deleteLesson();
    else if (isLesson === false) await this.deleteCourse();
  }

  /** With its last lesson the course goes. */
  private async deleteLesson(): Promise<void> {
    const { weekday, time, courseId } = this;
    const remove = async (course: EdifyCourseSettingsModel): Promise<EdifyCourseSettingsModel> => {
      const schedules = EdifyTableUtil.getModifySchedues(course.schedules, weekday, time) ?? refuseGone();
      // Times are written only while some remain. When none do, the whole schedule is deleted
      // instead, and a copy with no times is returned, because change takes the new course from
      // this function.
      if (schedules.length > 0) return writeCourse(course, courseId, { schedules });
      await EdifyApi.postDeleteSchedule(course.alarmId);
      return EdifyCourseSettingsModel.copy(course, { schedules });
    };
    if (await callOnce(this, () => this.course.change(remove))) this.leaveDeleted();
  }

  private async deleteCourse(): Promise<void> {
    const { alarmId } = this.course.value!;
    if (await callOnce(this, () => EdifyApi.postDeleteSchedule(alarmId))) this.leaveDeleted();
  }

  private leaveDeleted(): void {
    // Done here and not in closeAfterDeletion, since the course's own page announces the plan
    // itself when the course is left there.
    announcePlan();
    this.closeAfterDeletion();
  }

  /** Also when the course was left on its own page. */
  private readonly closeAfterDeletion = (): void => {
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  };

  // ---- Listening ----

  private onPressAudition(): void {
    const { value: tracks = [] } = this.tracks;
    if (tracks.length === 0) return;
    const source = { sourcePageCode: this.pageName, sourceButtonCode: 'audition' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index: 0, isOpen: true, ...source });
  }

  private async onPushDevice(): Promise<void> {
    const { alarmID: uid = -1, hour = -1, minutes = -1, remindType = '', content = {} } = this.getParams();
    // Hour and minutes may be texts, so they are compared as numbers: '08' gives 8, and the
    // default of -1 ends the push when the opener gave no time. The values are then sent as they
    // came.
    if (!(await requirePlanDevice()) || Number(hour) < 0 || Number(minutes) < 0) return;
    DApplication.showWait('正在推送熏陶', this);
    // Not awaited; the timer below takes the wait away after 3000 ms.
    this.inItsName(() => VLKNativePlugin.sendExecuteSchedule({ uid, hour, minutes, remindType, content }));
    // The host doesn't say when the device has begun.
    this.startTimer(() => DApplication.hideWait(this), PUSH_MS);
  }
}
