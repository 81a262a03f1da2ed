import { AppState } from 'react-native';
import { BaseController, DApplication } from '@/framework';
import { RechargePlugin, type Subscription } from '@/framework/host';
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

/** So long after the parent is back from the payment its result may take. */
const RESULT_TAKES_MS = 10_000;

/** Buys one product with money. The host carries the payment out. */
export class CommonPayController extends BaseController<CommonPayParams, CommonPayView> {
  private isPaying = false;
  private patience: Subscription | undefined;

  override async controllerMount({ bannerUrl, name, describe, price }: CommonPayParams): Promise<void> {
    const page = await this.initPageView(CommonPayView, {
      bannerUrl,
      name,
      describe,
      price: Number(price) || 0,
    });
    page.on('onPayPress', () => this.pay()).on('onCellPress', (index) => page.refreshPayType(PAY_WAYS, index));
    page.refreshPayType(PAY_WAYS, 0);
    RechargePlugin.onRechargeResult = this.safeCallback((result) => this.handleResult(result));
    this.endWithScreen(AppState.addEventListener('change', () => this.isPaying && this.waitForResult()));
  }

  private pay(): void {
    // The host may take a moment to show its payment page.
    if (this.isPaying) return;
    this.isPaying = RechargePlugin.pay(RechargePlugin.WX_PAY, this.getParams().productId);
    if (!this.isPaying) {
      DApplication.showToast('当前版本不支持微信支付，请更新后重试');
      return;
    }
    DApplication.showWait('支付中...', this);
    this.waitForResult();
  }

  /** Some payments end without a result, such as when WeChat is closed. While the parent is there nobody waits. */
  private waitForResult(): void {
    this.patience?.remove();
    this.patience = this.startTimer(() => {
      if (AppState.currentState === 'background') return;
      this.endPayment();
      DApplication.showToast('未收到支付结果，如已付款请勿重复支付');
    }, RESULT_TAKES_MS);
  }

  private endPayment(): void {
    this.isPaying = false;
    this.patience?.remove();
    DApplication.hideWait(this);
  }

  private handleResult({ errCode, msg }: { errCode: number; msg?: string }): void {
    const isPaid = errCode === 0;
    this.endPayment();
    if (isPaid) this.viewPage?.refreshPayStateSuccess();
    const text = msg || (isPaid ? '' : '支付失败');
    if (text) DApplication.showToast(text);
  }
}
