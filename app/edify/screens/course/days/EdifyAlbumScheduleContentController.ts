/*
 * Supplies the day's page with the tracks of a schedule entry, read through one of two requests
 * depending on whether there is a course id.
 */
import { EdifyApi } from '../../../api/EdifyApi';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { type DayContentArgs, DayContentController } from './DayContentController';

interface ScheduleContentParams extends TargetParams {
  scheduleModel?: EdifyAlbumScheduleModel;
  learningMode?: string;
}

/** A day of a course, joined or not. */
export class EdifyAlbumScheduleContentController extends DayContentController<ScheduleContentParams> {
  protected override get args(): DayContentArgs {
    // Without a schedule or a start date the title is just 课程安排.
    const { scheduleModel, learningMode = '' } = this.getParams();
    return { title: `${scheduleModel?.startDate ?? ''}课程安排`, learningMode, isSplit: true };
  }

  protected override async readTracks(): Promise<object[] | undefined> {
    // A missing courseId counts as 0 and leads to the preview, which is asked for by the target
    // found in the params instead. Number() lets an id given as text be compared too. Without a
    // schedule an empty list of contents is sent, not undefined.
    const params = this.getParams();
    const { courseId = 0, scheduleModel } = params;
    const contents = scheduleModel?.contents ?? [];
    const { data } =
      Number(courseId) > 0
        ? await EdifyApi.postEdifyLessonsDay(courseId, { contents, deleted: true })
        : await EdifyApi.postEdifyLessonsDayPreview(findTarget(params), { contents });
    return data;
  }
}
