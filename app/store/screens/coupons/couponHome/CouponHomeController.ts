/*
 * Lists the user's coupons in one tab for each category, narrowed to a chosen state. The
 * categories are loaded first and open the tabs; a tab then reads its coupons piece by piece, with
 * its own code and the shared state in the query. Pressing a valid coupon leads to the mall. The
 * lists are read again after a return from the code page, or when a page above has reported a
 * change.
 */
import { type Coupon, CouponEntity } from '@/domain/coins/records/CouponEntity';
import { BaseController, DApplication, DJumpManager, JumpConsts, LoadedValue } from '@/framework';
import { rowsWith } from '@/framework/records/rowsWith';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { CoinApi } from '../../../api/CoinApi';
import { COUPON_STATES, CouponHomeView } from './CouponHomeView';

/** The user's coupons, by what they are good for and whether they still are. */
export class CouponHomeController extends BaseController<object, CouponHomeView> {
  /**
   * An index into COUPON_STATES that holds for all tabs. `load` reads it when it runs, so it must
   * be set before the tabs are reloaded.
   */
  private selectQuery = 0;
  private readonly tabs = new PagedTabs<CodedTab, Coupon>(this, {
    load: async ({ code: cat }, request) => {
      const query = { cat, status: COUPON_STATES[this.selectQuery]?.code, ...request };
      const { coupons, total } = await CoinApi.getCoupons(await DApplication.getUserId(), query);
      return { rows: coupons ?? [], total };
    },
    show: (shown) => this.viewPage?.reloadTabs(shown),
    limit: 20,
  });
  private readonly categories = new LoadedValue<CodedTab[]>(this, {
    load: async () => rowsWith((await CoinApi.getCouponCategories(await DApplication.getUserId())).cats, 'code'),
    show: ({ status }) => this.viewPage?.refreshStatus(status),
    follow: (categories) => this.tabs.open(categories),
  });
  private hasEnteredCode = false;
  /** A page above has used a coupon. */
  private readonly noteChange = reloadOnReturn(this, () => this.tabs.refreshAll());

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CouponHomeView);
    page
      .on('onPressQuery', (index) => this.select(index))
      .on('onChangeTab', this.tabs.change)
      .on('onRefresh', this.tabs.refresh)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onReloadPress', this.categories.reload)
      .on('onPressReload', this.tabs.reload)
      .on('onCouponCellPress', (coupon) => this.use(coupon))
      .on('onFooterPress', () => this.enterCode());
    this.categories.load();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /** A code may have brought a coupon also when its answer was lost, or led elsewhere. */
  override didFocus(): void {
    if (this.hasEnteredCode) this.tabs.refreshAll();
    // Cleared, so that a later return from another page doesn't read the lists again.
    this.hasEnteredCode = false;
  }

  override navRightButtonPress(): void {
    const params = { title: '优惠券', linkUrl: JumpConsts.COIN_DETAIL_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  private select(index: number): void {
    // Choosing the same state again would read every tab anew for the same query.
    if (index === this.selectQuery) return;
    this.selectQuery = index;
    this.viewPage?.reloadSelectQuery(index);
    this.tabs.reloadAll();
  }

  /** Coupons are spent where something is bought. */
  private use(coupon: Coupon): void {
    // The list also holds coupons that are used or expired; a press on one that isn't valid does
    // nothing.
    if (!new CouponEntity(coupon).isValid()) return;
    this.openPage('MallHome', { callback: this.noteChange });
  }

  private enterCode(): void {
    // Noted on the way out, because the code page gets no callback here by which it could report.
    this.hasEnteredCode = true;
    this.openPage('CouponCode');
  }
}
