import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldPost } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { DateValue } from '@/framework/utils/dates';
import type { QueryParams } from '@/framework/utils/queryString';
import { accountPaths } from '../families/accountPaths';
import { commonPaths } from '../shared/commonPaths';
import { generalCalls } from '../shared/generalCalls';
import { coinPaths } from './coinPaths';
import type { CoinRecord } from './records/CoinRecordEntity';
import type { Commodity } from './records/CommodityEntity';
import type { Coupon } from './records/CouponEntity';
import type { MyTasks } from './records/MyTasks';
import type { RechargeRecord } from './records/RechargeRecordEntity';
import type { Service } from './records/ServiceEntity';

/** The server's calls about coins take a trace id, and there is none to give. */
const traced = (query?: QueryParams): QueryParams => ({ traceId: '', ...query });

/** What can be recharged, with the user's coins. */
export interface RechargeOptions {
  pointsAmount?: number | null;
  services?: RechargeOption[] | null;
  /** On iPhones coins are bought in the app store. */
  iap?: boolean | null;
}

export interface RechargeOption extends Service {
  /** As HTML. */
  describe?: string | null;
  attr?: (Service['attr'] & { tag?: string | null }) | null;
}

export interface CoinRecords {
  records?: CoinRecord[] | null;
  total?: number;
  allPoints?: number | null;
  /** Bought coins never expire, others do. */
  purchasePoints?: number | null;
  willExpirePoints?: number | null;
  willExpirePointsDetail?: { points?: number | null; expireDate?: DateValue | null; name?: string | null }[] | null;
}

/** What a finished task or a sign-in is reported with. */
export interface TaskCommit {
  taskType: string;
  taskId?: Id;
  publicizeId?: Id;
  /** How long the article was read, in seconds. */
  publicizeDuration?: number;
}

/**
 * Earning, buying and spending coins. What costs money or coins is first asked for with `getServiceDetail`: the answer
 * says what it costs and whether it can be ordered, and carries the server's signature of just that. The order sends
 * both back unchanged.
 */
export const CoinApi = {
  ...generalCalls,

  // ---- Earning ----

  getMyTask: (userId: Id, query?: QueryParams) =>
    oldGet<Sent<MyTasks>>(getUserApi(coinPaths.GET_MY_TASK, { userId }, traced(query))),
  /** `data` is "done" when the server has taken it as finished. */
  postFinishTask: (userId: Id, body: TaskCommit, query?: QueryParams) =>
    oldPost<{ data?: string }>(getUserApi(commonPaths.POST_MISSION_COMMIT_TASK, { userId }, traced(query)), body),

  // ---- Buying with coins ----

  /** Whether the coin mall is open. */
  getAppFeature: (query?: QueryParams) =>
    oldGet<{ data?: { storeAtPoint?: boolean } | null }>(getUserApi(coinPaths.GET_APP_FEATURE, {}, traced(query))),
  getMallOptions: (query: QueryParams) =>
    oldGet<{ services?: Service[] | null; total?: number }>(getUserApi(coinPaths.GET_MALL_OPTIONS, {}, traced(query))),
  /** The preview of an order; the path is one of `servicePathOf`. */
  getServiceDetail: (path: string, query?: QueryParams) =>
    oldGet<Commodity>(getUserApi<string>(coinPaths.GET_SERVICE_DETAIL + path, {}, traced(query))),
  getPublicHtml: (contentKey: Id, query?: QueryParams) =>
    oldGet<{ content?: string }>(getUserApi(commonPaths.APP_HTML, { contentKey }, traced(query))),
  /** Paid when `status` is "success". */
  postPayOrder: (servicePkgId: Id, body: Pick<Commodity, 'trade' | 'signStr'>, query?: QueryParams) =>
    oldPost<{ status?: string }>(getUserApi(coinPaths.POST_PAY_ORDER, { servicePkgId }, traced(query)), body),
  getAllFamilies: (userId: Id, query?: QueryParams) =>
    oldGet<{ families?: object[] }>(getUserApi(accountPaths.GET_FAMILY_CIRCLE_LIST, { userId }, traced(query))),

  // ---- Buying coins ----

  getRechargeOpions: (query?: QueryParams) =>
    oldGet<RechargeOptions>(getUserApi(coinPaths.GET_RECHARGE_OPTIONS, {}, traced(query))),

  // ---- Records ----

  getCoinRecord: (userId: Id, query: QueryParams) =>
    oldGet<CoinRecords>(getUserApi(coinPaths.GET_COIN_RECORD, { userId }, traced(query))),
  getRechargeRecord: (userId: Id, query: QueryParams) =>
    oldGet<{ records?: RechargeRecord[] | null; total?: number }>(
      getUserApi(coinPaths.GET_RECHARGE_RECORD, { userId }, traced(query)),
    ),

  // ---- Coupons ----

  getCouponCategories: (userId: Id, query?: QueryParams) =>
    oldGet<{ cats?: { code: string; name: string }[] | null }>(
      getUserApi(coinPaths.GET_COUPON_CATEGORIES, { userId }, traced(query)),
    ),
  getCoupons: (userId: Id, query: QueryParams) =>
    oldGet<{ coupons?: Coupon[] | null; total?: number }>(getUserApi(coinPaths.GET_COUPONS, { userId }, traced(query))),
  /** What an activation code would bring. */
  getCouponDetail: (userId: Id, query: QueryParams) =>
    oldGet<Coupon>(getUserApi(coinPaths.GET_COUPON_DETAIL, { userId }, traced(query))),
  postCouponActivaion: (userId: Id, body: { code: string }, query?: QueryParams) =>
    oldPost<{ detail?: string | null; jump?: JumpRecord | null }>(
      getUserApi(coinPaths.POST_COUPON_ACTIVATION, { userId }, traced(query)),
      body,
    ),
};
