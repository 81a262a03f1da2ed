import { describePeriod } from '../../records/days';
import { HearReadRecordEntity } from '../../records/HearReadRecordEntity';
import { ReportShareController } from './ReportShareController';
import { ReportShareView } from './ReportShareView';

interface KnowledgeMemoryShareParams {
  recordList?: object[];
  /** Of the point. */
  name?: string;
  count?: number | string;
}

/** More of them make a picture that nobody reads. */
const MOST_ANSWERS = 10;

/** The picture of how a point was practised. */
export class KnowledgeMemoryShareController extends ReportShareController<KnowledgeMemoryShareParams> {
  override async controllerMount({ recordList, name = '', count = '' }: KnowledgeMemoryShareParams): Promise<void> {
    const records = HearReadRecordEntity.entitysWithArray(recordList);
    const page = await this.initPageView(ReportShareView, {
      name,
      count,
      period: describePeriod(records),
      qr: 'icon_mirelo_qr.png',
      answers: records.slice(0, MOST_ANSWERS),
    });
    this.listenTo(page);
  }
}
