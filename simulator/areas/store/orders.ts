/*
 * Prices goods, signs the price, and later takes the order for exactly what was signed. `preview`
 * works out coupons and rights, stores the trade under a new signature and returns both. `order`
 * accepts them back only if signature and trade text still match, then passes a charge function to
 * `takeOrder`, which runs it, delays it or drops it according to the world's `fate`. Previews and
 * fate live in `ordersOf`, so a preview has to come before its order, and recharge and scenario
 * code work on the same state.
 */
import { HTTPException } from 'hono/http-exception';
import { coinPaths } from '@/domain/coins/coinPaths';
import {
  type Commodity,
  CommodityEntity,
  type CouponCategory,
  NO_CHOICE,
} from '@/domain/coins/records/CommodityEntity';
import { CoinApi } from '@/store/api/CoinApi';
import { page } from '../../server/answers';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { pause } from '../../world/pause';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { ledgerOf } from './CoinLedger';
import { COUPON_CATEGORIES, createPunchCoupon, describeCoupon, isUsable, type StoredCoupon, walletOf } from './coupons';
import { describeMallItem, GOODS, type Goods, MALL, PUNCH_COUPON } from './goods';

/** What becomes of orders. `unclear`: the server has charged them, and doesn't know it yet. */
type OrderFate = 'paid' | 'unclear' | 'late' | 'refused';

/**
 * Keeps what `order` needs to charge without pricing again, so a change of the wallet between
 * preview and order doesn't alter the total.
 */
interface SignedOrder {
  type: string;
  goods: Goods;
  /** The trade as it was signed. */
  trade: string;
  totalPrice: number;
  /**
   * These are the wallet's own objects, not copies, so marking one as used when charging also
   * shows in the wallet.
   */
  coupons: StoredCoupon[];
}

/** What was signed and not ordered yet: the newest preview of each thing. */
export const ordersOf = remember(() => ({
  signed: new Map<string, SignedOrder>(),
  /** What is paid otherwise than with coins, by its signature. */
  others: new Map<string, { trade: string; settle: () => void }>(),
  nextSign: 1,
  fate: 'paid' as OrderFate,
}));

/** So long after its answer was given up a late order is charged. */
const LATE_BY_MS = 3000;

/**
 * An order reaches the server. One that is refused was priced a moment ago, and meanwhile the other parent spends just as
 * much on another phone.
 */
export function takeOrder(world: World, price: number, charge: () => void): 'success' | 'processing' {
  // Read anew with each order, so a fate that is set after the preview still applies to it.
  const { fate } = ordersOf(world);
  if (fate === 'refused') {
    // The spending comes before the throw, so the balance has fallen by the price although
    // `charge` never ran and nothing was bought.
    ledgerOf(world).spend(price, '购买小夜灯');
    throw new Refusal('商品已经下架了', 404);
  }
  if (fate === 'late') {
    // The promise isn't awaited: the 504 goes out at once, and the charge follows on its own once
    // the pause is over.
    void pause(LATE_BY_MS).then(charge);
    throw new HTTPException(504);
  }
  charge();
  return fate === 'unclear' ? 'processing' : 'success';
}

/** Only once. Memberships add up, and things of the mall can be had again. */
const SOLD_ONCE = new Set([
  CommodityEntity.TYPE_ALBUM,
  CommodityEntity.TYPE_ALBUM_COMBINE,
  CommodityEntity.TYPE_GROUP,
  CommodityEntity.TYPE_COURSE,
] as string[]);

/**
 * At most one coupon is returned. If `selectedCouponIds` is present but matches nothing usable, no
 * coupon applies; if it is absent, the largest deduction wins. With usable coupons of 20 and 60
 * and no parameter, the 60 is taken. The list is copied before sorting because `sort` would
 * reorder the caller's array.
 */
function chooseCoupons(usable: StoredCoupon[], { disableCoupon, selectedCouponIds }: Record<string, string>) {
  if (disableCoupon === 'true') return [];
  const chosen = selectedCouponIds?.split(',') ?? [];
  const found = usable.filter(({ uid }) => chosen.includes(String(uid)));
  if (found.length > 0 || chosen.length > 0) return found.slice(0, 1);
  return [...usable].sort((a, b) => b.deduct - a.deduct).slice(0, 1);
}

