/*
 * Sells coins for money and shows where the family's coins came from. A preview picks the price
 * for the way of paying and has `MoneyOrders` sign it; paying that signature later credits the
 * coins to the ledger once. Purchases that were paid but never credited are held apart by receipt
 * until they are repaired. The handlers also serve the coin and recharge records, and pass
 * services that aren't recharge options on to the order previews.
 */
import { coinPaths } from '@/domain/coins/coinPaths';
import { formatYuan } from '@/domain/coins/money';
import type { Commodity, Trade } from '@/domain/coins/records/CommodityEntity';
import type { PaymentOrder } from '@/framework/host/HostModules';
import { CoinApi } from '@/store/api/CoinApi';
import { page } from '../../server/answers';
import { oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { ledgerOf } from './CoinLedger';
import { preview } from './orders';

interface Option {
  uid: number;
  points: number;
  /** In fen. */
  price: number;
  originPrice: number;
  tag?: string;
  /** Some ways to pay are cheaper at times. */
  prices?: Partial<Record<string, number>>;
}

/**
 * The uids also decide the route: a service with one of them is previewed as a recharge, anything
 * else as ordinary goods.
 */
const OPTIONS: Option[] = [
  { uid: 6001, points: 60, price: 600, originPrice: 600 },
  { uid: 6002, points: 300, price: 3000, originPrice: 3000 },
  { uid: 6003, points: 680, price: 6800, originPrice: 6800, tag: '最多人选' },
  { uid: 6004, points: 1280, price: 11_990, originPrice: 12_800, tag: '立减' },
  { uid: 6005, points: 3280, price: 29_800, originPrice: 32_800, tag: '立减', prices: { ALIPAY: 29_500 } },
  { uid: 6006, points: 6480, price: 58_800, originPrice: 64_800, tag: '立减' },
];

const DESCRIPTION = `<p>1、Vel币充值成功后，可以购买会员、专辑和课程；</p><p>2、充值的Vel币永久有效，不能退款、提现或转给他人；</p>
<p>3、到账可能有一点延迟，请耐心等候。</p>`;

/** What the buyer of the app store has to have read. */
const CONFIRM_TIPS = [
  '充值前请确认：',
  '1、Vel币充值成功后无法退款、提现或转增他人',
  '2、请勿重复支付，到账可能有延迟',
].join('*#*');

const WAYS = [
  { code: 'WX', name: '微信支付' },
  { code: 'ALIPAY', name: '支付宝' },
];

/** What the payment companies and the app store know. */
class MoneyOrders {
  /**
   * By signature. Unlike the previews of goods, an older entry isn't replaced by a newer one for
   * the same option; it stays until it is paid.
   */
  private readonly open = new Map<string, { option: Option; trade: string }>();
  /** Paid in the app store, and the coins never came. */
  readonly unfinished = new Map<string, Option>();
  /** Nobody comes back by the button of the payment company, without which the host learns nothing. */
  areSilent = false;
  /**
   * Receipts that were repaired, remembered so that a second try is told `already` rather than
   * `unknown`.
   */
  private readonly credited = new Set<string>();
  private nextSign = 1;

  constructor(private readonly world: World) {}

  /**
   * The option is stored beside the trade because `pay` is given only the signature and needs the
   * points and price from here.
   */
  sign(option: Option, trade: Trade): string {
    const signStr = `money-${this.nextSign++}`;
    this.open.set(signStr, { option, trade: JSON.stringify(trade) });
    return signStr;
  }

  /** Whether the host has been handed what was signed. */
  isSigned({ trade, signStr }: PaymentOrder): boolean {
    return this.open.get(String(signStr))?.trade === JSON.stringify(trade);
  }

  /** Each order brings its coins once. */
  pay(signStr: unknown): boolean {
    // An unknown or already paid signature leaves `option` undefined, and the call returns false
    // without touching the ledger.
    const { option } = this.open.get(String(signStr)) ?? {};
    if (!option) return false;
    // Removed as it is credited, so paying the same signature again finds nothing.
    this.open.delete(String(signStr));
    ledgerOf(this.world).recharge(option.points, Number(formatYuan(option.price)));
    return true;
  }

  /**
   * Leaves one fixed receipt open, worth 300 points, for `repair` to find.
   */
  forget(): void {
    this.unfinished.set('receipt-2027', OPTIONS[1]!);
  }

  /**
   * Credits an unfinished receipt and moves it to `credited`. The first call answers `repaired`
   * and the next `already`; a receipt that was never open gets `unknown`.
   */
  repair(receipt: string): 'repaired' | 'already' | 'unknown' {
    const option = this.unfinished.get(receipt);
    if (!option) return this.credited.has(receipt) ? 'already' : 'unknown';
    this.unfinished.delete(receipt);
    this.credited.add(receipt);
    ledgerOf(this.world).recharge(option.points, Number(formatYuan(option.price)));
    return 'repaired';
  }
}

export const moneyOrdersOf = remember((world) => new MoneyOrders(world));

function previewRecharge(world: World, option: Option, payChannel = ''): Commodity {
  const { uid, points, originPrice, prices } = option;
  // Option 6005 costs 29,800 fen, but 29,500 with `ALIPAY`. A missing or unlisted channel pays the
  // ordinary price.
  const price = prices?.[payChannel] ?? option.price;
  const trade: Trade = {
    uid,
    name: `${points}Vel币`,
    icon: null,
    price,
    originPrice,
    totalPrice: price,
    productId: uid,
    servicePkgId: uid,
    payChannel,
    selectedCouponIds: null,
    attr: { limitdesc: null },
  };
  // The option is signed with the channel's price in place of its own, so the recharge is later
  // recorded at what was really asked. With `IAP` the buyer gets the tips to confirm and no choice
  // of ways to pay.
  return {
    trade,
    signStr: moneyOrdersOf(world).sign({ ...option, price }, trade),
    disableOrder: false,
    ...(payChannel === 'IAP' ? { confirmTips: CONFIRM_TIPS } : { payWays: WAYS }),
  };
}

export function answerRecharge(server: SimulatedServer): void {
  const { world } = server;
  const toPage = ({ offset, limit }: Record<string, string>) => ({ offset: Number(offset), limit: Number(limit) });
  server
    .on(
      'GET',
      coinPaths.GET_RECHARGE_OPTIONS,
      oldAnswerTo(CoinApi.getRechargeOpions, () => ({
        pointsAmount: ledgerOf(world).balance,
        services: world.isEmpty
          ? []
          : OPTIONS.map(({ uid, points, price, originPrice, tag }) => ({
              uid,
              name: `${points}Vel币`,
              price,
              originPrice,
              describe: DESCRIPTION,
              attr: tag ? { tag } : {},
            })),
      })),
    )
    .on(
      'GET',
      `${coinPaths.GET_SERVICE_DETAIL}service/detail/{uid}`,
      oldAnswerTo(CoinApi.getServiceDetail, ({ params, query }) => {
        // For example, 6004 is a recharge option, while 6101 isn't in `OPTIONS` and goes to
        // `preview`, which refuses uids it has no goods for.
        const uid = Number(params.uid);
        const option = OPTIONS.find((known) => known.uid === uid);
        return option ? previewRecharge(world, option, query.payChannel) : preview(world, 'service', uid, query);
      }),
    )
    .on(
      'GET',
      coinPaths.GET_COIN_RECORD,
      oldAnswerTo(CoinApi.getCoinRecord, ({ query }) => {
        // Bought coins don't expire, so what can expire is the rest: a balance of 120 with 100
        // bought leaves 20.
        const ledger = ledgerOf(world);
        return {
          records: page(ledger.records, toPage(query)),
          total: ledger.records.length,
          allPoints: ledger.balance,
          purchasePoints: ledger.bought,
          willExpirePoints: ledger.balance - ledger.bought,
          willExpirePointsDetail: ledger.gifts,
        };
      }),
    )
    .on(
      'GET',
      coinPaths.GET_RECHARGE_RECORD,
      oldAnswerTo(CoinApi.getRechargeRecord, ({ query }) => {
        const { recharges } = ledgerOf(world);
        return { records: page(recharges, toPage(query)), total: recharges.length };
      }),
    );
}
