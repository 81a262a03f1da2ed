/*
 * Keeps a wallet of coupons for a world and answers requests to list them, look up a code and
 * activate it. A stored coupon carries what is needed to judge it, and most of that is stripped
 * before it is told. Whether it is valid is worked out from the clock at the time of the request.
 * Activating a code uses it up and puts a new coupon at the front of the wallet, except for a data
 * plan, which is only confirmed.
 */
import { coinPaths } from '@/domain/coins/coinPaths';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { CoinApi } from '@/store/api/CoinApi';
import { samplePicture } from '../../media/sampleMedia';
import { page } from '../../server/answers';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';

export interface StoredCoupon extends Coupon {
  uid: number;
  name: string;
  /** The tab of the wallet, and the row of the order. */
  category: string;
  /** The coins that it takes off, and the price from which it does. */
  deduct: number;
  least: number;
  /** What it is good for; anything without. */
  goods?: string[];
  expires: string;
  isUsed: boolean;
}

export const COUPON_CATEGORIES = [
  { code: 'vip', name: '会员券' },
  { code: 'content', name: '内容券' },
  { code: 'exchange', name: '兑换券' },
  { code: 'punch', name: '打卡券' },
];

type Fields = Partial<StoredCoupon>;

/** In each world they begin with the same one. */
const FIRST_UID = 9001;
/**
 * Shared by all that create coupons, not kept by a wallet. Merely looking up a code takes a number
 * too.
 */
let nextUid = FIRST_UID;

function createCoupon(
  category: string,
  deduct: number,
  least: number,
  days: number,
  fields: Fields = {},
): StoredCoupon {
  // The last day counts in full. A negative number of days makes a coupon that has already
  // expired, as the sample with -5 does.
  const expires = timeText(serverTime().add(days, 'day').endOf('day'));
  // The given fields come last so that they replace the texts made here. With 'vip', 100 and 600
  // the name is '100Vel币会员券' and the limit text names 600 coins; a `least` of 0 gives the text for
  // no threshold.
  return {
    uid: nextUid++,
    category,
    deduct,
    least,
    expires,
    isUsed: false,
    name: `${deduct}Vel币${COUPON_CATEGORIES.find(({ code }) => code === category)?.name}`,
    info: `有效期至${expires.slice(0, 10)}`,
    limitDescribe: least > 0 ? `满${least}Vel币可用，每次限用一张` : '无门槛，每次限用一张',
    couponType: `减${deduct}`,
    ...fields,
  };
}

/**
 * What the caller gives wins over the voucher's own fields, so the sticker gift changes type, name
 * and info but keeps the category, the cover and the 60 days.
 */
const albumVoucher = (fields: Fields = {}): StoredCoupon =>
  createCoupon('exchange', 0, 0, 60, {
    name: '专辑兑换券',
    info: '任选一张精品专辑，永久收听',
    limitDescribe: '',
    couponType: '',
    categoryType: 'exchange',
    type: 'album',
    coverUrl: samplePicture('gift', '专辑兑换券'),
    ...fields,
  });

/** Joining a course with punch-in takes some of these. */
export const createPunchCoupon = (): StoredCoupon =>
  createCoupon('punch', 0, 0, 90, {
    name: '打卡券',
    limitDescribe: '加入打卡课程、日课和活动时使用',
    couponType: '1张',
    goods: ['punch'],
  });

function createCoupons(): StoredCoupon[] {
  const ofContent = ['album', 'albumCombine', 'group', 'course'];
  return [
    createCoupon('vip', 100, 600, 30, { goods: ['service'] }),
    createCoupon('vip', 50, 0, 12, { goods: ['service'] }),
    createCoupon('content', 30, 0, 25, { goods: ofContent }),
    createCoupon('content', 60, 200, 40, { goods: ofContent }),
    createCoupon('content', 20, 0, 90, { goods: ofContent }),
    createCoupon('content', 200, 1000, 15, {
      goods: ofContent,
      name: '新春暖心陪伴专享内容大礼券',
      limitDescribe: '满1000Vel币可用，限专辑、听单、学习小组和单词课程，不与其他优惠同时使用，每次限用一张',
    }),
    albumVoucher(),
    albumVoucher({ type: 'gift', name: '故事机贴纸一套', info: '随下一次发货寄出' }),
    // What is over fills more than a page.
    ...Array.from({ length: 24 }, (_, index) => createCoupon('vip', 10 + index, 0, 20, { isUsed: true })),
    createCoupon('content', 80, 300, -5, { goods: ofContent }),
    ...Array.from({ length: 5 }, createPunchCoupon),
  ];
}

