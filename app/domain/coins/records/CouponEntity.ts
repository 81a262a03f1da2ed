import type { ImageSourcePropType } from 'react-native';
import type { Id } from '@/framework/records/Id';

export interface Coupon {
  uid?: Id;
  name?: string | null;
  info?: string | null;
  /** What the coupon can be used for. */
  limitDescribe?: string | null;
  isValid?: boolean | null;
  invalidReason?: string | null;
  couponType?: string | null;
  valueDesc?: string | null;
  /** "exchange" for what is swapped for something instead of making it cheaper. */
  categoryType?: string | null;
  /** Of an exchange coupon: what it is swapped for. */
  type?: string | null;
  coverUrl?: string | null;
}

export class CouponEntity {
  static readonly STATUS_NORMAL = 'normal';
  static readonly STATUS_USED = 'used';
  static readonly STATUS_EXPIRED = 'expired';

  readonly mCoupon: Coupon;

  constructor(coupon?: Coupon | null) {
    this.mCoupon = coupon ?? {};
  }

  getName(): string {
    return this.mCoupon.name ?? '';
  }

  getInfo(): string {
    return this.mCoupon.info ?? '';
  }

  getDetail(): string {
    return this.mCoupon.limitDescribe ?? '';
  }

  /** Empty for a coupon that is invalid for any other reason than use or age. */
  getStatus(): string {
    const { isValid, invalidReason } = this.mCoupon;
    if (isValid === true) return CouponEntity.STATUS_NORMAL;
    if (invalidReason === '已使用') return CouponEntity.STATUS_USED;
    return invalidReason === '已过期' ? CouponEntity.STATUS_EXPIRED : '';
  }

  isValid(): boolean {
    return this.getStatus() === CouponEntity.STATUS_NORMAL;
  }

  getInvailImage(): ImageSourcePropType {
    const status = this.getStatus();
    if (status === CouponEntity.STATUS_USED) return G_IMAGE('coupon_status_used.png');
    return status === CouponEntity.STATUS_EXPIRED ? G_IMAGE('coupon_status_expired.png') : G_URI_IMAGE('');
  }

  getType(): string {
    return this.mCoupon.couponType || this.mCoupon.valueDesc || '';
  }
}
