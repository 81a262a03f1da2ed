/*
 * Lists what the family has bought, by category and page by page. The requested user's purchases
 * from the ledger come first, followed by a generated run of old memberships kept for the world.
 * The chosen category then filters both together, and each purchase on the page is turned into the
 * record the app shows.
 */
import type { JumpRecord } from '@/framework/host';
import { PayRecordApi } from '@/store/api/PayRecordApi';
import { storePaths } from '@/store/api/paths';
import type { PayTrade } from '@/store/records/PayTrade';
import { samplePicture } from '../../media/sampleMedia';
import { page } from '../../server/answers';
import { oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import { ledgerOf, type Purchase } from './CoinLedger';

/** By code: the name, and the kinds of purchases. */
const CATEGORIES: Record<string, { name: string; types?: string[] }> = {
  all: { name: '全部' },
  service: { name: '会员和商品', types: ['service'] },
  album: { name: '专辑和听单', types: ['album', 'albumCombine'] },
  course: { name: '课程', types: ['group', 'course'] },
};

/** The family has been a member month by month, with coins that have long been spent. */
const pastOf = remember(({ isEmpty }): Purchase[] =>
  Array.from({ length: isEmpty ? 0 : 26 }, (_, index) => {
    // Starts two months back, so the 26 records reach from 2 to 27 months ago. Each falls in a
    // month of its own, which keeps the trade numbers made from the time distinct.
    const time = serverTime()
      .subtract(index + 2, 'month')
      .hour(20);
    return {
      tradeNo: `${time.format('YYYYMMDDHHmm')}0001`,
      created: timeText(time),
      type: 'service',
      uid: 6102,
      name: 'Velko会员月卡',
      icon: samplePicture('gift', '会员月卡'),
      totalFee: 250,
    };
  }),
);

/** The pages of what was bought. */
const PAGES: Record<string, string> = { album: 'AlbumDetail', albumCombine: 'AlbumCombineDetail' };

function describePurchase({ type, uid, name, icon, totalFee, tradeNo, created }: Purchase): PayTrade {
  // Types without an entry in `PAGES`, such as `service`, get no jump.
  const code = PAGES[type];
  const jump: JumpRecord | undefined = code ? { code, params: { uid } } : undefined;
  return { tradeNo, created, name, bannerUrl: icon, totalFee, remark: totalFee === 0 ? '优惠券兑换' : '', jump };
}

export function answerPayRecords(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      storePaths.GET_PAY_TRADES_CATS,
      oldAnswerTo(PayRecordApi.getPayTradeCats, () => ({
        cats: Object.entries(CATEGORIES).map(([code, { name }]) => ({ code, name })),
      })),
    )
    .on(
      'GET',
      storePaths.GET_PAY_TRADES,
      oldAnswerTo(PayRecordApi.getPayTrades, ({ params, query: { cat = '', offset, limit } }) => {
        // Stays undefined both for `all` and for an unknown category, and the `?? true` below then
        // lets every purchase through.
        const types = CATEGORIES[cat]?.types;
        const own = ledgerOf(world).purchases.filter(({ buyer }) => buyer === Number(params.userId));
        // The past is added after the filter by buyer, because its records name no buyer and would
        // otherwise be dropped.
        const purchases = [...own, ...pastOf(world)];
        const found = purchases.filter(({ type }) => types?.includes(type) ?? true);
        const shown = page(found, { offset: Number(offset), limit: Number(limit) });
        // Counted before paging: 26 matches with a limit of 20 still report 26.
        return { total: found.length, trades: shown.map(describePurchase) };
      }),
    );
}
