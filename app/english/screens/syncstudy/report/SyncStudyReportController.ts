/*
 * Runs the page of an earlier lesson: loads its report by the uid in the parameters, and opens the
 * word choice, reciting or the test when the view asks for it.
 */
import { BaseController } from '@/framework';
import { EnglishApi } from '../../../api/EnglishApi';
import { type LessonReportParams, lessonReport } from '../lessonReport';
import { openWordChoice } from '../studyWords';
import { SyncStudyReportView } from './SyncStudyReportView';

/** How the child has learned an earlier lesson. */
export class SyncStudyReportController extends BaseController<LessonReportParams, SyncStudyReportView> {
  private readonly report = lessonReport(this, EnglishApi.getSyncSutdyTextBookReport);

  override async controllerMount({ title = '' }: LessonReportParams): Promise<void> {
    const page = await this.initPageView(SyncStudyReportView, { title });
    // Reciting and test open with the uid and title of the report itself, as there is no textbook
    // here to take a titleId from.
    page
      .on('onReloadPress', this.report.reload)
      .on('onPressReStudy', (words) => void openWordChoice(this, words))
      .on('onPressReciteDetail', ({ uid, title: lesson }) =>
        this.openPage('SyncStudyReportRetite', { uid, title: lesson }),
      )
      .on('onPressTestDetail', ({ uid, title: lesson }) =>
        this.openPage('SyncStudyReportTest', { uid, title: lesson }),
      );
    // Comes last, so that the view and its handlers are in place before the report is shown.
    this.report.load();
  }
}
