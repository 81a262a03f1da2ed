import { announceRecharge } from '@/domain/coins/afterPurchase';
import { CoinApi } from '@/domain/coins/CoinApi';
import { HostPayment } from '@/domain/coins/HostPayment';
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { servicePathOf } from '@/domain/coins/servicePathOf';
import { BaseController, DApplication, DJumpManager, JumpConsts, LoadedValue } from '@/framework';
import type { PaymentResult } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { tellRecharge } from '../../../flows/tellRecharge';
import { RechargePayView, type ShownPayWay } from './RechargePayView';

/** Pays for coins with money, in the way that the parent chooses. */
export class RechargePayController extends BaseController<{ uid: Id }, RechargePayView> {
  private readonly order = new LoadedValue<Commodity>(this, {
    load: () => this.readOrder(),
    show: (order) => this.viewPage?.refreshView(order),
  });
  private readonly payment = new HostPayment(this, {
    onResult: (result, order) => this.handlePayResult(result, order),
    onSilence: () => void announceRecharge(this),
  });

  override async controllerMount({ uid }: { uid: Id }): Promise<void> {
    this.mUid = uid;
    const page = await this.initPageView(RechargePayView);
    page
      .on('onEnterPress', (payWay) => void this.handleOnEnterPress(payWay))
      .on('onCoursePress', () => this.handleOnCoursePress())
      .on('onReloadPress', this.order.reload);
    this.payment.listen();
    this.order.load();
  }

  private readOrder(payChannel?: string): Promise<Commodity> {
    const { path } = servicePathOf(CommodityEntity.TYPE_SERVICE, this.mUid);
    return CoinApi.getServiceDetail(path, { ...(payChannel && { payChannel }) });
  }

  /** Each way has an order of its own, which is paid once. It may cost something else by now. */
  private async handleOnEnterPress({ code }: ShownPayWay): Promise<void> {
    const shown = new CommodityEntity(this.order.value);
    const order = await callOnce(this, () => this.readOrder(code));
    if (!order || !this.controllerIsActive) return;
    const signed = new CommodityEntity(order);
    if (!signed.isDisableOrder() && signed.getSalePrice() === shown.getSalePrice()) this.payment.payOrder(order);
    else {
      DApplication.showToast('价格有变化，请重新确认');
      this.order.refresh();
    }
  }

  private handleOnCoursePress(): void {
    const params = { title: 'Apple Store支付教程', linkUrl: JumpConsts.IAP_COURSE_URL };
    void DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, this);
  }

  private handlePayResult(result: PaymentResult, order: Commodity | undefined): void {
    const onLeave = () => {
      this.emitCallbackListener('onSuccess');
      this.dissmissViewController();
    };
    void tellRecharge(this, { result, order, onLeave });
  }
}
