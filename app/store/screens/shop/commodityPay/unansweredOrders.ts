import type { Commodity } from '@/domain/coins/records/CommodityEntity';
import type { Subscription } from '@/framework/host';
import type { Id } from '@/framework/records/Id';

const orders = new Map<string, Commodity>();

const keyOf = (type: string, uid: Id): string => `${type} ${uid}`;

/**
 * Orders whose answer hasn't come, or didn't say how they ended. They outlive their page: whoever comes back to buy the
 * same once more learns first whether it was paid.
 */
export const unansweredOrders = {
  add(type: string, uid: Id, order: Commodity): Subscription {
    const key = keyOf(type, uid);
    orders.set(key, { ...order });
    return { remove: () => void orders.delete(key) };
  },

  /** Something else was paid meanwhile: those coins tell nothing of these orders. */
  noteSpent(price: number): void {
    for (const order of orders.values()) order.balance = (order.balance ?? 0) - price;
  },

  take(type: string, uid: Id): Commodity | undefined {
    const key = keyOf(type, uid);
    const order = orders.get(key);
    orders.delete(key);
    return order;
  },
};

/** Nothing when the server hasn't told of coupons. */
const couponIdsOf = ({ coupons }: Commodity): string[] | undefined =>
  coupons?.flatMap(({ usable, unusable }) => [...(usable ?? []), ...(unusable ?? [])].map(({ uid }) => String(uid)));

/**
 * Whether an order has gone through, by what the server tells of the next one: the coins are gone, or, where a coupon has
 * covered all, the coupon.
 */
export function wasPaid(order: Commodity, now: Commodity): boolean {
  const { totalPrice = 0, selectedCouponIds } = order.trade ?? {};
  if (totalPrice) return (order.balance ?? 0) - (now.balance ?? 0) === totalPrice;
  const before = couponIdsOf(order);
  const left = couponIdsOf(now);
  return (selectedCouponIds ?? []).some(
    (uid) => before?.includes(String(uid)) && left?.includes(String(uid)) === false,
  );
}
