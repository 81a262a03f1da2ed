import { announceOrder } from '@/domain/coins/afterPurchase';
import { CoinApi } from '@/domain/coins/CoinApi';
import {
  type Commodity,
  CommodityEntity,
  type CouponCategory,
  NO_CHOICE,
  type SvipRight,
} from '@/domain/coins/records/CommodityEntity';
import { servicePathOf } from '@/domain/coins/servicePathOf';
import { showPayResult } from '@/domain/coins/showPayResult';
import {
  BaseController,
  DApplication,
  DJumpManager,
  type Failure,
  failureText,
  type Loaded,
  LoadedValue,
} from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { confirm } from '@/widgets/flows/confirm';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { unansweredOrders } from '../../../flows/unansweredOrders';
import { CommodityPayView, type QuickCoupon } from './CommodityPayView';

const { cellTrack, clickTrack } = TrackDecorators;

interface CommodityPayParams {
  uid: Id;
  /** One of the kinds of `CommodityEntity`; a service without. */
  type?: string;
  /** Coupons are switched off at first. */
  disableCoupon?: boolean;
}

/** What the buyer wants taken off. */
interface Choice {
  couponIds: Id[];
  isCouponOff: boolean;
  right: Id;
}

/**
 * Buys one thing with coins. The server says what it costs with the coupon and the right that were chosen, and signs it:
 * only that can be ordered, at the price shown, and once. Whatever happens to an order, the next one starts from a price
 * that was asked for after it.
 */
export class CommodityPayController extends BaseController<CommodityPayParams, CommodityPayView> {
  private type: string = CommodityEntity.TYPE_SERVICE;
  /** What the price shown was asked for with, and what was chosen since. */
  private shown: Choice = { couponIds: [], isCouponOff: false, right: NO_CHOICE };
  private wanted = this.shown;
  private canPay = false;
  private isOrdering = false;
  private isOrdered = false;
  private hasTold = false;
  /** An earlier order of the same may have been paid. */
  private isInDoubt = false;
  /** Why the last order wasn't answered, until the parent knows. */
  private failure: Failure | undefined;
  private readonly preview = new LoadedValue<Commodity>(this, {
    load: () => this.readPreview(),
    show: (preview) => this.show(preview),
  });
  /** There are more coins, or fewer. What is being ordered is left alone. */
  private readonly noteCoins = reloadOnReturn(this, () => {
    if (!this.isOrdering && !this.isOrdered) this.preview.refresh();
  });

  override async controllerMount({ uid, type, disableCoupon = false }: CommodityPayParams): Promise<void> {
    this.mUid = uid;
    this.type = type || this.type;
    this.wanted = { ...this.wanted, isCouponOff: disableCoupon };
    const page = await this.initPageView(CommodityPayView);
    page
      .on('onEnterPress', () => this.handleOnEnterPress())
      .on('onCouponCellPress', (category) => this.handleOnCouponCellPress(category))
      .on('onAllCouponPress', (category) => this.handleOnAllCouponPress(category))
      .on('onSelectCellPress', (coupon) => this.handleOnSelectCellPress(coupon))
      .on('onSelectSvipRightsCellPress', (right) => this.onSelectSvipRightsCellPress(right))
      .on('onRechargePress', () => this.handleOnRechargePress())
      .on('onReloadPress', this.preview.refresh);
    this.addEventListener('updateMissionScorePoints', this.noteCoins);
    await unansweredOrders.load();
    this.preview.load();
  }

  /** However the page is left, its opener hears of what was bought. */
  override controllerUnmount(): void {
    this.tellOpener();
  }

  /** Who left while the server takes the order would not know whether to order again. */
  override canLeave(): boolean {
    return !this.isOrdering;
  }

  // ---- The price ----

  private readPreview(): Promise<Commodity> {
    const { couponIds, isCouponOff, right } = this.wanted;
    const { path, query } = servicePathOf(this.type, this.mUid);
    return CoinApi.getServiceDetail(path, {
      ...(couponIds.length > 0 && { selectedCouponIds: couponIds.join(',') }),
      ...(Number(right) > 0 && { selectedSvipRights: right }),
      ...query,
      disableCoupon: isCouponOff,
      enableVipRights: true,
    });
  }

  private show({ value, status, isOutdated = false }: Loaded<Commodity>): void {
    const preview = new CommodityEntity(value);
    const isNew = value !== undefined && status === 'ready' && !isOutdated;
    if (isNew) {
      this.shown = { ...this.wanted, couponIds: preview.getSelectedCouponIds() };
      if (value.tips) DApplication.showToast(value.tips);
    }
    const isSettled = isNew || isOutdated || status === 'failed';
    // Where the price for it could not be had, the last choice is as if it had not been made.
    if (isSettled) this.wanted = this.shown;
    this.viewPage?.refreshView({ value, status, isOutdated });
    this.allowPaying(isNew && preview.canOrder() && !this.isOrdering && !this.isOrdered);
    if (isSettled) void this.settleOrder(isNew ? value : undefined);
  }

