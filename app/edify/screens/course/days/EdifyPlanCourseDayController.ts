/*
 * Supplies the day page of its base class with a title, a learning mode and tracks, all from the
 * params it was opened with. The tracks are a preview: the server gets the day's contents along
 * with the target.
 */
import { EdifyApi } from '../../../api/EdifyApi';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import type { EdifyAlbumScheduleContentModel } from '../../../records/EdifyAlbumScheduleModel';
import { LEARNING_TYPE } from '../../../records/learning';
import { type DayContentArgs, DayContentController } from './DayContentController';

interface CourseDayParams extends TargetParams {
  contents?: EdifyAlbumScheduleContentModel[];
  startDate?: string;
  learningMode?: string;
}

/** A day of a plan that has not been joined, from what it is made of. */
export class EdifyPlanCourseDayController extends DayContentController<CourseDayParams> {
  protected override get args(): DayContentArgs {
    const { startDate = '', learningMode = '' } = this.getParams();
    const isSplit = learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
    return { title: `${startDate}课程详情`, learningMode, isSplit };
  }

  protected override async readTracks(): Promise<object[] | undefined> {
    const params = this.getParams();
    // Missing contents are sent as an empty list, so the call is made either way.
    return (await EdifyApi.postEdifyLessonsDayPreview(findTarget(params), { contents: params.contents ?? [] })).data;
  }
}