/** Codes from a parcel or a friend, in capitals. Each works once. */
const CODES: Record<string, () => StoredCoupon> = {
  // The codes lead to functions, not to finished coupons, so the days until expiry count from the
  // moment the code is entered.
  VELKO2027COUPON1: () => createCoupon('content', 50, 0, 60, { name: '50Vel币内容券' }),
  VELKO2027ALBUM01: albumVoucher,
  VELKO2027DATA001: () =>
    createCoupon('exchange', 0, 0, 60, {
      name: '故事机流量包1GB',
      info: '激活后直接进入当前设备',
      couponType: '1GB',
      type: 'dataPlan',
    }),
};

class CouponWallet {
  readonly coupons: StoredCoupon[];
  readonly usedCodes = new Set<string>();

  constructor(isEmpty: boolean) {
    // This must come before the coupons are created, or the wallet of a second world would go on
    // from the numbers of the first.
    nextUid = FIRST_UID;
    this.coupons = isEmpty ? [] : createCoupons();
  }

  /**
   * Small letters work too, as codes are compared in capitals. Unknown and used codes both give
   * undefined, so callers refuse them alike. Finding a code doesn't use it up; the caller has to
   * add it to `usedCodes`.
   */
  findByCode(code = ''): StoredCoupon | undefined {
    return this.usedCodes.has(code.toUpperCase()) ? undefined : CODES[code.toUpperCase()]?.();
  }
}

export const walletOf = remember(({ isEmpty }) => new CouponWallet(isEmpty));

/**
 * Times are compared as text, which needs `timeText` to write the year first and pad its numbers.
 */
const hasExpired = ({ expires }: StoredCoupon): boolean => expires < timeText();
export const isUsable = (coupon: StoredCoupon): boolean => !coupon.isUsed && !hasExpired(coupon);

/** A coupon as the server tells it. */
export function describeCoupon(coupon: StoredCoupon): Coupon {
  // What is taken out here stays on the server's side. A new field of `StoredCoupon` is told to
  // the client unless it is listed here as well.
  const {
    category: _category,
    deduct: _deduct,
    least: _least,
    goods: _goods,
    expires: _expires,
    isUsed,
    ...told
  } = coupon;
  const isValid = isUsable(coupon);
  // A coupon that is both used and expired is told as used, just as it is listed under `used`
  // below.
  return { ...told, isValid, ...(!isValid && { invalidReason: isUsed ? '已使用' : '已过期' }) };
}

/**
 * The three states don't overlap, so a coupon shows up under exactly one of them.
 */
const STATES: Record<string, (coupon: StoredCoupon) => boolean> = {
  valid: isUsable,
  used: ({ isUsed }) => isUsed,
  expired: (coupon) => !coupon.isUsed && hasExpired(coupon),
};

export function answerCoupons(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      coinPaths.GET_COUPON_CATEGORIES,
      oldAnswerTo(CoinApi.getCouponCategories, () => ({ cats: COUPON_CATEGORIES })),
    )
    .on(
      'GET',
      coinPaths.GET_COUPONS,
      oldAnswerTo(CoinApi.getCoupons, ({ query: { cat, status = 'valid', offset, limit } }) => {
        // A status that isn't known lists the usable coupons.
        const found = walletOf(world).coupons.filter(
          (coupon) => coupon.category === cat && (STATES[status] ?? isUsable)(coupon),
        );
        const shown = page(found, { offset: Number(offset), limit: Number(limit) });
        // The total counts what was found before paging, so it can be larger than the number of
        // coupons sent.
        return { total: found.length, coupons: shown.map(describeCoupon) };
      }),
    )
    .on(
      'GET',
      coinPaths.GET_COUPON_DETAIL,
      oldAnswerTo(CoinApi.getCouponDetail, ({ query }) => {
        const coupon = walletOf(world).findByCode(query.code);
        if (!coupon) throw new Refusal('激活码不存在，或者已经使用过了', 404);
        return describeCoupon(coupon);
      }),
    )
    .on<{ code: string }>(
      'POST',
      coinPaths.POST_COUPON_ACTIVATION,
      oldAnswerTo(CoinApi.postCouponActivaion, ({ body: { code } }: { body: { code: string } }) => {
        const wallet = walletOf(world);
        const coupon = wallet.findByCode(code);
        if (!coupon) throw new Refusal('激活码不存在，或者已经使用过了', 404);
        // The code is marked before the data plan returns, so that one works only once as well.
        wallet.usedCodes.add(code.toUpperCase());
        if (coupon.type === 'dataPlan') return { detail: '激活成功，流量已经到账' };
        wallet.coupons.unshift(coupon);
        return {};
      }),
    );
}
