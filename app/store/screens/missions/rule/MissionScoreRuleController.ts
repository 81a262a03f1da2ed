import { BaseController } from '@/framework';
import { MissionScoreRuleView } from './MissionScoreRuleView';

/** What coins are, and how they are earned and spent. */
export class MissionScoreRuleController extends BaseController<{ url?: string }, MissionScoreRuleView> {
  override async controllerMount({ url }: { url?: string }): Promise<void> {
    await this.initPageView(MissionScoreRuleView, { url });
  }
}