/** What the order costs with the coupon and the right that the buyer has chosen, signed. */
export function preview(world: World, type: string, uid: number, query: Record<string, string>): Commodity {
  const goods = GOODS[type]?.(uid);
  if (!goods) throw new Refusal('商品已经下架了', 404);
  const { price, originPrice, name, icon, rights = [], limit } = goods;
  const ledger = ledgerOf(world);
  // Goods that cost nothing take no coupon. The price before any deduction has to reach `least`,
  // and a coupon that names no kinds of goods fits them all.
  const fits = ({ least, goods: kinds }: StoredCoupon) =>
    price > 0 && price >= least && (kinds?.includes(type) ?? true);
  const mine = walletOf(world).coupons.filter((coupon) => isUsable(coupon) && coupon.deduct > 0);
  const selected = chooseCoupons(mine.filter(fits), query);
  const deductOf = (coupons: StoredCoupon[]) => coupons.reduce((sum, { deduct }) => sum + deduct, 0);
  const right = rights.find(({ value }) => String(value) === query.selectedSvipRights);
  // Coupon and right both come off, but the total never drops below zero: a price of 100 with a
  // coupon of 60 and a right of 50 gives 0, not -10.
  const totalPrice = Math.max(0, price - deductOf(selected) - Number(right?.value ?? 0));
  const trade = {
    uid,
    name,
    icon,
    price,
    originPrice,
    totalPrice,
    servicePkgId: uid,
    productId: uid,
    svipRights: rights.length > 0 ? rights : null,
    selectedSvipRights: right?.value ?? NO_CHOICE,
    selectedCouponIds: selected.map((coupon) => coupon.uid),
    attr: { limitdesc: limit ?? null },
    jump: null,
  };
  // Ownership only marks the answer through `disableOrder` and `tips`; the trade is priced and
  // signed all the same.
  const isOwned = SOLD_ONCE.has(type) && ledger.owns(type, uid);
  const orders = ordersOf(world);
  const signStr = `sign-${orders.nextSign++}`;
  // An older preview of the same type and uid is dropped, so its signature stops working and only
  // the latest price can be ordered. A Map may lose the entry being visited during the loop.
  for (const [known, order] of orders.signed) {
    if (order.type === type && order.goods.uid === uid) orders.signed.delete(known);
  }
  // The trade is kept as text, and `order` compares it with the text of what comes back. The app
  // therefore has to return the same fields in the same order, with nothing added.
  orders.signed.set(signStr, { type, goods, trade: JSON.stringify(trade), totalPrice, coupons: selected });
  return {
    trade,
    signStr,
    balance: ledger.balance,
    sufficient: ledger.balance >= totalPrice,
    disableOrder: isOwned,
    tips: isOwned ? '已经拥有了，不用再买' : '',
    coupons: COUPON_CATEGORIES.map(({ code, name: categoryName }): CouponCategory => {
      // Starts from `mine`, so coupons that don't fit these goods are still listed, as unusable. A
      // category that has neither sort is filtered out below.
      const ofCategory = mine.filter(({ category }) => category === code);
      return {
        categoryCode: code,
        categoryName,
        deduct: deductOf(selected.filter(({ category }) => category === code)),
        usable: ofCategory.filter(fits).map(describeCoupon),
        unusable: ofCategory.filter((coupon) => !fits(coupon)).map(describeCoupon),
      };
    })
      .filter(({ usable, unusable }) => usable?.length || unusable?.length)
      // What can be used comes first.
      .sort((a, b) => (b.usable?.length ?? 0) - (a.usable?.length ?? 0)),
  };
}

type OrderBody = Pick<Commodity, 'trade' | 'signStr'>;

/**
 * Looks first among the orders not paid with coins, then among the signed previews. A signature
 * alone isn't enough in either case; the trade text has to match too.
 */
function order(world: World, { trade, signStr }: OrderBody): { status: string } {
  const orders = ordersOf(world);
  const other = orders.others.get(signStr ?? '');
  if (other?.trade === JSON.stringify(trade)) {
    orders.others.delete(signStr ?? '');
    // The price is 0 because no coins are spent here, but the order still goes through `takeOrder`
    // and so meets the same fate as others.
    return { status: takeOrder(world, 0, other.settle) };
  }
  const signed = orders.signed.get(signStr ?? '');
  if (!signed || signed.trade !== JSON.stringify(trade)) throw new Refusal('订单已经失效，请重新确认价格');
  const { type, goods, totalPrice, coupons } = signed;
  // Wrapped in a function so that `takeOrder` decides when it runs. Until then no coins are spent
  // and the coupons stay unused.
  const charge = () => {
    const { uid, name, icon } = goods;
    ledgerOf(world).buy({ type, uid, name, icon, totalFee: totalPrice });
    for (const coupon of coupons) coupon.isUsed = true;
    if (uid === PUNCH_COUPON) walletOf(world).coupons.push(createPunchCoupon());
  };
  const status = takeOrder(world, totalPrice, charge);
  // Reached only when `takeOrder` returns. For a refused or late order it throws, and the
  // signature stays in the map.
  orders.signed.delete(signStr ?? '');
  return { status };
}

/**
 * The path's ending, the type for `preview`, and the query field that carries the uid, which
 * differs from kind to kind.
 */
const KINDS = [
  ['album', CommodityEntity.TYPE_ALBUM, 'albumId'],
  ['group', CommodityEntity.TYPE_GROUP, 'groupId'],
  ['albumCombine', CommodityEntity.TYPE_ALBUM_COMBINE, 'albumCombineId'],
  ['mirelo/course', CommodityEntity.TYPE_COURSE, 'courseId'],
] as const;

export function answerOrders(server: SimulatedServer): void {
  const { world } = server;
  const detail = `${coinPaths.GET_SERVICE_DETAIL}service/detail/`;
  for (const [path, type, idName] of KINDS) {
    server.on(
      'GET',
      detail + path,
      oldAnswerTo(CoinApi.getServiceDetail, ({ query }) => preview(world, type, Number(query[idName]), query)),
    );
  }
  server
    .on(
      'GET',
      coinPaths.GET_MALL_OPTIONS,
      oldAnswerTo(CoinApi.getMallOptions, ({ query: { offset, limit } }) => {
        // The total is that of the whole mall, not of the page, so the app can tell whether more
        // follows.
        const sold = world.isEmpty ? [] : MALL;
        const shown = page([...sold], { offset: Number(offset), limit: Number(limit) });
        return { total: sold.length, services: shown.map(describeMallItem) };
      }),
    )
    .on<OrderBody>(
      'POST',
      coinPaths.POST_PAY_ORDER,
      oldAnswerTo(CoinApi.postPayOrder, ({ body }: ServerCall<OrderBody>) => order(world, body)),
    );
}
