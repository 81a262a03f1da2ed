import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';

export interface PunchCoupon {
  uid?: Id;
  name?: string;
  /** What the coupon can be used for. */
  limitDescribe?: string;
}

/** What the server has signed. It goes back as it came. */
interface PunchTrade {
  name?: string | null;
  icon?: string | null;
  /** In punch coupons. */
  price?: number | null;
  servicePkgId?: Id | null;
  selectedCouponIds?: Id[] | null;
}

/** What it takes to join a group with punch coupons. */
export class OrderEntity extends Entity {
  trade: PunchTrade = {};
  signStr = '';
  coupons: { usable?: PunchCoupon[] | null }[] = [];
  /** The order can't be placed, as when the child has joined already. */
  disableOrder = false;
  /** The family has as many coupons as it takes. */
  sufficient = false;
  /** What to know before paying: lines with "*#*" between them, or marked up. */
  confirmTips = '';
  buyCouponTips: { name?: string; jump?: JumpRecord | null } | undefined = undefined;

  get price(): number {
    return this.trade.price ?? 0;
  }

  get usableCoupons(): PunchCoupon[] {
    return this.coupons[0]?.usable ?? [];
  }

  get selectedCouponIds(): Id[] {
    return this.trade.selectedCouponIds ?? [];
  }

  isSelected({ uid }: PunchCoupon): boolean {
    return this.selectedCouponIds.some((selected) => isSameId(selected, uid));
  }

  get canOrder(): boolean {
    return this.sufficient && !this.disableOrder;
  }
}
