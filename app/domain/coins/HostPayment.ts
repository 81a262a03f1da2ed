import { AppState } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { RechargePlugin, type Subscription } from '@/framework/host';
import type { PaymentResult } from '@/framework/host/HostModules';
import type { Commodity } from './records/CommodityEntity';

/** So long after the parent is back from the payment its result may take. */
const RESULT_TAKES_MS = 10_000;

/** The parent is in another app, or the app store asks for a password over this one. */
const AWAY = new Set<string | null | undefined>(['background', 'inactive']);

/** Whoever has a payment under way hears its result, also when its page has closed and another one is open. */
let tellPayer: ((result: PaymentResult) => void) | undefined;

interface HostPaymentOptions {
  /** Also called when the page has closed meanwhile; `order` is what was paid for, if that is certain. */
  onResult: (result: PaymentResult, order?: Commodity) => void;
  /** No result has come, or the page has closed without it: nobody knows whether it was paid. */
  onSilence?: () => void;
}

/**
 * Payments with money, which the host carries out: one at a time for each page. The host tells one listener how they end.
 * What nobody has started since the app runs is for the page in front of the parent.
 *
 *     private readonly payment = new HostPayment(this, { onResult: (result) => this.handlePayResult(result) });
 *
 *     this.payment.listen(); // when the page opens
 *     this.payment.payOrder(order);
 */
export class HostPayment {
  private isPaying = false;
  private order: Commodity | undefined;
  private patience: ReturnType<typeof setTimeout> | undefined;
  private appState: Subscription | undefined;

  constructor(
    private readonly page: BaseController,
    private readonly options: HostPaymentOptions,
  ) {
    page.on('return', () => this.listen());
    page.on('unmount', () => this.isPaying && this.giveUp());
  }

  listen(): void {
    const finish = (result: PaymentResult) => this.finish(result);
    RechargePlugin.onRechargeResult = (result) => (tellPayer ?? finish)(result);
  }

  /** Pays for what the server has signed, as it came. */
  payOrder(signed: Commodity, waitText?: string): void {
    const { trade, signStr } = signed;
    this.pay(() => RechargePlugin.pay({ trade, signStr }), waitText, signed);
  }

  /**
   * `start` answers whether the host can take payments. Another one under way keeps it from starting, and so does a page
   * above: it may tell that an earlier one has succeeded.
   */
  pay(start: () => boolean, waitText = '支付中...', order?: Commodity): void {
    if (this.isPaying || !this.page.mFocused) return;
    this.isPaying = start();
    if (!this.isPaying) {
      DApplication.showToast('当前版本不支持支付，请更新后重试');
      return;
    }
    // While an earlier one may still end, nobody knows which of them a result is about.
    this.order = tellPayer ? undefined : order;
    tellPayer = (result) => this.finish(result);
    DApplication.showWait(waitText, this.page);
    this.appState = AppState.addEventListener('change', () => this.waitForResult());
    this.waitForResult();
  }

  /** Some payments end without a result, such as when WeChat is closed. While the parent is there nobody waits. */
  private waitForResult(): void {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => {
      if (!AWAY.has(AppState.currentState)) this.giveUp();
    }, RESULT_TAKES_MS);
  }

  private giveUp(): void {
    this.stopWaiting();
    DApplication.showToast('未收到支付结果，如已付款请勿重复支付');
    this.options.onSilence?.();
  }

  private stopWaiting(): void {
    this.isPaying = false;
    clearTimeout(this.patience);
    this.appState?.remove();
    DApplication.hideWait(this.page);
  }

  private finish(result: PaymentResult): void {
    const { order } = this;
    this.order = undefined;
    tellPayer = undefined;
    this.stopWaiting();
    this.options.onResult(result, order);
  }
}
