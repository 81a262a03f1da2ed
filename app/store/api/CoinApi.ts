import { coinPaths } from '@/domain/coins/coinPaths';
import { purchaseCalls, traced } from '@/domain/coins/purchaseCalls';
import type { CoinRecord } from '@/domain/coins/records/CoinRecordEntity';
import type { Commodity } from '@/domain/coins/records/CommodityEntity';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { commonPaths } from '@/domain/shared/commonPaths';
import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldGetRecord, oldPost } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { DateValue } from '@/framework/utils/dates';
import type { QueryParams } from '@/framework/utils/queryString';
import type { MyTasks } from '../records/MyTasks';
import { generalCalls } from './generalCalls';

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
  ...purchaseCalls,

  // ---- Earning ----

  getMyTask: (userId: Id, query?: QueryParams) =>
    oldGetRecord<Sent<MyTasks>>(getUserApi(coinPaths.GET_MY_TASK, { userId }, traced(query))),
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
    oldGetRecord<Commodity>(getUserApi<string>(coinPaths.GET_SERVICE_DETAIL + path, {}, traced(query))),
  getPublicHtml: (contentKey: Id, query?: QueryParams) =>
    oldGet<{ content?: string }>(getUserApi(commonPaths.APP_HTML, { contentKey }, traced(query))),
  /** Paid when `status` is "success". */
  postPayOrder: (servicePkgId: Id, body: Pick<Commodity, 'trade' | 'signStr'>, query?: QueryParams) =>
    oldPost<{ status?: string }>(getUserApi(coinPaths.POST_PAY_ORDER, { servicePkgId }, traced(query)), body),

  // ---- Buying coins ----

  getRechargeOpions: (query?: QueryParams) =>
    oldGetRecord<RechargeOptions>(getUserApi(coinPaths.GET_RECHARGE_OPTIONS, {}, traced(query))),

  // ---- Records ----

  getCoinRecord: (userId: Id, query: QueryParams) =>
    oldGetRecord<CoinRecords>(getUserApi(coinPaths.GET_COIN_RECORD, { userId }, traced(query))),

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
