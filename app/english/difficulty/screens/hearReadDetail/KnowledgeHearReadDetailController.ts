/*
 * Loads the reading report for the uid in the page's params and shows it in the page view. Reload
 * and play presses come back from the view as events, and the page's one sound serves them all.
 * The right bar button opens the share page with the report that was loaded last.
 */
import { BaseController, LoadedValue } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { describePeriod } from '../../records/days';
import { HearReadReport } from '../../records/HearReadEvaluationEntity';
import { KnowledgeHearReadDetailView } from './KnowledgeHearReadDetailView';

/** How the child has read a text aloud, day by day. */
export class KnowledgeHearReadDetailController extends BaseController<{ uid?: Id }, KnowledgeHearReadDetailView> {
  override readonly whenSwitched = 'close';
  private readonly sound = new PageSound(this);

  private readonly report = new LoadedValue<HearReadReport>(this, {
    load: async () =>
      HearReadReport.entityWithObject((await KnowledgeApi.getHearReadEvaluate(this.getParams().uid ?? 0)).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const { sound } = this;
    const page = await this.initPageView(KnowledgeHearReadDetailView, { sound });
    page.on('onReloadPress', this.report.reload).on('onPressPlay', (voiceUrl) => sound.play(voiceUrl));
    this.report.load();
  }

  override navRightButtonPress(): void {
    if (!this.report.value) return;
    const { recordList, text: name, count } = this.report.value;
    // The period is described from the list in its loaded order, as the detail view does.
    const reportTime = describePeriod(recordList);
    // toReversed gives a copy, so the kept report isn't turned round by sharing it twice.
    const params = { recordList: recordList.toReversed(), name, count, reportTime };
    this.openPage('KnowledgeShare', params);
  }
}
