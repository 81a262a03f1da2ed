/*
 * Loads the test report of a lesson, plays the audio of its sentences and pushes its words to a
 * device. One PageSound is used here for playing and also given to the view, which passes it on to
 * its cells.
 */
import { BaseController } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import { EnglishApi } from '../../../api/EnglishApi';
import { LetterUtil } from '../../../flows/LetterUtil';
import { type LessonReportParams, lessonReport } from '../lessonReport';
import { findStudyWords } from '../studyWords';
import { SyncStudyReportTestView } from './SyncStudyReportTestView';

/** How the child has read the sentences and words of a lesson in its test. */
export class SyncStudyReportTestController extends BaseController<LessonReportParams, SyncStudyReportTestView> {
  private readonly sound = new PageSound(this);
  private readonly report = lessonReport(this, EnglishApi.getSyncSutdyTextBookTestReport);

  override async controllerMount({ title = '' }: LessonReportParams): Promise<void> {
    const { sound } = this;
    const page = await this.initPageView(SyncStudyReportTestView, { title, sound });
    page
      .on('onReloadPress', this.report.reload)
      .on('onPressPlay', (audioUrl) => sound.play(audioUrl))
      .on('onPressStudy', () => {
        // Read at the press and not at mounting, so after a reload the newest words are pushed.
        // Without a report the list is empty, and words not marked as alphabetWord are left out.
        const words = findStudyWords(this.report.value?.words ?? []);
        void LetterUtil.pushToDevice(words, LetterUtil.type.word, 0, this);
      });
    this.report.load();
  }
}
