import { BaseController, DApplication } from '@/framework';
import { RechargePlugin } from '@/framework/host';
import { CommonPayView, type PayWay } from './CommonPayView';

interface CommonPayParams {
  productId: number | string;
  bannerUrl?: string;
  name?: string;
  describe?: string;
  /** In fen; a text when the page was opened from another container. */
  price?: number | string;
}

const PAY_WAYS: PayWay[] = [{ type: 'wx', name: '微信支付', icon: 'icon_pay_wx.png' }];

/** Buys one product with money. The host carries the payment out. */
export class CommonPayController extends BaseController<CommonPayParams> {
  private page: CommonPayView | undefined;
  private isPaying = false;

  override async controllerMount({ bannerUrl, name, describe, price }: CommonPayParams): Promise<void> {
    const page = await this.initPageView(CommonPayView, {
      bannerUrl,
      name,
      describe,
      price: Number(price) || 0,
    });
    this.page = page;
    page.on('onPayPress', () => this.pay()).on('onCellPress', (index) => page.refreshPayType(PAY_WAYS, index));
    page.refreshPayType(PAY_WAYS, 0);
    RechargePlugin.onRechargeResult = this.safeCallback((result) => this.handleResult(result));
  }

  private pay(): void {
    // The host may take a moment to show its payment page.
    if (this.isPaying) return;
    this.isPaying = RechargePlugin.pay(RechargePlugin.WX_PAY, this.getParams().productId);
    if (this.isPaying) DApplication.showWait('支付中...', this);
    else DApplication.showToast('当前版本不支持微信支付，请更新后重试');
  }

  private handleResult({ errCode, msg = '' }: { errCode: number; msg?: string }): void {
    this.isPaying = false;
    if (errCode === 0) this.page?.refreshPayStateSuccess();
    DApplication.showToast(msg);
    DApplication.hideWait(this);
  }
}
