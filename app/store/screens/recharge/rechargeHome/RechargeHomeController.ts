/*
 * Runs the screen that lists coin offers and starts their payment. The loaded options go to the
 * view, and a pressed offer takes one of two ways: through the host's payment here, or on the page
 * `RechargePay`. Results of payments started here, and of repairs of purchases that were left
 * over, arrive in `handlePayResult`, which picks the message and the follow-up. `noteRecharge` is
 * shared by the ways out of a payment, so that the rest of the app and the opener hear of the new
 * coins once the parent returns.
 */
import { announceRecharge } from '@/domain/coins/afterPurchase';
import { type EndedPayment, HostPayment, type Payment, RESULT_TAKES_MS, toPayment } from '@/domain/coins/HostPayment';
import { NO_RESULT } from '@/domain/coins/payOutcome';
import { recharges } from '@/domain/coins/recharges';
import { CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { tellNewPrice } from '@/domain/coins/tellNewPrice';
import { BaseController, DApplication, DJumpManager, JumpConsts, LoadedValue } from '@/framework';
import { isAndroidHost, RechargePlugin, VLKNativePlugin } from '@/framework/host';
import type { RemainingOrder } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { UIKit } from '@/widgets/UIKit';
import { CoinApi, type RechargeOption, type RechargeOptions } from '../../../api/CoinApi';
import { servicePathOf } from '../../../flows/servicePathOf';
import { tellRecharge } from '../../../flows/tellRecharge';
import { RechargeHomeView } from './RechargeHomeView';

const { cellTrack, clickTrack } = TrackDecorators;

/** Sells coins for money. On iPhones the app store takes the payment, unless the server says otherwise. */
export class RechargeHomeController extends BaseController<{ callback?: () => void }, RechargeHomeView> {
  /** A purchase of the app store that was paid for and never credited. */
  private remainOrder: RemainingOrder | undefined;
  /**
   * Holds the offers, and also `iap`, which `isAppStore` reads. The view gets both together, so
   * its rules match the way that a press will take.
   */
  private readonly options = new LoadedValue<RechargeOptions>(this, {
    load: () => CoinApi.getRechargeOpions(),
    show: (options) => this.viewPage?.refreshView(options, this.isAppStore),
  });
  /**
   * Used for new payments and for repairs alike. That is why `onResult` has to know the repair
   * outcomes as well as the ordinary ones.
   */
  private readonly payment = new HostPayment(this, {
    orders: recharges,
    onResult: (ended, price) => this.handlePayResult(ended, price),
    onSilence: () => void announceRecharge(this),
  });
  /**
   * Calling this doesn't announce anything at once: it arranges for `handleNotification` to run on
   * the return to this page. It is handed on as a plain function, as `onSuccess` or `onLeave`.
   */
  private readonly noteRecharge = reloadOnReturn(this, () => void this.handleNotification());

  /**
   * The view has to exist before handlers can be attached, hence the await first. Listening starts
   * before the check for leftover purchases, because a repair reports its outcome through
   * `payment`.
   */
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(RechargeHomeView);
    page
      .on('onEnterPress', (option) => void this.handleOnEnterPress(option))
      .on('onItemChange', (option) => this.handleOnItemChange(option))
      .on('onCoursePress', () => this.handleOnCoursePress())
      .on('onReloadPress', this.options.reload);
    this.addEventListener('updateMissionScorePoints', this.options.refresh);
    this.payment.listen();
    this.options.load();
    // `iapRechargeRemainOrder` opens a dialog on this page, so the answer goes through
    // `safeCallback`.
    RechargePlugin.checkIAPRechargeRemainOrder(this.safeCallback((answer) => this.iapRechargeRemainOrder(answer)));
  }

  @clickTrack()
  override navRightButtonPress(): void {
    this.openPage('RechargeRecord');
  }

  /**
   * The body is empty on purpose: the view keeps the selection itself, and the call is there for
   * the tracking decorator.
   */
  @cellTrack()
  handleOnItemChange(_option: RechargeOption): void {}

  @clickTrack()
  handleOnCoursePress(): void {
    const params = { title: 'App Store 绑定支付宝/微信支付教程', linkUrl: JumpConsts.IAP_COURSE_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  // ---- Paying ----

  private get isAppStore(): boolean {
    // Only an explicit `false` turns the app store off. On an iPhone, `iap` being true, missing or
    // not loaded yet gives true, and `iap: false` gives false. On Android the answer is false
    // whatever the server says.
    return !isAndroidHost() && this.options.value?.iap !== false;
  }

  /**
   * Without a device id the press ends in a toast and no payment starts. The way to pay is decided
   * at the press, from the options held at that moment.
   */
  async handleOnEnterPress(option: RechargeOption): Promise<void> {
    if (!(await VLKNativePlugin.getCurrentDeviceId())) DApplication.showToast('请绑定设备后充值');
    else if (this.isAppStore) await this.handleIOSPay(option);
    else this.handleAndroidPay(option);
  }

  /**
   * Also reached on iPhones when the server sends `iap: false`. No order is read here: the opened
   * page does that from `uid`, and calls `onSuccess` when its payment is through.
   */
  @cellTrack()
  handleAndroidPay({ uid = 0 }: RechargeOption): void {
    this.openPage('RechargePay', { uid, onSuccess: this.noteRecharge });
  }

  @cellTrack()
  handleIOSPay(option: RechargeOption): Promise<void> {
    return this.payment.pay(() => this.prepare(option), '正在充值中,请耐心等待...');
  }

  /**
   * Reads a fresh order for the offer and compares it with what the parent saw. The result is
   * undefined when there is nothing to pay: no order came, the page is no longer in front, or the
   * price has changed.
   */
  private async prepare({ uid = 0, price }: RechargeOption): Promise<Payment | undefined> {
    const { path } = servicePathOf(CommodityEntity.TYPE_SERVICE, uid);
    const order = await callOnce(this, () => CoinApi.getServiceDetail(path, { payChannel: 'IAP' }), {
      waitText: '加载中...',
    });
    // An earlier payment may have ended meanwhile.
    if (!order || !this.controllerIsActive || !this.mFocused) return undefined;
    // If the offer was shown at 30 and the order now says 33, the parent is told, the list is read
    // again and no payment is made. They have to press once more, at the new price.
    if (new CommodityEntity(order).getSalePrice() !== price) {
      tellNewPrice();
      this.options.refresh();
      return undefined;
    }
    // The server packs several notes into one text, parted by `*#*`: 'a*#*b' becomes the two notes
    // 'a' and 'b'. The payment waits until `onRead` is called; an empty text skips the dialog.
    const notes = order.confirmTips || undefined;
    if (notes) await new Promise<void>((onRead) => UIKit.showConfirmPayView(this, notes.split('*#*'), onRead));
    return toPayment(order);
  }

  /**
   * The three repair outcomes are answered here with dialogs of their own and never reach
   * `tellRecharge`. Of the others, all but 'failure' reload the offers, since the balance shown
   * with them may have changed.
   */
  private handlePayResult(ended: EndedPayment, price: number | undefined): void {
    const { outcome, info } = ended;
    if (outcome === 'repairedBefore') this.tellRepair('温馨提示', '当前订单已经修复过了');
    else if (outcome === 'repaired') {
      this.tellRepair('修复订单成功', '感谢您的等候，充值Vel币已到账，可在Vel币明细中查看');
      void recharges.end({});
      void announceRecharge(this);
    } else if (outcome === 'notRepaired') void this.showIAPRemainOrderFailed();
    else {
      if (outcome !== 'failure') this.options.refresh();
      if (outcome === 'toCheck') void this.askToCheck(info, price);
      else void this.tell(ended, price);
    }
  }

  private tell(ended: EndedPayment, price: number | undefined): Promise<void> {
    return tellRecharge(this, { ended, price, onLeave: this.noteRecharge, stays: true });
  }

  /** The app store doesn't know yet. The host asks again in any case, the parent may wait for the answer. */
  private async askToCheck(
    { prepayId = '', productId = '' }: EndedPayment['info'] = {},
    price?: number,
  ): Promise<void> {
    // Both callers below go through this, so the stored recharge is ended the same way whether or
    // not the parent is watching. Code 0 ends it with an empty object, a negative code with
    // undefined, and a positive code leaves it as it is.
    const check = (onAnswer: (code: number, msg?: string) => void) =>
      RechargePlugin.doCheckIAPRechargeUnusual(prepayId, productId, (errCode, msg) => {
        if (errCode <= 0) void recharges.end(errCode === 0 ? {} : undefined);
        onAnswer(errCode, msg);
      });
    const checkAndTell = (): void => {
      DApplication.showWait('', this);
      // Limits how long the wait covers the page, not the check itself. An answer that comes after
      // the toast is still handled below, where clearing the spent timer does nothing.
      const patience = setTimeout(() => {
        DApplication.hideWait(this);
        DApplication.showToast(NO_RESULT);
      }, RESULT_TAKES_MS);
      check((errCode, msg = '') => {
        clearTimeout(patience);
        DApplication.hideWait(this);
        if (errCode === 0) this.options.refresh();
        // 0 is told as a success and -1, say, as a failure. A positive code is neither, so no
        // result is told for it.
        if (errCode <= 0) void this.tell({ outcome: errCode === 0 ? 'success' : 'failure', msg }, price);
      });
    };
    // With the page no longer active there is no question to ask first, so the check starts
    // straight away.
    if (!this.controllerIsActive) {
      checkAndTell();
      return;
    }
    const question = '充值遇到问题？别急，小Velko查查是否支付成功！';
    const waits = await confirm(this, question, { title: '', enterTitle: '点击查看' });
    // Agreeing shows the wait and then the result. Declining still checks, but silently: a success
    // is only noted for the return to this page. The comparison with `false` keeps any other
    // answer out of that branch.
    if (waits) checkAndTell();
    else if (waits === false) check((errCode) => errCode === 0 && this.noteRecharge());
  }

  /** What the coins change elsewhere, once the parent is back from the payment. */
  private async handleNotification(): Promise<void> {
    // Awaited, so that the opener's callback runs after the announcement has finished.
    await announceRecharge(this);
    this.emitCallbackListener('callback');
  }

  // ---- Purchases that were never credited ----

  private iapRechargeRemainOrder({ remainOrders }: { remainOrders?: RemainingOrder[] } = {}): void {
    // One purchase is repaired at a time: the first in the list. Both its product and its receipt
    // are needed, because the host's repair call takes the two.
    const [order] = remainOrders ?? [];
    if (!order?.productId || !order.receipt) return;
    const message = '您有个Vel币充值订单异常，我们将尝试为您修复！请在该页面停留，稍等一会。';
    UIKit.showSingleButtonConfirmDialog(this, '温馨提示', message, '好的', () => {
      // Stored only once the button is pressed, and kept afterwards, so that a retry after a
      // failed repair can use the same order.
      this.remainOrder = order;
      this.repair('Vel币充值订单修复中,请稍候');
    });
  }

  /** Whether it has worked comes as the result of a payment. */
  private repair(waitText: string): void {
    const { productId, receipt } = this.remainOrder ?? {};
    if (!productId || !receipt) return;
    // The host call hands back nothing to wait for, so `start` reports true at once. The real
    // outcome comes later, in `handlePayResult`.
    const start = (): boolean => {
      RechargePlugin.doIAPRechargeRemainOrder(productId, receipt);
      return true;
    };
    this.payment.run({ start }, waitText);
  }

  private tellRepair(title: string, message: string): void {
    UIKit.showSingleButtonConfirmDialog(this, title, message, '好的');
  }

  private async showIAPRemainOrderFailed(): Promise<void> {
    const buttons = { title: '修复订单失败', cancelTitle: '联系客服', enterTitle: '重新尝试' };
    const triesAgain = await confirm(this, '没有发现修复订单号，如有疑问，请重新尝试或联系客服', buttons);
    if (triesAgain) {
      // The host is asked again first, but its answer isn't read: `repair` takes the order already
      // kept in `remainOrder`.
      RechargePlugin.checkIAPRechargeRemainOrder(this.safeCallback(() => this.repair('Vel币充值订单修复中,请稍候...')));
    } else if (triesAgain === false) this.openPage(DJumpManager.NATIVE_QIYU_SERVICE_HOME_CODE);
  }
}
