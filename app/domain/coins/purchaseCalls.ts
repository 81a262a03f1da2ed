import { getUserApi } from '@/framework/http/addresses';
import { oldGet } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import { familyPaths } from '../families/familyPaths';
import { coinPaths } from './coinPaths';
import type { RechargeRecord } from './records/RechargeRecordEntity';

/** The server's calls about coins take a trace id, and there is none to give. */
export const traced = (query?: QueryParams): QueryParams => ({ traceId: '', ...query });

/** What is asked after something was bought, wherever that was. */
export const purchaseCalls = {
  getAllFamilies: (userId: Id, query?: QueryParams) =>
    oldGet<{ families?: object[] }>(getUserApi(familyPaths.GET_FAMILY_CIRCLE_LIST, { userId }, traced(query))),
  getRechargeRecord: (userId: Id, query: QueryParams) =>
    oldGet<{ records?: RechargeRecord[] | null; total?: number }>(
      getUserApi(coinPaths.GET_RECHARGE_RECORD, { userId }, traced(query)),
    ),
};
