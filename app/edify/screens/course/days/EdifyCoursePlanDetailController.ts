/*
 * Shows the days of a plan in a list, for a course that exists as well as for settings still being
 * tried. Mounting opens the view, ties its events and starts the load; each result goes to the
 * view with its status. A pressed day is handed on whole to the content page, with the ids found
 * in the same datas.
 */
import { BaseController, LoadedValue } from '@/framework';
import { EdifyApi } from '../../../api/EdifyApi';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { EdifyCoursePlanDetailView } from './EdifyCoursePlanDetailView';

/** Whose days, and how it learns. */
type PlanDatas = TargetParams & { learningMode?: string; [setting: string]: unknown };

/** All days that a course has with its settings, whether it has been joined or not. */
export class EdifyCoursePlanDetailController extends BaseController<
  { datas?: PlanDatas; name?: string },
  EdifyCoursePlanDetailView
> {
  private readonly days = new LoadedValue<EdifyAlbumScheduleModel[]>(this, {
    load: () => this.readDays(),
    show: ({ value: days, status }) => this.viewPage?.reloadData({ days, status }),
  });

  override async controllerMount({ datas = {} }: { datas?: PlanDatas }): Promise<void> {
    const { learningMode = '' } = datas;
    const page = await this.initPageView(EdifyCoursePlanDetailView, { learningMode });
    page.on('onReloadPress', this.days.reload).on('onDayDetail', (scheduleModel) => {
      const params = { ...findTarget(datas), scheduleModel, learningMode };
      this.openPage('EdifyAlbumScheduleContent', params);
    });
    this.days.load();
  }

  private async readDays(): Promise<EdifyAlbumScheduleModel[]> {
    const { datas = {} } = this.getParams();
    // The ids are split off so that the body holds just settings; they travel in the first
    // argument of either call.
    const { courseId = 0, sessionId: _session, resourceId: _resource, resourceType: _type, ...settings } = datas;
    const body = { ...settings, viewAll: true };
    // Number() accepts an id given as text: '12' asks for the lessons of that course, while 0 or a
    // missing id asks for a preview made from the settings.
    const { data } =
      Number(courseId) > 0
        ? await EdifyApi.postEdifyCourseLesson({ courseId, deleted: true }, body)
        : await EdifyApi.postEdifyLessonsPreview(findTarget(datas), body);
    return EdifyAlbumScheduleModel.entitysWithArray(data);
  }
}
