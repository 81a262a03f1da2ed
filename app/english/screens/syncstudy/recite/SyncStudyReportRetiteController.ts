/*
 * Loads the recite report for the uid in the page's parameters, shows it in the view, and opens
 * the word choice with the words that the view sends.
 */
import { BaseController } from '@/framework';
import { EnglishApi } from '../../../api/EnglishApi';
import { type LessonReportParams, lessonReport } from '../lessonReport';
import { openWordChoice } from '../studyWords';
import { SyncStudyReportRetiteView } from './SyncStudyReportRetiteView';

/** How the child has recited a lesson. */
export class SyncStudyReportRetiteController extends BaseController<LessonReportParams, SyncStudyReportRetiteView> {
  /**
   * The uid is read at each load, so a reload asks for the same lesson; a missing one is sent as
   * 0.
   */
  private readonly report = lessonReport(this, EnglishApi.getSyncSutdyTextBookReciteReport);

  override async controllerMount({ title = '' }: LessonReportParams): Promise<void> {
    const page = await this.initPageView(SyncStudyReportRetiteView, { title });
    page.on('onReloadPress', this.report.reload).on('onPressReStudy', (words) => void openWordChoice(this, words));
    this.report.load();
  }
}
