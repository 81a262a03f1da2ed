/*
 * Loads the coin records page by page and hands them to the view together with the balance, which
 * comes in the same answer. The paged list drives it: `load` keeps the balance aside, and `show`
 * passes it on with the rows.
 */
import type { CoinRecord } from '@/domain/coins/records/CoinRecordEntity';
import { BaseController, DApplication, DJumpManager, JumpConsts } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { CoinApi, type CoinRecords } from '../../../api/CoinApi';
import { CoinRecordView } from './CoinRecordView';

/** The user's coins: how many are bought, which expire, and where they came from and went. */
export class CoinRecordController extends BaseController<object, CoinRecordView> {
  /** What the newest page says of all coins. */
  private balance: CoinRecords = {};
  private readonly records = new PagedList<CoinRecord>(this, {
    load: async (request) => {
      // Everything in the answer except the rows counts as the balance, including `total`, which
      // also tells the list how many rows there are.
      const { records, ...balance } = await CoinApi.getCoinRecord(await DApplication.getUserId(), request);
      this.balance = balance;
      return { rows: records ?? [], total: balance.total };
    },
    show: (paged) => this.viewPage?.refreshRecords(paged, this.balance),
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    // The view must exist before the first load, as `show` skips a missing `viewPage`.
    const page = await this.initPageView(CoinRecordView);
    page.on('onLoadMore', this.records.loadMore).on('onReloadPress', this.records.reload);
    this.records.reload();
  }

  override navRightButtonPress(): void {
    const params = { title: 'Vel币明细', linkUrl: JumpConsts.COIN_DETAIL_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }
}
