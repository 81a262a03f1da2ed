import { WEB_PAGES } from '@/framework/utils/addresses';
import type { World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { ledgerOf } from './CoinLedger';
import { answerCoupons } from './coupons';
import { answerOrders, ordersOf } from './orders';
import { answerRecharge, moneyOrdersOf } from './recharge';
import { answerTasks } from './tasks';

const FEW_COINS = 45;

const scenarios = {
  'few-coins': (world: World) => {
    const ledger = ledgerOf(world);
    ledger.spend(ledger.balance - FEW_COINS, '购买故事机');
  },
  'signed-in': (world: World) => ledgerOf(world).signIn(),
  /** Coins were paid for in the app store, and never came. */
  'unfinished-order': (world: World) => moneyOrdersOf(world).forget(),
  /** The server takes orders and can't tell how they have ended. */
  'unclear-payment': (world: World) => {
    ordersOf(world).isUnclear = true;
  },
};

const AGREEMENT = `<h1>会员服务协议</h1>${Array.from(
  { length: 14 },
  (_, index) =>
    `<h3>第${index + 1}条</h3><p>会员可以和同一个家庭的成员一起使用。会员从购买当天起生效，到期后不会自动续费。购买前请确认价格和内容，开通后不能退款。</p>`,
).join('')}`;

const coupon = (uid: number, name: string) => ({
  uid,
  name,
  info: '有效期至2027-12-31',
  limitDescribe: '满200Vel币可用，每次限用一张',
  couponType: '减60',
});

const SELECT_COUPON = {
  categoryCoupon: {
    categoryName: '内容券',
    usable: [coupon(1, '60Vel币内容券'), coupon(2, '新春暖心陪伴专享内容大礼券')],
    unusable: [coupon(3, '200Vel币内容券')],
  },
  selectedCouponIds: [1],
};

/** An album that costs something. */
export const SOLD_ALBUM = 4504;

export const storeArea = {
  answers: [answerTasks, answerCoupons, answerOrders, answerRecharge],
  scenarios,
  exampleParams: {
    CommodityDetail: { uid: 6101, service: { uid: 6101, attr: { publicizeId: 4201, saleTag: '限时特惠' } } },
    CommodityPay: { uid: SOLD_ALBUM, type: 'album' },
    PayResult: {
      title: '支付结果',
      result: '支付成功',
      info: '已成功支付190Vel币,请到Vel币明细查询记录',
      resultCode: 0,
      image: 'pay_result_successed.png',
    },
    RechargePay: { uid: 6004 },
    SelectCoupon: SELECT_COUPON,
  },
  guides: { CoinHome: 106, MallHome: 107, CommodityDetail: 108 },
  webPages: { [WEB_PAGES.membershipAgreement]: AGREEMENT },
} satisfies SimulatedArea;
