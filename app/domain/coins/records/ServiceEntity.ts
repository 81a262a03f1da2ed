import type { ImageSourcePropType } from 'react-native';

export interface Service {
  uid?: number | string;
  name?: string | null;
  /** Prices are whole fen, or coins for what is bought with coins. */
  price?: number | null;
  originPrice?: number | null;
  icon?: string | null;
  attr?: { icon?: string | null; saleTag?: string | null } | null;
  stocksSufficient?: boolean | null;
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
