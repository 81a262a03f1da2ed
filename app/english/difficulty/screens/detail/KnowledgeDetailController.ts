/*
 * Loads one practice report by the uid in the page's params and shows it in the page view. The
 * view only sends events back: a reload press runs the loader again, a play press works the one
 * sound that the page shares with its view. The loaded report stays in the loader, and the right
 * bar button takes from there what it shares.
 */
import { BaseController, LoadedValue } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { PracticeReport } from '../../records/HearReadRecordEntity';
import { KnowledgeDetailView } from './KnowledgeDetailView';

/** How the child has practised a point of the library. */
export class KnowledgeDetailController extends BaseController<{ uid?: Id }, KnowledgeDetailView> {
  override readonly whenSwitched = 'close';
  private readonly sound = new PageSound(this);

  private readonly report = new LoadedValue<PracticeReport>(this, {
    load: async () =>
      PracticeReport.entityWithObject((await KnowledgeApi.getMemoryEvaluate(this.getParams().uid ?? 0)).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const { sound } = this;
    const page = await this.initPageView(KnowledgeDetailView, { sound });
    page.on('onReloadPress', this.report.reload).on('onPressPlay', (voiceUrl) => {
      // Pressing the clip that is playing pauses it, and any other press goes to play.
      if (sound.statusOf(voiceUrl) === 'playing') sound.pause();
      else sound.play(voiceUrl);
    });
    this.report.load();
  }

  override navRightButtonPress(): void {
    // Nothing can be shared before a report has loaded, so the press is ignored until then.
    if (!this.report.value) return;
    const { records: recordList, name, count } = this.report.value;
    this.openPage('KnowledgeMemoryShare', { recordList, name, count });
  }
}
