/*
 * Wraps a record whose fields may be missing or null and reads them through getters that answer
 * with an empty string or 0 instead, so callers need no null checks.
 */
import type { Id } from '@/framework/records/Id';

interface VipProduct {
  uid?: Id;
  name?: string | null;
  /** Prices are whole fen. */
  price?: number | null;
  originPrice?: number | null;
  buyBtn?: string | null;
  attr?: {
    duration?: string | null;
    /** What the buyer saves. */
    subTag?: string | null;
    tag?: string | null;
    detailUrl?: string | null;
  } | null;
}

/** One membership that can be bought. */
export class VipEntity {
  readonly mVip: VipProduct;

  /**
   * Without a record an empty object stands in, so getName() gives '' and getSalePrice() gives 0.
   */
  constructor(vip?: VipProduct | null) {
    this.mVip = vip ?? {};
  }

  getName(): string {
    return this.mVip.name ?? '';
  }

  getDuraion(): string {
    return this.mVip.attr?.duration ?? '';
  }

  /**
   * A price that is missing can't be told from a price of 0 here.
   */
  getSalePrice(): number {
    return this.mVip.price ?? 0;
  }

  getOriginalPrice(): number {
    return this.mVip.originPrice ?? 0;
  }

  getOffPrice(): string {
    return this.mVip.attr?.subTag ?? '';
  }

  getTag(): string {
    return this.mVip.attr?.tag ?? '';
  }

  hasTag(): boolean {
    return this.getTag() !== '';
  }

  getDetailUrl(): string {
    return this.mVip.attr?.detailUrl ?? '';
  }

  getButtonTitle(): string {
    return this.mVip.buyBtn ?? '';
  }
}
