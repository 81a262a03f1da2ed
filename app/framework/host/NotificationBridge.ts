/*
 * Turns purchase news into messages for VLKNative, one function for each kind.
 */
import { VLKNative } from './VLKNative';

type Payload = Record<string, unknown>;

/**
 * The type is written after the payload is spread, so a payload with its own type field can't
 * change the kind of message.
 */
const post =
  (type: string) =>
  (payload?: Payload): void =>
    VLKNative.executeNativeFunc({ ...payload, type });

/** Tells the host about purchases, so that its own pages show them. */
export const NotificationBridge = {
  PURCHASE_ALBUM: 'purchaseAlbum',
  RECHARGE_COIN: 'rechargeCoin',
  PURCHASE_VIP: 'purchaseVip',
  ACTIVATE_COUPON: 'activateCoupon',
  PURCHASE_COURSE: 'purchaseCourse',

  postPurchaseAlbum: post('purchaseAlbum'),
  postRechargeCoin: post('rechargeCoin'),
  postPurchaseVip: post('purchaseVip'),
  postActivateCoupon: post('activateCoupon'),
  postPurchaseCourse: post('purchaseCourse'),
};
