import { AppState } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { RechargePlugin, type Subscription } from '@/framework/host';
import type { PaymentResult } from '@/framework/host/HostModules';
import type { Commodity } from './records/CommodityEntity';

/** So long after the parent is back from the payment its result may take. */
const RESULT_TAKES_MS = 10_000;

/** What the host is being paid for. The page that asked for it may have closed when the result comes. */
let order: Commodity | undefined;

interface HostPaymentOptions {
  /** Also called for what a closed page has started; `order` is what was paid for. */
  onResult: (result: PaymentResult, order?: Commodity) => void;
  /** No result has come: nobody knows whether it was paid. */
  onSilence?: () => void;
}

/**
 * Payments with money, which the host carries out: one at a time for each page. The host tells one listener how they end;
 * the page in front of the parent is it.
 *
 *     private readonly payment = new HostPayment(this, { onResult: (result) => this.handlePayResult(result) });
 *
 *     this.payment.listen(); // when the page opens
 *     this.payment.payOrder(order);
 */
export class HostPayment {
  private isPaying = false;
  private patience: ReturnType<typeof setTimeout> | undefined;
  private appState: Subscription | undefined;

  constructor(
    private readonly page: BaseController,
    private readonly options: HostPaymentOptions,
  ) {
    page.on('return', () => this.listen());
    page.on('unmount', () => this.stopWaiting());
  }

  listen(): void {
    RechargePlugin.onRechargeResult = (result) => this.finish(result);
  }

  /** Pays for what the server has signed, as it came. */
  payOrder(signed: Commodity, waitText?: string): void {
    const { trade, signStr } = signed;
    this.pay(() => {
      order = signed;
      return RechargePlugin.pay({ trade, signStr });
    }, waitText);
  }

  /** `start` answers whether the host can take payments. Another one under way keeps it from starting. */
  pay(start: () => boolean, waitText = '支付中...'): void {
    if (this.isPaying) return;
    this.isPaying = start();
    if (!this.isPaying) {
      DApplication.showToast('当前版本不支持支付，请更新后重试');
      return;
    }
    DApplication.showWait(waitText, this.page);
    this.appState = AppState.addEventListener('change', () => this.waitForResult());
    this.waitForResult();
  }

  /** Some payments end without a result, such as when WeChat is closed. While the parent is there nobody waits. */
  private waitForResult(): void {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => {
      if (AppState.currentState === 'background') return;
      this.stopWaiting();
      DApplication.showToast('未收到支付结果，如已付款请勿重复支付');
      this.options.onSilence?.();
    }, RESULT_TAKES_MS);
  }

  private stopWaiting(): void {
    this.isPaying = false;
    clearTimeout(this.patience);
    this.appState?.remove();
    DApplication.hideWait(this.page);
  }

  private finish(result: PaymentResult): void {
    const paidFor = order;
    order = undefined;
    this.stopWaiting();
    this.options.onResult(result, paidFor);
  }
}
