import { OpenOrders, type Receipt } from '@/domain/coins/OpenOrders';
import { NO_RESULT } from '@/domain/coins/payOutcome';
import { tellNewPrice } from '@/domain/coins/tellNewPrice';
import { BaseController, DApplication, DJumpManager, type Failure, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { type FreeJoinInfo, GroupApi } from '../../../api/GroupApi';
import { groupCalls } from '../../../api/groupCalls';
import { DETAIL_ROUTES } from '../../../GroupConsts';
import type { GroupParams } from '../../../records/GroupParams';
import { OrderEntity, type PunchCoupon } from '../../../records/OrderEntity';
import { type Notes, readNotes } from '../../../rules/readNotes';
import { GroupPurchaseView } from './GroupPurchaseView';
import { guideToConfirmation, guideToPayButton } from './guideThroughPaying';

const { highTrack } = TrackDecorators;

interface PurchaseParams extends GroupParams {
  /** "FREE" or "PAY". */
  type?: string;
}

/** What is ticked to pay with. */
interface Choice {
  couponIds: readonly Id[];
  /** The parent has chosen them. Otherwise the server does, also when there are more by now. */
  isOwn: boolean;
  /** The parent has taken the last coupon away: the server doesn't choose others. */
  isCouponOff: boolean;
}

/** What a paid join takes, and an earlier one that has turned out to be paid. */
type Offer = OrderEntity & { paid?: Receipt };

/** The last step into a group. A paid join is an order that the server has signed for just these punch coupons. */
export class GroupPurchaseController extends BaseController<PurchaseParams, GroupPurchaseView> {
  override readonly whenSwitched = 'close';
  private readonly group = this.getParams();
  private readonly calls = groupCalls[this.group.groupType];
  private shown: Choice = { couponIds: [], isOwn: false, isCouponOff: false };
  private wanted = this.shown;
  private canPay = false;
  private hasShownGuide = false;
  /** The server is still working on the order: it may be paid a moment later. */
  private isBeingPaid = false;

  private readonly freeInfo = new LoadedValue<FreeJoinInfo>(this, {
    load: async () => (await this.calls.getFreeJoinInfo(this.group)).data,
    show: (free) => this.viewPage?.reloadFreeInfo(free),
  });
  private readonly order = new LoadedValue<Offer>(this, {
    load: async () => Object.assign(await this.readOrder(), { paid: await this.orders.findPaid() }),
    show: (order) => this.showOrder(order),
  });
  private readonly orders = new OpenOrders({
    what: ['join', this.group.type, this.group.groupType, this.group.mUid, this.group.scheduleId].join(' '),
    records: '我的打卡',
    isForChild: true,
    findReceipts: () => this.findMembership(),
  });

  override async controllerMount({ type, groupType, scheduleId }: PurchaseParams): Promise<void> {
    this.attr = { groupType, type, scheduleId };
    const page = await this.initPageView(GroupPurchaseView);
    const value = this.isFree ? this.freeInfo : this.order;
    page
      .on('onReloadPress', value.reload)
      .on('onPressPay', () => void this.onPressPay())
      .on('onPressBuyCoupon', () => this.buyCoupon())
      .on('onPressCoupon', (coupon) => this.onPressCoupon(coupon));
    value.load();
  }

  private get isFree(): boolean {
    return this.group.type !== 'PAY';
  }

  override navRightButtonPress(): void {
    this.buyCoupon();
  }

  // ---- The price ----

  private async readOrder(): Promise<OrderEntity> {
    const { path, query } = this.calls.priceOf(this.group);
    const { couponIds, isOwn, isCouponOff: disableCoupon } = this.wanted;
    const selected = isOwn && couponIds.length > 0 && { selectedCouponIds: couponIds.join(',') };
    const { traceId } = this;
    return OrderEntity.entityWithObject(
      await GroupApi.getServiceDetail(path, { ...selected, ...query, traceId, disableCoupon }),
    );
  }

  private showOrder(order: Loaded<Offer>): void {
    const { value, status, isOutdated = false } = order;
    const isNew = value !== undefined && status === 'ready' && !isOutdated;
    if (isNew) this.shown = { ...this.wanted, couponIds: value.selectedCouponIds };
    // What the server has not priced is as if it had not been chosen.
    if (isNew || isOutdated || status === 'failed') this.wanted = this.shown;
    // One that could not be read anew is still signed for the coupons that it shows.
    this.canPay = status === 'ready' && value?.canOrder === true;
    this.viewPage?.reloadPayInfo({ order, selectedIds: this.wanted.couponIds, canPay: this.canPay });
    if (isNew && value.paid) void this.tellPaid(value.paid);
    else if (isNew) this.showGuide();
  }

  @highTrack('attr', 0)
  onPressCoupon({ uid = 0 }: PunchCoupon): void {
    const { couponIds } = this.wanted;
    const others = couponIds.filter((selected) => !isSameId(selected, uid));
    const isTaken = others.length < couponIds.length;
    if (!isTaken && couponIds.length >= (this.order.value?.price ?? 0)) {
      DApplication.showToast('已选择足够的打卡券');
      return;
    }
    const changed = isTaken ? others : [...couponIds, uid];
    this.wanted = { couponIds: changed, isOwn: true, isCouponOff: changed.length === 0 };
    this.order.refresh();
  }

  /** The order knows the new coupons when the parent is back. Where there weren't enough, they belong to it. */
  private buyCoupon(): void {
    const { buyCouponTips, sufficient } = this.order.value ?? {};
    const { jump } = buyCouponTips ?? {};
    if (!jump) return;
    if (!sufficient) {
      this.shown = { ...this.shown, isOwn: false, isCouponOff: false };
      this.wanted = this.shown;
    }
    this.once('return', this.order.refresh);
    void DJumpManager.doJump(jump, this);
  }

  // ---- Joining ----

  private async onPressPay(noLastTime = false): Promise<void> {
    if (this.isFree) {
      this.toPayFree();
      return;
    }
    const last = await this.orders.askFirst(this);
    if (last?.paid) await this.tellPaid(last.paid);
    else if (last && this.canPay) {
      const { confirmTips, price } = this.order.value!;
      const notes = readNotes(confirmTips || `报名费用:${price}张打卡券`);
      this.confirm(notes, () => void this.payAsAgreed(price), noLastTime);
    } else if (last) UIKit.showConfirmDialog(this, '温馨提示', '无法支付！');
  }

  private confirm({ text, isHtml }: Notes, onConfirm: () => void, noLastTime = false): void {
    let isPlaced = this.isFree;
    UIKit.showConfirmPayView(this, text, onConfirm, { isHtml, noLastTime }, (layout) => {
      if (!isPlaced) guideToConfirmation(this, layout, onConfirm);
      isPlaced = true;
    });
  }

  /** The price may have changed while the parent was asked, and only what was signed last can be ordered. */
  private async payAsAgreed(price: number): Promise<void> {
    const order = await this.order.need();
    // One that was paid before is told already.
    if (!order || order.paid) return;
    if (order.canOrder && order.price === price) await this.toPay();
    else tellNewPrice();
  }

  @highTrack('attr')
  async toPay(): Promise<void> {
    const order = this.order.value;
    if (!order) return;
    const { trade, signStr } = order;
    const { traceId } = this;
    await this.join(async () => {
      const answer = await GroupApi.postPayOrder(trade.servicePkgId ?? 0, { trade, signStr }, { traceId });
      this.isBeingPaid = answer?.status === 'processing';
      return answer?.status === 'success' || (await this.orders.findPaid()) !== undefined;
    });
  }

  @highTrack('attr')
  toPayFree(): void {
    const info = this.freeInfo.value;
    const send = async (): Promise<boolean> => {
      await this.calls.joinFree(this.group);
      return true;
    };
    if (info) this.confirm(readNotes(info.tips), () => void this.join(send));
  }

  /** That the child is in is the receipt. Another parent may have let it in free, though. */
  private async findMembership(): Promise<Receipt[]> {
    const { data } = await this.calls.getDetail(this.group);
    const isIn = data?.isJoin === true && (this.isFree || data.isPay === true);
    return isIn ? [{ id: `since ${data.startDate ?? ''}`, price: 0 }] : [];
  }

  private async join(send: () => Promise<boolean>): Promise<void> {
    const isIn = await callOnce(this, async () => {
      if (!(await this.orders.place(0, send)))
        throw { msg: this.isBeingPaid ? NO_RESULT : '支付失败!' } satisfies Failure;
      return true;
    });
    this.finish(isIn);
  }

  private async tellPaid(receipt: Receipt): Promise<void> {
    await this.orders.end(receipt);
    this.finish(true);
  }

  private finish(isIn = false): void {
    if (isIn) DApplication.showToast('购买成功!');
    // After a failure, too: the group's page finds out what has become of it.
    DApplication.emit(AppEventNames.PunchRefreshEvent);
    DApplication.emit(AppEventNames.PunchListNeedRefresh);
    VLKNativePlugin.setStudyPlanNeedRefresh();
    if (!isIn || !this.controllerIsActive) return;
    if (!this.closeDownTo(DETAIL_ROUTES[this.group.groupType])) this.dissmissViewController();
  }

  // ---- The novice guide ----

  private showGuide(): void {
    if (this.hasShownGuide) return;
    this.hasShownGuide = true;
    guideToPayButton(this, () => {
      if (this.canPay) void this.onPressPay(true);
      return this.canPay;
    });
  }
}
