import type { ImageSourcePropType } from 'react-native';
import { isAndroidHost, type JumpRecord } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import { withoutNulls } from '@/framework/utils/records';
import type { Coupon } from './CouponEntity';

export interface SvipRight {
  name?: string;
  value?: Id;
}

export interface CouponCategory {
  categoryCode?: string;
  categoryName?: string;
  /** The coins that the chosen coupon takes off. */
  deduct?: number | null;
  usable?: Coupon[] | null;
  unusable?: Coupon[] | null;
}

/** Prices are whole fen, or coins for what is bought with coins. */
export interface Trade {
  uid?: Id;
  name?: string | null;
  icon?: string | null;
  originPrice?: number | null;
  price?: number | null;
  /** What is paid after the coupons. */
  totalPrice?: number | null;
  svipRights?: SvipRight[] | null;
  selectedSvipRights?: Id | null;
  /** The coupons that the server has applied. */
  selectedCouponIds?: Id[] | null;
  productId?: Id | null;
  servicePkgId?: Id | null;
  /** The way in which the host is to be paid, as it was asked for. */
  payChannel?: string | null;
  /** Where it is sold, unless it is ordered here. */
  jump?: JumpRecord | null;
  attr?: { limitdesc?: string | null } | null;
}

/** A way to pay with money. */
export interface PayWay {
  code?: string;
  name?: string;
}

export interface Commodity {
  trade?: Trade | null;
  sufficient?: boolean | null;
  balance?: number | null;
  coupons?: CouponCategory[] | null;
  hideCoupon?: boolean | null;
  disableOrder?: boolean | null;
  /** The server's signature of the trade: both go back unchanged with the order. */
  signStr?: string | null;
  /** Something to tell when the preview is shown. */
  tips?: string | null;
  /** What the buyer confirms first, its lines divided by "*#*". */
  confirmTips?: string | null;
  /** For what is paid with money. */
  payWays?: PayWay[] | null;
}

/** Stands for no coupon and for no right. */
export const NO_CHOICE = -1;

const NO_COUPONS: CouponCategory = { categoryCode: 'all', categoryName: '优惠券', deduct: 0, usable: [] };

/** The order preview of one product, with what the buyer has to pay it. */
export class CommodityEntity {
  static readonly TYPE_ALBUM = 'album';
  static readonly TYPE_GROUP = 'group';
  static readonly TYPE_SERVICE = 'service';
  static readonly TYPE_ALBUM_COMBINE = 'albumCombine';
  static readonly TYPE_COURSE = 'course';

  readonly mCommodity: Commodity;
  /** To be read. What is ordered is the commodity's own. */
  readonly mTrade: Trade;
  readonly mCoupons: CouponCategory[] | null | undefined;

  constructor(commodity?: Commodity | null) {
    this.mCommodity = commodity ?? {};
    this.mTrade = withoutNulls(this.mCommodity.trade) ?? {};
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

  getSelectedSvipRights(): Id {
    return this.mTrade.selectedSvipRights ?? '';
  }

  getSelectedRight(): SvipRight | undefined {
    return this.getSvipRightscategories().find(({ value }) => isSameId(value, this.mTrade.selectedSvipRights));
  }

  /** The buyer has to choose one of the rights first. */
  lacksRight(): boolean {
    return (
      this.getSvipRightscategories().length > 0 && isSameId(this.mTrade.selectedSvipRights ?? NO_CHOICE, NO_CHOICE)
    );
  }

  getSelectedCouponIds(): Id[] {
    return this.mTrade.selectedCouponIds ?? [];
  }

  canOrder(): boolean {
    return !this.isDisableOrder() && this.isEnough();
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