  private allowPaying(canPay: boolean): void {
    this.canPay = canPay;
    this.viewPage?.refreshButton(canPay);
  }

  private choose(choice: Partial<Choice>): void {
    this.wanted = { ...this.wanted, ...choice };
    this.preview.refresh();
  }

  private chooseCoupon(uid: Id): void {
    const isNone = isSameId(uid, NO_CHOICE);
    this.choose({ couponIds: isNone ? [] : [uid], isCouponOff: isNone });
  }

  @clickTrack()
  handleOnCouponCellPress(categoryCoupon: CouponCategory): void {
    const params = {
      categoryCoupon,
      selectedCouponIds: this.shown.couponIds,
      callback: ({ selectedUid }: { selectedUid: Id }) => this.chooseCoupon(selectedUid),
    };
    void DJumpManager.doJump({ code: 'SelectCoupon', params }, this);
  }

  @clickTrack()
  handleOnAllCouponPress(category: CouponCategory): void {
    this.handleOnCouponCellPress(category);
  }

  @cellTrack()
  handleOnSelectCellPress({ uid }: QuickCoupon): void {
    this.chooseCoupon(uid);
  }

  @clickTrack()
  onSelectSvipRightsCellPress({ value = NO_CHOICE }: SvipRight): void {
    this.choose({ right: value });
  }

  @clickTrack()
  handleOnRechargePress(): void {
    void DJumpManager.doJump({ code: 'RechargeHome', params: { callback: this.noteCoins } }, this);
  }

  // ---- The order ----

  @clickTrack()
  handleOnEnterPress(): void {
    const preview = this.preview.value;
    if (!preview?.trade || !this.canPay) return;
    const { jump } = preview.trade;
    if (new CommodityEntity(preview).lacksRight()) DApplication.showToast('请选择权益');
    else if (jump?.code) void DJumpManager.doJump(jump, this);
    else void this.openAgreement();
  }

  private async openAgreement(): Promise<void> {
    const message = '上次的购买可能已经支付成功，请先查看Vel币明细，以免重复支付';
    if (this.isInDoubt && !(await confirm(this, message, { enterTitle: '继续支付' }))) return;
    const preview = this.preview.value;
    if (!preview || !this.canPay) return;
    const callback = () => void this.placeOrder(preview);
    await DJumpManager.doJump({ code: 'VipForceReadProtocol', params: { callback } }, this);
  }

  private async placeOrder(preview: Commodity): Promise<void> {
    // The price has changed since the buyer agreed to it, or it is being ordered already.
    if (!this.canPay || preview !== this.preview.value) return;
    const { trade, signStr } = preview;
    this.isOrdering = true;
    this.allowPaying(false);
    unansweredOrders.add(this.type, this.mUid, preview);
    const call = () => CoinApi.postPayOrder(trade?.servicePkgId ?? 0, { trade, signStr });
    const outcome = await this.waitFor(call).then(
      (answer) => ({ isPaid: answer?.status === 'success' }),
      (failure: Failure) => {
        this.failure = failure;
      },
    );
    if (outcome) {
      unansweredOrders.noteAnswer(this.type, this.mUid, outcome.isPaid);
      await this.finish(preview, outcome.isPaid);
    } else this.preview.refresh();
  }

  /** An order may have been paid although its answer was lost. What the server tells of the next one shows it. */
  private async settleOrder(now: Commodity | undefined): Promise<void> {
    const { failure } = this;
    if (this.isOrdering && !failure) return;
    this.failure = undefined;
    const last = now && unansweredOrders.settle(this.type, this.mUid, now);
    if (last?.outcome === 'paid') {
      await this.finish(last.offer, true);
      return;
    }
    if (now) this.isInDoubt = last !== undefined && last.outcome === 'unknown';
    this.isOrdering = false;
    if (!failure) return;
    this.allowPaying(now !== undefined && new CommodityEntity(now).canOrder());
    const { productId } = this.preview.value?.trade ?? {};
    await showPayResult(this, 'failure', { what: '支付', info: failureText(failure), productId });
  }

  private async finish(order: Commodity, isPaid: boolean): Promise<void> {
    const price = new CommodityEntity(order).getPayPrice();
    this.isOrdered = true;
    this.allowPaying(false);
    if (isPaid) unansweredOrders.noteSpent(price);
    await announceOrder(this, this.type, this.mUid);
    this.isOrdering = false;
    const info = isPaid ? `已成功支付${price}Vel币,请到Vel币明细查询记录` : '支付异常,请联系客服咨询问题';
    if (!this.controllerIsActive) {
      this.tellOpener();
      DApplication.showToast(info);
      return;
    }
    await showPayResult(this, isPaid ? 'success' : 'unclear', {
      what: '支付',
      info,
      productId: order.trade?.productId,
      onLeave: () => {
        this.tellOpener();
        this.dissmissViewController();
      },
    });
  }

  private tellOpener(): void {
    if (!this.isOrdered || this.hasTold) return;
    this.hasTold = true;
    this.emitCallbackListener('onSuccess');
  }
}
