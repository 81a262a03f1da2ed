import { BaseController, DApplication, DJumpManager, type Failure, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { type FreeJoinInfo, GroupApi } from '../../../api/GroupApi';
import { groupCalls } from '../../../api/groupCalls';
import { needData } from '../../../api/needData';
import { PunchType } from '../../../GroupConsts';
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

const DETAIL_ROUTES: Record<PunchType, string> = {
  [PunchType.course]: 'GroupCourseDetail',
  [PunchType.activity]: 'GroupPromoteDetail',
  [PunchType.daily]: 'GroupDayDetail',
};

/** What the parent wants to pay with. */
interface Choice {
  couponIds: readonly Id[];
  /** The parent has taken the last coupon away: the server doesn't choose others. */
  isCouponOff: boolean;
}

/** The last step into a group. A paid join is an order that the server has signed for just these punch coupons. */
export class GroupPurchaseController extends BaseController<PurchaseParams, GroupPurchaseView> {
  private readonly group = this.getParams();
  private readonly calls = groupCalls[this.group.groupType];
  private shown: Choice = { couponIds: [], isCouponOff: false };
  private wanted = this.shown;
  private canPay = false;
  /** A join was sent, and since then nobody has told whether the child is in. */
  private isUnsure = false;
  private hasShownGuide = false;

  private readonly freeInfo = new LoadedValue<FreeJoinInfo>(this, {
    load: async () => needData(await this.calls.getFreeJoinInfo(this.group)),
    show: (free) => this.viewPage?.reloadFreeInfo(free),
  });
  private readonly order = new LoadedValue<OrderEntity>(this, {
    load: () => this.readOrder(),
    show: (order) => this.showOrder(order),
  });

  override async controllerMount({ type, groupType, scheduleId }: PurchaseParams): Promise<void> {
    this.attr = { groupType, type, scheduleId };
    const page = await this.initPageView(GroupPurchaseView);
    const value = this.isFree ? this.freeInfo : this.order;
    page
      .on('onReloadPress', value.reload)
      .on('onPressPay', () => this.onPressPay())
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
    const { couponIds, isCouponOff: disableCoupon } = this.wanted;
    const selected = couponIds.length > 0 && { selectedCouponIds: couponIds.join(',') };
    const { traceId } = this;
    return OrderEntity.entityWithObject(
      await GroupApi.getServiceDetail(path, { ...selected, ...query, traceId, disableCoupon }),
    );
  }

  private showOrder(order: Loaded<OrderEntity>): void {
    const { value, status, isOutdated = false } = order;
    const isNew = value !== undefined && status === 'ready' && !isOutdated;
    if (isNew) this.shown = { ...this.wanted, couponIds: value.selectedCouponIds };
    // What the server has not priced is as if it had not been chosen.
    if (isNew || isOutdated || status === 'failed') this.wanted = this.shown;
    // One that could not be read anew is still signed for the coupons that it shows.
    this.canPay = status === 'ready' && value?.canOrder === true;
    this.viewPage?.reloadPayInfo({ order, selectedIds: this.wanted.couponIds, canPay: this.canPay });
    if (isNew) this.showGuide();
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
    this.wanted = { couponIds: changed, isCouponOff: changed.length === 0 };
    this.order.refresh();
  }

  /** The order knows the new coupons when the parent is back. */
  private buyCoupon(): void {
    const { jump } = this.order.value?.buyCouponTips ?? {};
    if (!jump) return;
    this.once('return', this.order.refresh);
    void DJumpManager.doJump(jump, this);
  }

  // ---- Joining ----

  private onPressPay(noLastTime = false): void {
    if (this.isFree) this.toPayFree();
    else if (this.canPay) {
      const { confirmTips, price } = this.order.value!;
      const notes = readNotes(confirmTips || `报名费用:${price}张打卡券`);
      this.confirm(notes, () => void this.toPay(), noLastTime);
    } else UIKit.showConfirmDialog(this, '温馨提示', '无法支付！');
  }

  private confirm({ text, isHtml }: Notes, onConfirm: () => void, noLastTime = false): void {
    let isPlaced = this.isFree;
    UIKit.showConfirmPayView(this, text, onConfirm, { isHtml, noLastTime }, (layout) => {
      if (!isPlaced) guideToConfirmation(this, layout, onConfirm);
      isPlaced = true;
    });
  }

  @highTrack('attr')
  async toPay(): Promise<void> {
    const order = this.order.value;
    if (!order || !this.canPay) return;
    const { trade, signStr } = order;
    const { traceId } = this;
    await this.join(async () => {
      const answer = await GroupApi.postPayOrder(trade.servicePkgId ?? 0, { trade, signStr }, { traceId });
      if (answer?.status !== 'success') throw { msg: '支付失败!' } satisfies Partial<Failure>;
    });
  }

  @highTrack('attr')
  toPayFree(): void {
    const info = this.freeInfo.value;
    if (info) this.confirm(readNotes(info.tips), () => void this.join(() => this.calls.joinFree(this.group)));
  }

  /** Another parent may have let the child in free. */
  private async isJoined(): Promise<boolean> {
    const { data } = await this.calls.getDetail(this.group);
    this.isUnsure = false;
    return data?.isJoin === true && (this.isFree || data.isPay === true);
  }

  /**
   * The server may have taken the child in although its answer was lost, and the network may be gone for a while: before
   * anything is paid again, the group itself is asked.
   */
  private async join(send: () => Promise<unknown>): Promise<void> {
    const sendOnce = async (): Promise<true> => {
      if (this.isUnsure && (await this.isJoined())) return true;
      try {
        await send();
      } catch (failure) {
        this.isUnsure = true;
        if (!(await this.isJoined().catch(() => false))) throw failure;
      }
      return true;
    };
    const isIn = await callOnce(this, sendOnce);
    if (isIn) DApplication.showToast('购买成功!');
    // After a failure, too: the group's page finds out what has become of it.
    DApplication.emit(AppEventNames.PunchRefreshEvent);
    DApplication.emit(AppEventNames.PunchListNeedRefresh);
    VLKNativePlugin.setStudyPlanNeedRefresh();
    if (!this.controllerIsActive) return;
    if (!isIn) {
      if (!this.isFree && !this.isUnsure) this.order.refresh();
    } else if (!this.closeDownTo(DETAIL_ROUTES[this.group.groupType])) this.dissmissViewController();
  }

  // ---- The novice guide ----

  private showGuide(): void {
    if (this.hasShownGuide) return;
    this.hasShownGuide = true;
    guideToPayButton(this, () => {
      if (this.canPay) this.onPressPay(true);
      return this.canPay;
    });
  }
}
