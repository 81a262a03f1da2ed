import { announceOrder } from '@/domain/coins/afterPurchase';
import { OpenOrders, type Receipt } from '@/domain/coins/OpenOrders';
import { NO_RESULT } from '@/domain/coins/payOutcome';
import {
  type Commodity,
  CommodityEntity,
  type CouponCategory,
  NO_CHOICE,
  type SvipRight,
} from '@/domain/coins/records/CommodityEntity';
import { tellNewPrice } from '@/domain/coins/tellNewPrice';
import {
  BaseController,
  DApplication,
  DJumpManager,
  type Failure,
  failureText,
  type Loaded,
  LoadedValue,
} from '@/framework';
import { isLost } from '@/framework/http/Failure';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { CoinApi } from '../../../api/CoinApi';
import { findPurchases } from '../../../flows/findPurchases';
import { servicePathOf } from '../../../flows/servicePathOf';
import { showPayResult } from '../../../flows/showPayResult';
import { CommodityPayView, type QuickCoupon } from './CommodityPayView';

const { cellTrack, clickTrack } = TrackDecorators;

interface CommodityPayParams {
  uid: Id;
  /** One of the kinds of `CommodityEntity`; a service without. */
  type?: string;
  /** Coupons are switched off at first. */
  disableCoupon?: boolean;
  onSuccess?: () => void;
}

/** What the buyer wants taken off. */
interface Choice {
  couponIds: Id[];
  isCouponOff: boolean;
  right: Id;
}

/** What the server asks for it, and an earlier order that has turned out to be paid. */
interface Offer extends Commodity {
  paid?: Receipt;
}

/**
 * Buys one thing with coins. The server says what it costs with the coupon and the right that were chosen, and signs it:
 * only that can be ordered, at the price shown, and once. Whatever happens to an order, the next one starts from a price
 * that was asked for after it.
 */
export class CommodityPayController extends BaseController<CommodityPayParams, CommodityPayView> {
  private readonly type = this.getParams().type || CommodityEntity.TYPE_SERVICE;
  /** What the price shown was asked for with, and what was chosen since. */
  private shown: Choice = {
    couponIds: [],
    isCouponOff: this.getParams().disableCoupon ?? false,
    right: NO_CHOICE,
  };
  private wanted = this.shown;
  private canPay = false;
  private isOrdering = false;
  private isOrdered = false;
  private hasTold = false;
  private name: string | null | undefined;
  private readonly orders = new OpenOrders({
    what: `${this.type} ${this.getParams().uid}`,
    records: 'Vel币明细',
    findReceipts: () => findPurchases(this.name),
  });
  private readonly preview = new LoadedValue<Offer>(this, {
    load: () => this.readPreview(),
    show: (preview) => this.show(preview),
    follow: ({ tips }) => tips && DApplication.showToast(tips),
  });
  /** There are more coins, or fewer. What is being ordered is left alone. */
  private readonly noteCoins = reloadOnReturn(this, () => {
    if (!this.isOrdering && !this.isOrdered) this.preview.refresh();
  });

