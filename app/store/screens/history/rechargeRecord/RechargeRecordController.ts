/*
 * Loads the recharge records in pages of 20 and passes them to the view, which reports back when
 * more rows or a reload are wanted. Missing `records` count as an empty page.
 */
import type { RechargeRecord } from '@/domain/coins/records/RechargeRecordEntity';
import { BaseController, DApplication } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { CoinApi } from '../../../api/CoinApi';
import { RechargeRecordView } from './RechargeRecordView';

/** Every time that coins were bought with money. */
export class RechargeRecordController extends BaseController<object, RechargeRecordView> {
  private readonly records = new PagedList<RechargeRecord>(this, {
    load: async (request) => {
      const { records, total } = await CoinApi.getRechargeRecord(await DApplication.getUserId(), request);
      return { rows: records ?? [], total };
    },
    show: (paged) => this.viewPage?.refreshRecords(paged),
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    // Waiting for the view comes first: `show` does nothing without a `viewPage`, so rows loaded
    // earlier could be lost.
    const page = await this.initPageView(RechargeRecordView);
    page.on('onLoadMore', this.records.loadMore).on('onReloadPress', this.records.reload);
    this.records.reload();
  }
}
