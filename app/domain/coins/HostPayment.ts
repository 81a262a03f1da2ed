import { AppState } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { RechargePlugin, type Subscription } from '@/framework/host';
import type { PaymentResult } from '@/framework/host/HostModules';
import { callOnce } from '@/widgets/flows/callOnce';
import { announceRecharge } from './afterPurchase';
import type { OpenOrders, Receipt } from './OpenOrders';
import { NO_RESULT, type PayOutcome, payOutcomeOf } from './payOutcome';
import { recharges } from './recharges';
import { type Commodity, CommodityEntity } from './records/CommodityEntity';

/** So long after the parent is back from the payment its result may take. */
export const RESULT_TAKES_MS = 10_000;

/** The parent is in another app, or the app store asks for a password over this one. */
const AWAY = new Set<string | null | undefined>(['background', 'inactive']);

export interface Payment {
  /** Answers whether the host can take payments. */
  start: () => boolean;
  /** In fen. */
  price?: number;
}

export interface EndedPayment extends Omit<PaymentResult, 'errCode'> {
  outcome: PayOutcome;
  /** The host's own number for it. */
  code?: number;
}

const REPAIRS = new Set<PayOutcome>(['repaired', 'repairedBefore', 'notRepaired']);

interface HostPaymentOptions {
  /** What the page sells, with its payments that nobody knows the end of. */
  orders: OpenOrders;
  /** Also called when the page has closed meanwhile. A success is about what the page sells; the price is in fen. */
  onResult: (ended: EndedPayment, price?: number) => void;
  /** No result has come, or the page has closed without it: nobody knows whether it was paid. */
  onSilence?: () => void;
}

interface Awaited {
  payer: HostPayment;
  price?: number;
  /** Another user may have signed in when its result comes. */
  owner?: string;
  /** Its result has come, and says nothing. A clear one may follow, until another payment begins. */
  isUnclear?: boolean;
}

/** For what the server has priced and signed: both go back as they came. */
export const toPayment = (order: Commodity): Payment => ({
  start: () => RechargePlugin.pay({ trade: order.trade, signStr: order.signStr }),
  price: new CommodityEntity(order).getSalePrice(),
});

/**
 * Payments with money, which the host carries out: one at a time for each page. The parent is asked first while an earlier
 * one for the same may still succeed.
 *
 *     private readonly payment = new HostPayment(this, { orders: recharges, onResult: (ended) => this.tell(ended) });
 *
 *     this.payment.listen(); // when the page opens
 *     await this.payment.pay(async () => toPayment(await this.readOrder()));
 */
export class HostPayment {
  /** The host tells how a payment has ended, and not which one. These have no result yet; the newest comes last. */
  private static awaited: Awaited[] = [];

  /** The parent waits for its result. */
  private current: Awaited | undefined;
  private patience: ReturnType<typeof setTimeout> | undefined;
  private appState: Subscription | undefined;

  constructor(
    private readonly page: BaseController,
    private readonly options: HostPaymentOptions,
  ) {
    page.on('return', () => this.listen());
    page.on('unmount', () => this.current && this.giveUp());
  }

  listen(): void {
    RechargePlugin.onRechargeResult = (result) => void this.hear(result);
  }

  // ---- Paying ----

  /** A page above may tell that an earlier payment has succeeded. */
  private get isFree(): boolean {
    return !this.current && this.page.mFocused;
  }

  /** `prepare` answers nothing where it comes to no payment. */
  async pay(prepare: () => Promise<Payment | undefined>, waitText = '支付中...'): Promise<void> {
    const last = this.isFree ? await this.options.orders.askFirst(this.page) : undefined;
    if (last?.paid) await this.tellEarlier(last.paid);
    else if (last) await this.begin(await prepare(), waitText);
  }

  private async begin(payment: Payment | undefined, waitText: string): Promise<void> {
    const { orders } = this.options;
    if (!payment || !this.isFree) return;
    const owner = await callOnce(this.page, async () => {
      if (!this.isRecharge) await this.tellRecharge();
      return orders.begin();
    });
    if (!owner) return;
    const begun = this.run(payment, waitText);
    if (begun) {
      const silent = HostPayment.awaited.filter(({ isUnclear }) => !isUnclear);
      HostPayment.awaited = [...silent, Object.assign(begun, { owner })];
    } else await orders.end(undefined, owner);
  }

