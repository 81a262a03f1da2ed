/*
 * Loads the coin records in a single request of up to 1000 rows and hands them to the list view.
 */
import type { CoinRecord } from '@/domain/coins/records/CoinRecordEntity';
import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { MissionApi } from '../../../api/MissionApi';
import { MissionScoreProductReportView } from './MissionScoreProductReportView';

/** The coins that came and went, all at once. */
export class MissionScoreProductReportController extends BaseController<object, MissionScoreProductReportView> {
  private readonly records = new PagedList<CoinRecord>(this, {
    // A missing records field becomes an empty list. isOver is always true, so no further page
    // follows, whatever the number of rows.
    load: async (request) => ({
      rows: (await MissionApi.getCoinRecords(request)).records ?? [],
      isOver: true,
    }),
    show: (paged) => this.viewPage?.refreshDataSource(paged),
    limit: 1000,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MissionScoreProductReportView);
    page.on('onReloadPress', this.records.reload);
    // Comes after initPageView, because show passes rows on only if viewPage exists.
    this.records.reload();
  }
}
