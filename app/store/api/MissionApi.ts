/*
 * Lists tasks and points, and shows and orders products to exchange. Path values go to
 * `getUserApi` as its second argument and query values as its third.
 */
import type { CoinRecord } from '@/domain/coins/records/CoinRecordEntity';
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldGetRecord, oldPost } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { ExchangeProduct } from '../records/ExchangeProduct';
import type { TaskCategory } from '../records/TaskCategory';
import { storePaths } from './paths';

/** All tasks that bring coins, and what can be had for them. */
export const MissionApi = {
  // The type is part of the path, not of the query.
  getAllTasks: async (type: string) =>
    oldGet<{ allTasks?: Sent<TaskCategory>[] | null }>(getUserApi(storePaths.GET_MISSION_ALL_TASK_BY_TYPE, { type })),

  // The empty object stands where path values go; without it the query would be taken for them.
  getCoinRecords: async (query: QueryParams) =>
    oldGet<{ records?: CoinRecord[] | null }>(getUserApi(storePaths.GET_MISSION_SCORE_POINTS_LIST, {}, query)),

  // Unlike the tasks and points, this path names no user, just the product.
  getProduct: (productId: Id) =>
    oldGetRecord<Sent<ExchangeProduct>>(getUserApi(storePaths.GET_MISSION_EXCHANGE_PRODUCT_DETAIL, { productId })),

  /** `data` is "ok" when the server has taken the order. */
  postBuyProduct: (productId: Id, body: { num: number }) =>
    oldPost<{ data?: string }>(getUserApi(storePaths.POST_MISSION_STORE_BUY_PRODUCT, { productId }), body),
};
