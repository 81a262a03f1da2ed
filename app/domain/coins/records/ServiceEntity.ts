import type { ImageSourcePropType } from 'react-native';
import type { JumpRecord } from '@/framework/host';
import type { Id } from '@/framework/records/Id';

export interface Service {
  uid?: Id;
  name?: string | null;
  /** Prices are whole fen, or coins for what is bought with coins. */
  price?: number | null;
  originPrice?: number | null;
  icon?: string | null;
  attr?: {
    icon?: string | null;
    saleTag?: string | null;
    /** The article that describes it; 0 when there is none. */
    publicizeId?: Id | null;
  } | null;
  stocksSufficient?: boolean | null;
  /** Where it is sold, unless it is paid like the others. */
  jump?: JumpRecord | null;
}

/** A service in the store. */
export class ServiceEntity {
  readonly mService: Service;

  constructor(service?: Service | null) {
    this.mService = service ?? {};
  }

  getName(): string {
    return this.mService.name ?? '';
  }

  getSalePrice(): number {
    return this.mService.price ?? 0;
  }

  getOriginalPrice(): number {
    return this.mService.originPrice ?? 0;
  }

  getCover(): ImageSourcePropType {
    return G_URI_IMAGE(this.mService.icon || this.mService.attr?.icon);
  }

  getSaleTag(): string {
    return this.mService.attr?.saleTag ?? '';
  }

  hasSaleTag(): boolean {
    return this.getSaleTag() !== '';
  }

  isSoldOut(): boolean {
    return this.mService.stocksSufficient === false;
  }
}
