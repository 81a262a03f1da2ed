/*
 * Reads one course's plan detail through EdifyApi, wraps it as an OfficialCourse and leaves
 * loading, tabs and purchase to the shared controller. controllerMount builds the view and binds
 * the two presses of the plan tab, then start binds the shared events and begins the load. From
 * there the user goes on to the join page with the loaded course, or to the plan of one resource.
 */
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../../../api/EdifyApi';
import { explain } from '../../../flows/explain';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { SourceType } from '../../../records/learning';
import { OfficialCourse } from '../../../records/OfficialCourse';
import { EdifyCourseDetailNewView } from './EdifyCourseDetailNewView';
import { EdifyDetailTabs } from './EdifyDetailTabs';
import { OfficialCourseController, type OfficialCourseParams } from './OfficialCourseController';

interface CourseParams extends OfficialCourseParams {
  sourceType?: string;
  /** A finished course whose place this one takes. */
  endCourseId?: Id;
}

/** An official course for the newer devices: the server works out its lessons. */
export class EdifyCourseDetailNewController extends OfficialCourseController<CourseParams> {
  protected override readonly ownTab = EdifyDetailTabs.PLAN;
  /**
   * With false, a course whose essayId is 0 gets no DETAIL tab and opens with PLAN in first place.
   */
  protected override readonly alwaysHasArticle = false;

  override async controllerMount({ uid = 0 }: OfficialCourseParams): Promise<void> {
    const page = await this.initPageView(EdifyCourseDetailNewView, { uid });
    page
      .on('onPressPLanDetail', (resource) => this.openDays(resource))
      .on('onPressPLanTips', () =>
        explain(this, '推荐排课计划是根据大多数宝宝的情况定制时间，建议根据自家宝宝实际作息习惯修改时间。'),
      );
    await this.start(page);
  }

  protected override async readCourse(): Promise<OfficialCourse> {
    return OfficialCourse.entityWithObject((await EdifyApi.getEdifyPlanDetailNew(this.mUid)).data);
  }

  /** A course is joined when the device has all of its albums. */
  protected override async findJoined({ resources }: OfficialCourse): Promise<boolean> {
    // every is true for an empty list, hence the length check. Course ids 5 and 0 give false, and
    // a missing id becomes NaN, which is not above 0.
    return resources.length > 0 && resources.every(({ courseId }) => Number(courseId) > 0);
  }

  protected override openJoinPage(): void {
    const { sourceType = '', endCourseId } = this.getParams();
    // The assertion holds because onPressJoin calls this method only when course.value is set.
    const data = this.course.value!.original;
    // An empty sourceType falls back to EDIFY_PLAN just as a missing one does, because || is used.
    const params = { data, sourceType: sourceType || SourceType.EDIFY_PLAN, endCourseId };
    this.openPage('EdifyAddSchedule', params);
  }

  private openDays(resource: EdifyCoursePlanModel): void {
    const { uid: resourceId, sessionId, name, learningMode, cycleNum, repeatNum, newLearningNum } = resource;
    const { newLearningWeekdays, lessonMode, duration } = resource;
    const learning = { learningMode, cycleNum, repeatNum, newLearningNum, newLearningWeekdays, lessonMode };
    const schedules = [{ weekdays: [1, 2, 3, 4, 5, 6, 7], duration }];
    const target = { resourceId, resourceType: SourceType.ALBUM, sessionId };
    const params = { name, datas: { ...target, ...learning, speedTimes: 1, schedules } };
    this.openPage('EdifyCoursePlanDetail', params);
  }
}
