/*
 * Joins the store's handlers with the content and situations they need into one simulated area.
 * The scenarios change the state kept per world by the ledger, the orders and the money orders,
 * and the handlers read that state when requests come in. The rest is fixed or generated text and
 * example parameters for pages. Their ids have to agree with the tasks, goods and recharge options
 * defined in the neighbouring modules.
 */
import { WEB_PAGES } from '@/framework/utils/addresses';
import type { World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { ledgerOf } from './CoinLedger';
import { answerCoupons } from './coupons';
import { answerMedals } from './medals';
import { answerMissions } from './missions';
import { answerNotices } from './notices';
import { answerOrders, ordersOf } from './orders';
import { answerPayRecords } from './payRecords';
import { answerRecharge, moneyOrdersOf } from './recharge';
import { answerTasks } from './tasks';

/**
 * The balance that is left over, not the amount spent.
 */
const FEW_COINS = 45;

/**
 * Each works on one world and takes effect through shared state: a `fate` set here is read by the
 * next order, even if its price was signed before.
 */
const scenarios = {
  'few-coins': (world: World) => {
    const ledger = ledgerOf(world);
    // Spends the difference, so a balance of 200 loses 155 and ends at 45 whatever it was before.
    ledger.spend(ledger.balance - FEW_COINS, '购买故事机');
  },
  'signed-in': (world: World) => ledgerOf(world).signIn(),
  /** Coins were paid for in the app store, and never came. */
  'unfinished-order': (world: World) => moneyOrdersOf(world).forget(),
  /** Money is paid, and the app never hears of it. */
  'silent-payment': (world: World) => {
    moneyOrdersOf(world).areSilent = true;
  },
  /** The server takes orders and can't tell how they have ended. */
  'unclear-payment': (world: World) => {
    ordersOf(world).fate = 'unclear';
  },
  /** Orders get no answer, and are charged three seconds later. */
  'late-payment': (world: World) => {
    ordersOf(world).fate = 'late';
  },
  /** Orders are refused after their price was told, while the other parent spends as much. */
  'refused-payment': (world: World) => {
    ordersOf(world).fate = 'refused';
  },
};

const describe = (text: string) =>
  `<p>${text}</p><ul><li>兑换后立即生效</li><li>可以和同一个家庭的成员一起使用</li><li>兑换后不能退回Vel币</li></ul>`;

/**
 * The growth tasks link to articles 4110 to 4123, one for each of their 14 weeks. If tasks are
 * added there, this has to grow with them, or the new ones point to articles that don't exist.
 */
const WEEKS = 14;

/** Longer than any phone. */
const describeWeek = (week: number) =>
  `<h2>第${week}周</h2>${[
    '每天同一个时间，播放同一个系列。孩子会慢慢熟悉它的节奏，不用提醒也会等着听。',
    '不用坐好，不用盯着屏幕。吃早饭、搭积木、洗澡的时候都可以。听得懂，来自一遍一遍地听。',
    '如果孩子说“换一个”，先问问想换成哪一个。自己选的故事，听得最久。',
    '这一周的小任务：请孩子把最喜欢的一段讲给你听。讲错了也没关系，先听完，再一起找一找。',
  ]
    .map((text, index) => `<h3>第${index * 2 + 1}天</h3><p>${text}</p><p>${text}</p>`)
    .join('')}`;

/** What the mall sells, and what is read for coins. */
const ARTICLES = {
  4201: describe('一年里，全部会员专辑、听单和绘本都可以听、可以读。'),
  4202: describe('柔软的硅胶保护套，四种颜色随机发货，付款后七天内寄出。'),
  4203: describe('把孩子说过的话留得更久：录音笔记多10GB空间。'),
  4101: '<h2>睡前的二十分钟</h2><p>灯光调暗，声音调低。故事不用新，孩子最喜欢听过的那一个。</p>',
  4102: '<h2>为什么每天听一点就有用</h2><p>听得懂，来自一遍一遍地听。二十分钟，比一周一次的两小时更有用。</p>',
  4103: '<h2>孩子最喜欢的声音</h2><p>不用普通话标准，也不用准备。从“今天你做了什么”开始，讲三分钟就好。</p>',
  4104: '<h2>第一个计划</h2><p>选一门孩子现在就喜欢的课程，每天二十分钟，先排满一周。做完再看要不要加。</p>',
  ...Object.fromEntries(Array.from({ length: WEEKS }, (_, index) => [4110 + index, describeWeek(index + 1)])),
};

/**
 * The same clause 14 times, numbered from 1, which makes the page long enough to scroll.
 */
const AGREEMENT = `<h1>会员服务协议</h1>${Array.from(
  { length: 14 },
  (_, index) =>
    `<h3>第${index + 1}条</h3><p>会员可以和同一个家庭的成员一起使用。会员从购买当天起生效，到期后不会自动续费。购买前请确认价格和内容，开通后不能退款。</p>`,
).join('')}`;

/**
 * The headings are the object's keys, and `Object.entries` keeps such text keys in the order
 * written here, so moving an entry moves its section on the page.
 */
const RULES = `<h1>Vel币规则</h1>${Object.entries({
  怎样获得: ['每天签到得5Vel币。', '读文章、陪孩子读绘本和分享都能获得Vel币，每日任务在零点重新开始。', '也可以充值。'],
  怎样使用: [
    'Vel币可以兑换会员、专辑、听单、课程和商城里的商品。',
    '付款时先用快要到期的Vel币。',
    '优惠券可以和Vel币一起使用，每次限用一张。',
  ],
  有效期: ['充值的Vel币永久有效。', '获赠的Vel币两年后到期，到期前会提醒。', '活动赠送的Vel币以活动说明为准。'],
  退换: ['商品兑换后不能退回Vel币。', 'Vel币不能提现，也不能转给他人。', '还有问题，请联系在线客服。'],
})
  .map(([title, rules]) => `<h3>${title}</h3>${rules.map((rule) => `<p>${rule}</p>`).join('')}`)
  .join('')}`;

/**
 * Differs only in uid and name; validity, limit and deduction are the same for the three examples.
 */
const coupon = (uid: number, name: string) => ({
  uid,
  name,
  info: '有效期至2027-12-31',
  limitDescribe: '满200Vel币可用，每次限用一张',
  couponType: '减60',
});

/**
 * The selected id has to be one of the usable coupons, here the first.
 */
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

/**
 * `satisfies` checks the shape but keeps the exact types of the entries. Several values repeat
 * others on purpose of matching: the example mission has the uid, article, 15 seconds and 8 points
 * of task 23, and guide 106 of `CoinHome` is the one that completes task 21.
 */
export const storeArea = {
  answers: [
    answerTasks,
    answerCoupons,
    answerOrders,
    answerRecharge,
    answerMedals,
    answerMissions,
    answerNotices,
    answerPayRecords,
  ],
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
    MedalDetail: { uid: 8002 },
    MissionScorePublicizeTask: {
      missionDetail: {
        uid: 23,
        name: '了解熏听',
        publicizeId: 4102,
        publicizedId: 4102,
        publicizeDuration: 15,
        points: 8,
      },
      taskType: 'newbie',
    },
    MissionScoreProductExchange: { productId: 6104 },
    MissionScoreRule: { url: WEB_PAGES.coinRules },
  },
  guides: { CoinHome: 106, MainHome: 119, MallHome: 107, CommodityDetail: 108, MedalMain: 109, PayRecord: 155 },
  articles: ARTICLES,
  webPages: { [WEB_PAGES.membershipAgreement]: AGREEMENT, [WEB_PAGES.coinRules]: RULES },
} satisfies SimulatedArea;