  /** A recharge that was paid in silence is told before something else is paid: the next success isn't about it. */
  private async tellRecharge(): Promise<void> {
    const receipt = await recharges.findPaid();
    if (!receipt) return;
    HostPayment.awaited = HostPayment.awaited.filter(({ payer }) => !payer.isRecharge);
    await recharges.end(receipt);
    DApplication.showToast('充值成功');
    void announceRecharge(this.page);
  }

  /** The server has a receipt of it. A result that still comes says nothing new. */
  private async tellEarlier(receipt: Receipt): Promise<void> {
    const { orders } = this.options;
    HostPayment.awaited = HostPayment.awaited.filter(({ payer }) => payer.options.orders !== orders);
    await this.tell({ outcome: 'success' }, receipt);
  }

  /** Lets the host do something whose end it tells in the same way, such as a repair. */
  run({ start, price }: Payment, waitText: string): Awaited | undefined {
    if (!this.isFree) return undefined;
    if (!start()) {
      DApplication.showToast('当前版本不支持支付，请更新后重试');
      return undefined;
    }
    this.current = { payer: this, price };
    DApplication.showWait(waitText, this.page);
    this.appState = AppState.addEventListener('change', () => this.waitForResult());
    this.waitForResult();
    return this.current;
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
    DApplication.showToast(NO_RESULT);
    this.options.onSilence?.();
  }

  private stopWaiting(): void {
    this.current = undefined;
    clearTimeout(this.patience);
    this.appState?.remove();
    DApplication.hideWait(this.page);
  }

  // ---- Its result ----

  private get isRecharge(): boolean {
    return this.options.orders === recharges;
  }

  /** Without the server nobody can tell which of them has succeeded: each stays in doubt. */
  private static get awaitsSeveralKinds(): boolean {
    return new Set(HostPayment.awaited.map(({ payer }) => payer.isRecharge)).size > 1;
  }

  /** Of several payments only a recharge can be told from the others: the server has a receipt of it. */
  private findMeant(outcome: PayOutcome, receipt: Receipt | undefined): Awaited | undefined {
    if (REPAIRS.has(outcome)) return undefined;
    const newest = HostPayment.awaited.at(-1);
    if (outcome !== 'success') return newest;
    const ofCoins = HostPayment.awaited.filter(({ payer }) => payer.isRecharge);
    // A recharge that isn't awaited any more may have brought its coins meanwhile.
    if (receipt && ofCoins.length > 0) return ofCoins.find(({ price }) => price === receipt.price) ?? ofCoins.at(-1);
    return HostPayment.awaited.findLast(({ payer }) => !payer.isRecharge) ?? newest;
  }

  /** The page that the parent is at hears of all payments. Some may have begun before the app was started anew. */
  private async hear({ errCode, ...result }: PaymentResult): Promise<void> {
    const outcome = payOutcomeOf(errCode);
    const ended = { ...result, outcome, code: errCode };
    const isPaid = outcome === 'success';
    const recharge = isPaid ? await recharges.lookUp() : {};
    if (!recharge && HostPayment.awaitsSeveralKinds) return this.giveUp();
    const receipt = recharge?.paid;
    const meant = this.findMeant(outcome, receipt);
    // Who has cancelled one of several may still pay each of them.
    const isCertain = isPaid || HostPayment.awaited.length === 1;
    if (outcome === 'unclear' && meant) meant.isUnclear = true;
    else if (isCertain) HostPayment.awaited = HostPayment.awaited.filter((other) => other !== meant);
    if (meant) {
      const { payer, price, owner } = meant;
      if (payer.current === meant) payer.stopWaiting();
      await payer.tell(ended, { price, ...receipt }, isCertain, owner);
    } else if (!isPaid || (receipt && this.isRecharge)) {
      if (this.current && !HostPayment.awaited.includes(this.current)) this.stopWaiting();
      await this.tell(ended, receipt);
    } else if (ended.msg) DApplication.showToast(ended.msg);
  }

  private async tell(ended: EndedPayment, paid?: Partial<Receipt>, isCertain = true, owner?: string): Promise<void> {
    const { orders, onResult } = this.options;
    const isPaid = ended.outcome === 'success';
    if (paid && isCertain && (isPaid || ended.outcome === 'failure'))
      await orders.end(isPaid ? paid : undefined, owner);
    onResult(ended, paid?.price);
  }
}
