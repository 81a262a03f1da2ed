/*
 * Reads the user's trades and their categories, and offers the shared `generalCalls` beside them.
 */
import { getUserApi } from '@/framework/http/addresses';
import { oldGet } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PayTrade } from '../records/PayTrade';
import { generalCalls } from './generalCalls';
import { storePaths } from './paths';

/** What the user has bought. */
export const PayRecordApi = {
  ...generalCalls,

  /** The code "all" stands for the records of all categories. */
  getPayTradeCats: (userId: Id, params?: QueryParams) =>
    oldGet<{ cats?: { code: string; name: string }[] | null }>(
      getUserApi(storePaths.GET_PAY_TRADES_CATS, { userId }, params),
    ),

  // `params` become the query, so paging goes there: `findPurchases` passes offset 0 and limit 20.
  getPayTrades: (userId: Id, params?: QueryParams) =>
    oldGet<{ trades?: PayTrade[] | null; total?: number }>(getUserApi(storePaths.GET_PAY_TRADES, { userId }, params)),
};
