import { DApplication } from '@/framework';
import { ShareCardController } from '../../../share/ShareCardController';
import { SubjectOralShareView } from './SubjectOralShareView';

interface OralShareParams {
  /** The average of the practice. */
  overall: number;
  /** Of the sentences. */
  count: number;
  /** Of the theme. */
  title?: string;
}

/** The card of a practice that went well. */
export class SubjectOralShareViewController extends ShareCardController<OralShareParams> {
  override readonly whenSwitched = 'close';
  override async controllerMount({ overall, count, title = '' }: OralShareParams): Promise<void> {
    const baby = (await DApplication.getCurrentBabyInfo()) ?? undefined;
    await this.showCard(SubjectOralShareView, { overall, count, title, baby });
  }
}
