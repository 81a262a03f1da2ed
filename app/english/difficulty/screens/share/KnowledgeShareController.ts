import { HearReadEvaluationEntity } from '../../records/HearReadEvaluationEntity';
import { ReportShareController } from './ReportShareController';
import { ReportShareView } from './ReportShareView';

interface KnowledgeShareParams {
  /** The newest first. */
  recordList?: object[];
  /** What was read. */
  name?: string;
  count?: number | string;
  reportTime?: string;
}

const MOST_EVALUATIONS = 7;

/** The picture of how a text was read aloud. It is there to be shared: the question where to comes at once. */
export class KnowledgeShareController extends ReportShareController<KnowledgeShareParams> {
  override async controllerMount(params: KnowledgeShareParams): Promise<void> {
    const { recordList, name = '', count = '', reportTime = '' } = params;
    const evaluations = HearReadEvaluationEntity.entitysWithArray(recordList).slice(0, MOST_EVALUATIONS);
    const page = await this.initPageView(ReportShareView, {
      name,
      count,
      period: reportTime,
      qr: 'qr_img.png',
      evaluations,
    });
    this.listenTo(page);
    this.onPressShare();
  }
}
