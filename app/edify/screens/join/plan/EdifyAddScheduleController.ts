/*
 * Shows an official plan with all its courses and joins them to the device's timetable in one
 * request. The courses live in `courses` and are copied into `plan` whenever they are shown, with
 * each time compared anew with the running courses. Adjusting happens on another page, which
 * reports back through two callbacks. On confirming, the checks run in turn: a fitting device, at
 * least one course, the running courses loaded, no conflicts. Only then is the plan sent, either
 * as an addition or in place of a finished course.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { openWeekPlan } from '@/domain/weekPlan/openWeekPlan';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import { BaseController, DApplication } from '@/framework';
import type { TrackAttributes } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { explain } from '../../../flows/explain';
import { joinCourses, replaceCourse } from '../../../flows/joinCourses';
import { runningCourses } from '../../../flows/runningCourses';
import { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { EdifyPlanNewModel } from '../../../records/EdifyPlanNewModel';
import { SourceType } from '../../../records/learning';
import { EdifyAddScheduleView } from './EdifyAddScheduleView';

interface AddScheduleParams {
  /** The official plan, as its page has it. */
  data?: object;
  sourceType?: string;
  /** A finished course whose place the plan takes. */
  endCourseId?: Id;
}

/** All courses of an official plan at once, each at its recommended times unless the parent changes them. */
export class EdifyAddScheduleController extends BaseController<AddScheduleParams, EdifyAddScheduleView> {
  private plan = new EdifyPlanNewModel();
  private courses: EdifyCoursePlanModel[] = [];
  private isChanged = false;
  /**
   * Calls `show` again when the running courses arrive, so the conflicts appear on a page that is
   * already open.
   */
  private readonly running = runningCourses(this, { endCourseId: this.endCourseId }, () => this.show());

  override async controllerMount({ data }: AddScheduleParams): Promise<void> {
    this.plan = EdifyPlanNewModel.entityWithObject(data);
    this.courses = this.plan.noRepetResources;
    const page = await this.initPageView(EdifyAddScheduleView);
    page.on('onPressAdjust', (course) => this.onPressAdjust(course)).on('onPressSure', () => void this.onPressSure());
    // Shown at once without waiting for the running courses; until they are there, the times are
    // compared with an empty list.
    this.show();
    this.running.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Leaving is free until a course has been changed or removed; after that the parent is asked.
    return !this.isChanged || askToLeave(this);
  }

  /** The times are compared with those of the device's courses, not with each other. */
  private show(courses = this.courses): void {
    // Builds new courses and slots instead of changing the old ones. The result of an earlier
    // comparison is overwritten, so a conflict that has been resolved doesn't linger.
    this.courses = courses.map((course) => {
      const schedules = course.schedules.map((slot) => ({
        ...slot,
        conflictTimeArr: EdifyTableUtil.compareCourseCells(this.running.value ?? [], slot),
      }));
      return EdifyCoursePlanModel.copy(course, { schedules });
    });
    // Keeps the plan in step with the courses, as the view draws from the plan while joining reads
    // `courses`.
    this.plan = EdifyPlanNewModel.copy(this.plan, { resources: this.courses });
    this.viewPage?.reloadData({ plan: this.plan });
  }

  private change(courses: EdifyCoursePlanModel[]): void {
    this.isChanged = true;
    this.show(courses);
  }

  get trackData(): TrackAttributes {
    const { uid: packageId, name: packageName, coverUrl: cover } = this.plan;
    return { packageId, packageName, cover };
  }

  private get endCourseId(): Id {
    return this.getParams().endCourseId ?? 0;
  }

  private get sourceType(): string {
    // `||` and not `??`, so that an empty text also falls back to the plan type.
    return this.getParams().sourceType || SourceType.EDIFY_PLAN;
  }

  @TrackDecorators.selectTrack(['uid', 'name'])
  onPressAdjust(course: EdifyCoursePlanModel): void {
    const isSame = ({ uid }: EdifyCoursePlanModel) => isSameId(uid, course.uid);
    const params = {
      albumData: course,
      name: this.plan.name,
      planSchedule: this.courses.filter((other) => !isSame(other)),
      sourceType: this.sourceType,
      endCourseId: this.endCourseId,
      // Reads `this.courses` when called, not when the page was opened, and puts the changed
      // course in its old place.
      modifyCallback: ({ albumModel }: { albumModel: EdifyCoursePlanModel }) =>
        this.change(this.courses.map((other) => (isSame(other) ? albumModel : other))),
      // Removing the last course is possible; `onPressSure` then stops at the empty list.
      removeCallback: () => this.change(this.courses.filter((other) => !isSame(other))),
    };
    this.openPage('EdifyAdjustPlanNew', params);
  }

  @TrackDecorators.highTrack('trackData')
  async onPressSure(): Promise<void> {
    if (!(await requirePlanDevice((codeName) => codeName.includes('vlkk') || codeName === 'vlkd2'))) return;
    if (this.courses.length === 0) {
      explain(this, '课程为空，无法加入课表', '提示');
      return;
    }
    // Has to come before the question about conflicts: without the running courses no time has
    // been compared with anything real.
    if (!(await this.running.need())) return;
    if (this.courses.some((course) => course.hasConflict)) explain(this, '课程有冲突，请修改后再加入', '提示');
    else await this.join();
  }

  private async join(): Promise<void> {
    // Picks the fields for the request one by one and renames two of them: `uid` goes out as
    // `resourceId` and `learnWeekdays` as `newLearningWeekdays`.
    const resources = this.courses.map((course) => {
      const {
        sessionId,
        uid: resourceId,
        learningMode,
        cycleNum,
        repeatNum,
        newLearningNum,
        lessonMode,
        name,
      } = course;
      const { learnWeekdays: newLearningWeekdays, speedTimes, skipHeadAndTail, schedules } = course;
      const learning = { learningMode, cycleNum, repeatNum, newLearningNum, newLearningWeekdays, lessonMode };
      const playing = { speedTimes, skipHeadAndTail, schedules };
      return { sessionId, resourceId, resourceType: SourceType.ALBUM, ...learning, ...playing, name };
    });
    const { uid: sourceId, name } = this.plan;
    const body = { sourceId, sourceType: this.sourceType, name, resources };
    // A missing `endCourseId` has become 0, so the courses are added; with '12' the number is 12
    // and the plan takes the place of that course.
    const replaces = Number(this.endCourseId) > 0;
    // If joining didn't work out, the page stays open with the parent's changes, and neither the
    // toast nor the announcement follows.
    if (!(await (replaces ? replaceCourse(this, this.endCourseId, body) : joinCourses(this, body)))) return;
    DApplication.showToast('添加成功');
    announcePlan();
    openWeekPlan(this);
  }
}
