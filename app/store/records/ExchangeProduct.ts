import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Something that can be had for coins. */
export class ExchangeProduct extends Entity {
  productId: Id = 0;
  name = '';
  bannerUrl = '';
  saleTag = '';
  price: number | undefined = undefined;
  originPrice = 0;
  /** How many the user may still have; as many as there are when the server doesn't say. */
  restBuyNum = 1;
  vendor = '';
  /** Where a product of the partner's store is. */
  redirectUrl = '';
  /** The article that explains the exchange. */
  publicizeId: Id = 0;

  get salePrice(): number {
    return this.price ?? this.originPrice;
  }

  get canBeExchanged(): boolean {
    return Boolean(this.productId) && this.restBuyNum > 0;
  }

  /** The partner's store takes the order itself. */
  get isOfPartner(): boolean {
    return this.vendor === 'youzan';
  }
}
