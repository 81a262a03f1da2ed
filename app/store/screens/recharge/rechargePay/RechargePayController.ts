/*
 * Runs the page where one coin offer is paid for in a chosen way. The offer is read for the way in
 * use and shown; choosing another way reads it again. A press on pay fetches a new order, compares
 * it with the one shown and hands it to the host. When the parent leaves the result, the opener is
 * told and the page closes.
 */
import { announceRecharge } from '@/domain/coins/afterPurchase';
import { type EndedPayment, HostPayment, type Payment, toPayment } from '@/domain/coins/HostPayment';
import { recharges } from '@/domain/coins/recharges';
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { tellNewPrice } from '@/domain/coins/tellNewPrice';
import { BaseController, DJumpManager, JumpConsts, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { CoinApi } from '../../../api/CoinApi';
import { servicePathOf } from '../../../flows/servicePathOf';
import { tellRecharge } from '../../../flows/tellRecharge';
import { findPayWays, type ShownPayWay } from './payWays';
import { RechargePayView } from './RechargePayView';

/** Pays for coins with money, in the way that the parent chooses. */
export class RechargePayController extends BaseController<{ uid: Id; onSuccess?: () => void }, RechargePayView> {
  /**
   * Undefined until the parent presses a way; `readOffer` then takes the first one, which is also
   * the one the view marks at the start.
   */
  private payWay: ShownPayWay | undefined;
  private readonly order = new LoadedValue<Commodity>(this, {
    load: () => this.readOffer(),
    show: (order) => this.viewPage?.refreshView(order),
  });
  private readonly payment = new HostPayment(this, {
    orders: recharges,
    onResult: (ended, price) => this.handlePayResult(ended, price),
    onSilence: () => void announceRecharge(this),
  });

  override async controllerMount({ uid }: { uid: Id }): Promise<void> {
    // Has to be set before `order.load()`, since `readOrder` builds its path from it.
    this.mUid = uid;
    const page = await this.initPageView(RechargePayView);
    page
      .on('onEnterPress', (payWay) => void this.payment.pay(() => this.prepare(payWay)))
      .on('onItemPress', (payWay) => this.choose(payWay))
      .on('onCoursePress', () => this.handleOnCoursePress())
      .on('onReloadPress', this.order.reload);
    this.payment.listen();
    this.order.load();
  }

  private readOrder(payChannel?: string): Promise<Commodity> {
    const { path } = servicePathOf(CommodityEntity.TYPE_SERVICE, this.mUid);
    // Without a channel the parameter is left out entirely, not sent as undefined.
    return CoinApi.getServiceDetail(path, { ...(payChannel && { payChannel }) });
  }

  /** A way to pay can have a price of its own. */
  private async readOffer(): Promise<Commodity> {
    // The first load reads twice: once without a channel to learn the ways, then with the code of
    // the first way for its price. Later loads reuse the ways already held and read once. The ways
    // are put back into each result, so the list stays the same while the price changes.
    const { payWays } = this.order.value ?? (await this.readOrder());
    const { code } = this.payWay ?? findPayWays(payWays)[0] ?? {};
    return { ...(await this.readOrder(code)), payWays };
  }

  private choose(payWay: ShownPayWay): void {
    // Set before the refresh, because `readOffer` takes the code from here.
    this.payWay = payWay;
    this.order.refresh();
  }

  /** Each order is paid once, and may cost something else by now. */
  private async prepare({ code }: ShownPayWay): Promise<Payment | undefined> {
    // Taken before the request, so the comparison is with the price that was on the page at the
    // press.
    const shown = new CommodityEntity(this.order.value);
    const order = await callOnce(this, () => this.readOrder(code));
    if (!order || !this.controllerIsActive) return undefined;
    const signed = new CommodityEntity(order);
    // Only an order that can still be bought, at an unchanged price, goes on to the host. Shown at
    // 30 and now 28 also stops here: a lower price has to be seen and confirmed too.
    if (!signed.isDisableOrder() && signed.getSalePrice() === shown.getSalePrice()) return toPayment(order);
    tellNewPrice();
    this.order.refresh();
    return undefined;
  }

  private handleOnCoursePress(): void {
    const params = { title: 'Apple Store支付教程', linkUrl: JumpConsts.IAP_COURSE_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  private handlePayResult(ended: EndedPayment, price: number | undefined): void {
    // The opener is told before the page closes, while this controller is still there to emit.
    const onLeave = () => {
      this.emitCallbackListener('onSuccess');
      this.dissmissViewController();
    };
    void tellRecharge(this, { ended, price, onLeave });
  }
}
