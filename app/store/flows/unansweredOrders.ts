import type { Commodity } from '@/domain/coins/records/CommodityEntity';
import { DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';

interface UnansweredOrder {
  /** What was ordered, as the server had offered it. */
  offer: Commodity;
  /** The server has taken it, and didn't say how it ended. */
  isTaken?: boolean;
}

const STORAGE_KEY = 'unansweredOrders';
/** By then the parent has seen elsewhere whether it was paid. */
const REMEMBERED_MS = 7 * 24 * 3_600_000;

const keyOf = (type: string, uid: Id): string => `${type} ${uid}`;

/**
 * Orders whose answer hasn't come, or didn't say how they ended. They outlive their page and the app: whoever comes back
 * to buy the same once more learns first whether it was paid.
 */
class UnansweredOrders {
  private userId = '';
  private orders: Partial<Record<string, UnansweredOrder>> = {};

  /** To be called before the others. */
  async load(): Promise<void> {
    const userId = String(await DApplication.getUserId());
    this.orders = (await KeyValueStore.getInstance().loadDataKeyId<typeof this.orders>(STORAGE_KEY, userId)) ?? {};
    this.userId = userId;
  }

  private keep(): void {
    KeyValueStore.getInstance().saveKeyId(STORAGE_KEY, this.userId, this.orders, REMEMBERED_MS);
  }

  add(type: string, uid: Id, offer: Commodity): void {
    this.orders[keyOf(type, uid)] = { offer: { ...offer } };
    this.keep();
  }

  noteAnswer(type: string, uid: Id, isPaid: boolean): void {
    const order = this.orders[keyOf(type, uid)];
    if (isPaid) delete this.orders[keyOf(type, uid)];
    else if (order) order.isTaken = true;
    this.keep();
  }

  /** Something else was paid meanwhile: those coins tell nothing of these orders. */
  noteSpent(price: number): void {
    for (const order of Object.values(this.orders)) if (order) order.offer.balance = (order.offer.balance ?? 0) - price;
    this.keep();
  }

  /** How the last order of this has ended, by what the server offers now. While nobody can tell, it is remembered. */
  settle(type: string, uid: Id, now: Commodity): { offer: Commodity; outcome: OrderOutcome } | undefined {
    const order = this.orders[keyOf(type, uid)];
    if (!order) return undefined;
    const outcome = findOutcome(order, now);
    if (outcome !== 'unknown') {
      delete this.orders[keyOf(type, uid)];
      this.keep();
    }
    return { offer: order.offer, outcome };
  }
}

export const unansweredOrders = new UnansweredOrders();

type OrderOutcome = 'paid' | 'unpaid' | 'unknown';

const idsOf = (coupons: { uid?: Id }[] | null | undefined): string[] => (coupons ?? []).map(({ uid }) => String(uid));

/** Nothing when the server hasn't told of coupons. */
const couponIdsOf = ({ coupons }: Commodity): string[] | undefined =>
  coupons?.flatMap(({ usable, unusable }) => [...idsOf(usable), ...idsOf(unusable)]);

/**
 * The coins are gone when an order was paid; where a coupon has covered all, the coupon is. Coins that came or went
 * otherwise meanwhile leave it open, unless the coupon can still be used.
 */
function findOutcome({ offer, isTaken = false }: UnansweredOrder, now: Commodity): OrderOutcome {
  const price = offer.trade?.totalPrice ?? 0;
  const chosen = (offer.trade?.selectedCouponIds ?? []).map(String);
  if (price === 0) {
    const [before, left] = [couponIdsOf(offer), couponIdsOf(now)];
    return chosen.some((uid) => before?.includes(uid) && left?.includes(uid) === false) ? 'paid' : 'unpaid';
  }
  const spent = (offer.balance ?? 0) - (now.balance ?? 0);
  if (spent === price) return 'paid';
  const usable = now.coupons?.flatMap((category) => idsOf(category.usable)) ?? [];
  const isUntouched = spent === 0 || chosen.some((uid) => usable.includes(uid));
  return isUntouched && !isTaken ? 'unpaid' : 'unknown';
}
