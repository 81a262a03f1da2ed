import { type EndedPayment, HostPayment } from '@/domain/coins/HostPayment';
import { OpenOrders } from '@/domain/coins/OpenOrders';
import type { PayOutcome } from '@/domain/coins/payOutcome';
import { BaseController, DApplication } from '@/framework';
import { RechargePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { CommonPayView, type PayWay } from './CommonPayView';

interface CommonPayParams {
  productId: Id;
  bannerUrl?: string;
  name?: string;
  describe?: string;
  /** In fen. */
  price?: number;
}

const PAY_WAYS: PayWay[] = [{ type: 'wx', name: '微信支付', icon: 'icon_pay_wx.png' }];

/** Where the host says nothing. Whatever else has come of a payment, it may have been paid. */
const TEXTS: Partial<Record<PayOutcome, string>> = { success: '支付成功', failure: '支付失败' };

/** Buys one product with money. The host carries the payment out. */
export class CommonPayController extends BaseController<CommonPayParams, CommonPayView> {
  private readonly payment = new HostPayment(this, {
    orders: new OpenOrders({ what: `product ${this.getParams().productId}`, records: '微信账单' }),
    onResult: (ended) => this.handleResult(ended),
  });

  override async controllerMount({ bannerUrl, name, describe, price = 0 }: CommonPayParams): Promise<void> {
    const page = await this.initPageView(CommonPayView, {
      bannerUrl,
      name,
      describe,
      price,
    });
    page.on('onPayPress', () => void this.pay()).on('onCellPress', (index) => page.refreshPayType(PAY_WAYS, index));
    page.refreshPayType(PAY_WAYS, 0);
    this.payment.listen();
  }

  private pay(): Promise<void> {
    const start = () => RechargePlugin.pay(RechargePlugin.WX_PAY, this.getParams().productId);
    return this.payment.pay(async () => ({ start }));
  }

  /** Whoever has closed the page learns of it, too, and doesn't pay again. */
  private handleResult({ outcome, msg }: EndedPayment): void {
    if (outcome === 'success' && this.controllerIsActive) this.viewPage?.refreshPayStateSuccess();
    DApplication.showToast(msg || (TEXTS[outcome] ?? '支付异常,请联系客服咨询问题'));
  }
}
