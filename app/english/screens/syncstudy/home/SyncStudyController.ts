/*
 * Runs the page with one tab for each subject, where a tab holds the chosen textbook and its
 * report as a single row. PagedTabs loads the rows and hands its state to the view, whose events
 * come back as tab changes, reloads or pages to open. The view has to be there before the first
 * tab is opened, or its state would have nowhere to go.
 */
import { BaseController, MODULE_CODE } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EnglishApi } from '../../../api/EnglishApi';
import { SyncBookReportEntity } from '../../../records/SyncBookReportEntity';
import { SyncTextBookEntity } from '../../../records/SyncTextBookEntity';
import { openWordChoice } from '../studyWords';
import { SyncStudyView } from './SyncStudyView';

interface SubjectTab extends CodedTab {
  /**
   * Sent with the request for the textbook, so it decides whose book comes back.
   */
  type: 'en' | 'cn';
}

/** The textbook that the child follows in a subject, with how the current lesson goes. */
export interface CurrentLesson {
  textbook: SyncTextBookEntity;
  report: SyncBookReportEntity;
}

const SUBJECTS: SubjectTab[] = [
  { ...MODULE_CODE.SYNC_STUDY_ENGLISH, type: 'en' },
  { ...MODULE_CODE.SYNC_STUDY_CHINESE, type: 'cn' },
];

export class SyncStudyController extends BaseController<object, SyncStudyView> {
  /** Each subject has one lesson at a time, or none as long as nobody has chosen its textbook. */
  private readonly tabs = new PagedTabs<SubjectTab, CurrentLesson>(this, {
    // The two requests can't run side by side: the report is asked for with the uid that the first
    // answer brings.
    load: async ({ type }) => {
      const textbook = SyncTextBookEntity.entityWithObject((await EnglishApi.getSyncSutdyTextBook(type)).data);
      // No textbook is an empty, finished list and not a failure; the view tells the two apart by
      // the status.
      if (!textbook.uid) return { rows: [], isOver: true };
      const { data } = await EnglishApi.getSyncSutdyTextBookReport(textbook.uid);
      return { rows: [{ textbook, report: SyncBookReportEntity.entityWithObject(data) }], isOver: true };
    },
    show: (shown) => this.viewPage?.refreshData(shown),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(SyncStudyView);
    // Reciting and test open with the titleId and titleName of the textbook, which stand for the
    // current lesson. The history opens with the uid and title of the book itself.
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onChangeTab', this.tabs.change)
      .on('onPressReload', this.tabs.reload)
      .on('onPressHistoryDetail', ({ uid, title }) => this.openPage('SyncStudyUinits', { uid, title }))
      .on('onPressReciteDetail', ({ titleId: uid, titleName: title }) =>
        this.openPage('SyncStudyReportRetite', { uid, title }),
      )
      .on('onPressTestDetail', ({ titleId: uid, titleName: title }) =>
        this.openPage('SyncStudyReportTest', { uid, title }),
      )
      .on('onPressReStudy', (words) => void openWordChoice(this, words));
    // Names the same subject as the tab at index 0, which is opened next.
    this.mModuleCode = MODULE_CODE.SYNC_STUDY_ENGLISH.code;
    this.tabs.open(SUBJECTS, 0);
  }

  @TrackDecorators.clickTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }
}