  override async controllerMount({ uid }: CommodityPayParams): Promise<void> {
    this.mUid = uid;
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

  private async readPreview(): Promise<Offer> {
    const { couponIds, isCouponOff, right } = this.wanted;
    const { path, query } = servicePathOf(this.type, this.mUid);
    const preview = await CoinApi.getServiceDetail(path, {
      ...(couponIds.length > 0 && { selectedCouponIds: couponIds.join(',') }),
      ...(Number(right) > 0 && { selectedSvipRights: right }),
      ...query,
      disableCoupon: isCouponOff,
      enableVipRights: true,
    });
    this.name = preview.trade?.name;
    return { ...preview, paid: await this.orders.findPaid() };
  }

  private show({ value, status, isOutdated = false }: Loaded<Offer>): void {
    const preview = new CommodityEntity(value);
    const isNew = value !== undefined && status === 'ready' && !isOutdated;
    if (isNew) this.shown = { ...this.wanted, couponIds: preview.getSelectedCouponIds() };
    // Where the price for it could not be had, the last choice is as if it had not been made.
    if (isNew || isOutdated || status === 'failed') this.wanted = this.shown;
    this.viewPage?.refreshView({ value, status, isOutdated });
    const isFree = isNew && !this.isOrdering && !this.isOrdered;
    this.allowPaying(isFree && preview.canOrder());
    if (isFree && value.paid) void this.tellPaid(value.paid);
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
    this.openPage('SelectCoupon', params);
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
    this.openPage('RechargeHome', { callback: this.noteCoins });
  }

  // ---- The order ----

  @clickTrack()
  handleOnEnterPress(): void {
    const preview = this.preview.value;
    if (!preview?.trade || !this.canPay) return;
    const commodity = new CommodityEntity(preview);
    const { jump } = commodity.mTrade;
    if (commodity.lacksRight()) DApplication.showToast('请选择权益');
    else if (jump?.code) void DJumpManager.doJump(jump, this);
    else void this.openAgreement();
  }

  private async openAgreement(): Promise<void> {
    const last = await this.orders.askFirst(this);
    const preview = this.preview.value;
    if (!last || !preview || !this.canPay) return;
    const callback = () => void this.placeOrder(preview);
    if (last.paid) await this.tellPaid(last.paid);
    else await DJumpManager.doJump({ code: 'VipForceReadProtocol', params: { callback } }, this);
  }

  private async placeOrder(agreed: Offer): Promise<void> {
    if (this.isOrdering || this.isOrdered) return;
    this.isOrdering = true;
    this.allowPaying(false);
    // Reading takes its time: the price may have changed since, and only what was signed last can be ordered.
    const preview = await this.preview.need();
    const isAgreed = preview?.trade?.totalPrice === agreed.trade?.totalPrice;
    if (!preview || !isAgreed) {
      this.isOrdering = false;
      this.preview.patch((shown) => shown);
      if (preview) tellNewPrice();
      return;
    }
    const { trade, signStr } = preview;
    const send = async (): Promise<boolean> => {
      const answer = await CoinApi.postPayOrder(trade?.servicePkgId ?? 0, { trade, signStr });
      return answer?.status === 'success';
    };
    const outcome = await this.waitFor(() => this.orders.place(trade?.totalPrice ?? 0, send)).then(
      (paid) => ({ paid }),
      (failure: Failure) => ({ failure }),
    );
    if ('paid' in outcome) await this.finish(outcome.paid);
    else await this.tellFailure(outcome.failure);
  }

  /** An order without an answer may still be paid: nobody calls it failed, and the page looks again. */
  private async tellFailure(failure: Failure): Promise<void> {
    const { productId } = this.preview.value?.trade ?? {};
    const isUnknown = isLost(failure);
    const info = isUnknown ? NO_RESULT : failureText(failure);
    this.isOrdering = false;
    if (!this.controllerIsActive) {
      DApplication.showToast(info);
      return;
    }
    this.preview.refresh();
    await showPayResult(this, isUnknown ? 'unclear' : 'failure', {
      what: '支付',
      info,
      productId,
      ...(isUnknown && { onLeave: this.preview.refresh }),
    });
  }

  /** An earlier order was paid after all: nobody pays for another one before knowing that. */
  private async tellPaid(receipt: Receipt): Promise<void> {
    this.isOrdering = true;
    await this.orders.end(receipt);
    await this.finish(receipt);
  }

  /** Without a price nobody knows yet whether it was paid. */
  private async finish(paid: Pick<Receipt, 'price'> | undefined): Promise<void> {
    this.isOrdered = true;
    this.allowPaying(false);
    await announceOrder(this, this.type, this.mUid);
    this.isOrdering = false;
    const info = paid ? `已成功支付${paid.price}Vel币,请到Vel币明细查询记录` : '支付异常,请联系客服咨询问题';
    if (!this.controllerIsActive) {
      this.tellOpener();
      DApplication.showToast(info);
      return;
    }
    await showPayResult(this, paid ? 'success' : 'unclear', {
      what: '支付',
      info,
      productId: this.preview.value?.trade?.productId,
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
