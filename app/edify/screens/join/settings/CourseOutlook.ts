/*
 * Asks the server what the present settings of a course lead to: the daily maximum, the number of
 * tracks, the first days and the tips. It keeps no course itself but reads it through
 * `findCourse`, hands display values to `show` and corrections of the course to `change`. A
 * refresh runs in two steps, because the first may change settings that the second sends.
 */
import { type BaseController, LatestCall } from '@/framework';
import { EdifyApi } from '../../../api/EdifyApi';
import type { CourseTarget } from '../../../records/CourseTarget';
import { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';

interface Outlook {
  /** The most tracks that a day can bring. */
  maxNewLearingNum: number;
  tips: string[];
  /** The first days. */
  coursePlanData: EdifyAlbumScheduleModel[];
}

interface OutlookOptions {
  /**
   * Called again for each reading, since a change puts a new course in place of the old one.
   */
  findCourse: () => EdifyCoursePlanModel;
  /** It follows from the others. */
  change: (changes: Partial<EdifyCoursePlanModel>) => void;
  findTarget: () => CourseTarget;
  /** An ended course that begins again. */
  restarted?: number | string;
  show: (outlook: Partial<Outlook>) => void;
}

/** What a course's settings lead to, asked anew after each change. Only the latest answer of each kind is shown. */
export class CourseOutlook {
  private readonly maxCall: LatestCall;
  private readonly countCall: LatestCall;
  private readonly previewCall: LatestCall;
  private readonly tipsCall: LatestCall;

  constructor(
    page: BaseController,
    private readonly options: OutlookOptions,
  ) {
    this.maxCall = new LatestCall(page);
    this.countCall = new LatestCall(page);
    this.previewCall = new LatestCall(page);
    this.tipsCall = new LatestCall(page);
  }

  /**
   * The maximum may lower `newLearningNum`, so the preview and the tips wait for it; otherwise
   * they would describe a number that is no longer set.
   */
  async refresh(): Promise<void> {
    await Promise.all([this.quietly(this.loadMax), this.quietly(this.loadCount)]);
    await Promise.all([this.quietly(this.loadPreview), this.quietly(this.loadTips)]);
  }

  /**
   * A failure ends here in the log, so one failed request neither stops its neighbour nor keeps
   * the second step from running.
   */
  private async quietly(load: () => Promise<void>): Promise<void> {
    try {
      await load();
    } catch (failure) {
      Logger.info('The course is shown without some of its outlook.', failure);
    }
  }

  private get course(): EdifyCoursePlanModel {
    return this.options.findCourse();
  }

  /**
   * The loaders are arrow fields because `quietly` calls them detached from the object.
   */
  private readonly loadMax = async (): Promise<void> => {
    const { cycleNum, learningMode, lessonMode } = this.course;
    const target = this.options.findTarget();
    // Nothing has been gathered yet.
    if ('sessionId' in target && Number(target.sessionId) < 0) return;
    const body = { ...target, cycleNum, learningMode, lessonMode };
    const max = (await this.maxCall.run(() => EdifyApi.postCalcMaxNewLearningNum(body)))?.data;
    if (typeof max !== 'number') return;
    this.options.show({ maxNewLearingNum: max });
    // Read again after the wait, as the number may have changed meanwhile. With a maximum of 10,
    // both 0 and 15 become 10, while 8 stays; a maximum of 0 corrects nothing.
    const { newLearningNum } = this.course;
    if (max > 0 && (newLearningNum === 0 || newLearningNum > max)) this.options.change({ newLearningNum: max });
  };

  private readonly loadCount = async (): Promise<void> => {
    const answer = await this.countCall.run(() => EdifyApi.getEdifyCourseCount(this.options.findTarget()));
    if (answer) this.options.change({ tracksCnt: answer.data });
  };

  private readonly loadPreview = async (): Promise<void> => {
    const { course } = this;
    const { restarted: courseId, findTarget, show } = this.options;
    // Without times there is nothing to preview, so the days are emptied without a request.
    if (course.schedules.length === 0) {
      this.previewCall.forget();
      show({ coursePlanData: [] });
      return;
    }
    const body = { ...course.settings, viewAll: false };
    const answer = await this.previewCall.run(() =>
      courseId
        ? EdifyApi.postEdifyCourseLesson({ courseId, deleted: true }, body)
        : EdifyApi.postEdifyLessonsPreview(findTarget(), body),
    );
    if (answer) show({ coursePlanData: EdifyAlbumScheduleModel.entitysWithArray(answer.data) });
  };

  private readonly loadTips = async (): Promise<void> => {
    if (this.options.restarted) return;
    const { repeatNum, cycleNum, learningMode, lessonMode, newLearningNum } = this.course;
    const body = { ...this.options.findTarget(), repeatNum, cycleNum, learningMode, lessonMode, newLearningNum };
    const answer = await this.tipsCall.run(() => EdifyApi.postEdifyLessonsTips(body));
    // An answer without tips leaves the earlier ones in place.
    if (answer?.data?.tips?.length) this.options.show({ tips: answer.data.tips });
  };
}
