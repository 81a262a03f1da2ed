import type { ImageSourcePropType } from 'react-native';
import { isAndroidHost } from '@/framework/host';
import type { Coupon } from './CouponEntity';

export interface SvipRight {
  name: string;
  value: string;
}

export interface CouponCategory {
  categoryCode: string;
  categoryName: string;
  /** The coins that the chosen coupon takes off. */
  deduct: number;
  usable: Coupon[];
}

/** Prices are whole fen, or coins for what is bought with coins. */
export interface Trade {
  uid?: number | string;
  name?: string | null;
  icon?: string | null;
  originPrice?: number | null;
  price?: number | null;
  /** What is paid after the coupons. */
  totalPrice?: number | null;
  svipRights?: SvipRight[] | null;
  selectedSvipRights?: string | null;
  attr?: { limitdesc?: string | null } | null;
}

export interface Commodity {
  trade?: Trade | null;
  sufficient?: boolean | null;
  balance?: number | null;
  coupons?: CouponCategory[] | null;
  hideCoupon?: boolean | null;
  disableOrder?: boolean | null;
}

const NO_COUPONS: CouponCategory = { categoryCode: 'all', categoryName: '优惠券', deduct: 0, usable: [] };

/** The order preview of one product, with what the buyer has to pay it. */
export class CommodityEntity {
  static readonly TYPE_ALBUM = 'album';
  static readonly TYPE_GROUP = 'group';
  static readonly TYPE_SERVICE = 'service';
  static readonly TYPE_ALBUM_COMBINE = 'albumCombine';
  static readonly TYPE_COURSE = 'course';

  readonly mCommodity: Commodity;
  readonly mTrade: Trade;
  readonly mCoupons: CouponCategory[] | null | undefined;

  constructor(commodity?: Commodity | null) {
    this.mCommodity = commodity ?? {};
    this.mTrade = this.mCommodity.trade ?? {};
    this.mCoupons = this.mCommodity.coupons;
  }

  getName(): string {
    return this.mTrade.name ?? '';
  }

  getIcon(): ImageSourcePropType {
    return G_URI_IMAGE(this.mTrade.icon);
  }

  getOriginPrice(): number {
    return this.mTrade.originPrice ?? 0;
  }

  getSalePrice(): number {
    return this.mTrade.price ?? 0;
  }

  getPayPrice(): number {
    return this.mTrade.totalPrice ?? 0;
  }

  isEnough(): boolean {
    return this.mCommodity.sufficient ?? true;
  }

  getBalance(): number {
    return this.mCommodity.balance ?? 0;
  }

  /** At least one category, so that the order always has its coupon row; only an iOS host may hide it. */
  getUsableCouponcategories(): CouponCategory[] {
    const { coupons, hideCoupon } = this.mCommodity;
    if (hideCoupon && !isAndroidHost()) return [];
    return coupons?.length ? coupons : [NO_COUPONS];
  }

  getSvipRightscategories(): SvipRight[] {
    return this.mTrade.svipRights ?? [];
  }

  getSelectedSvipRights(): string {
    return this.mTrade.selectedSvipRights ?? '';
  }

  isDisableOrder(): boolean {
    return this.mCommodity.disableOrder ?? true;
  }

  /** The limits of the purchase, as HTML. */
  getTip(): string {
    return this.mTrade.attr?.limitdesc ?? '';
  }

  hasTip(): boolean {
    return this.getTip() !== '';
  }

  /** Only services are on sale; see `ServiceEntity`. */
  getSaleTag(): string {
    return '';
  }

  hasSaleTag(): boolean {
    return this.getSaleTag() !== '';
  }
}
