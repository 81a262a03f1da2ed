import { getArticle } from '@/domain/articles/getArticle';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { DataPlanEntity } from './DataPlanEntity';
import { dataPlanPaths } from './paths';

/** What the card in the device has used in one month. */
export interface MonthUsage {
  month: number;
  dataUsage: number | string;
  unit: string;
}

/** The card in the device: its plan, its registration and how far it is activated. */
export const DataPlanApi = {
  getDataPlanDeviceInfo: (query?: QueryParams) =>
    getIfAny<Sent<DataPlanEntity>>(getUserApi(dataPlanPaths.GET_DATAPLAN_DEVICE_INFO, {}, query)),

  postOPERATORSCONFIRM: (body: { operators: string }) =>
    post(getUserApi(dataPlanPaths.POST_OPERATORS_REALNAME, {}, body), body),

  getEssayHtml: getArticle,

  /** Nothing for a year without use. */
  getDeviceUsageList: (query: { startMonth: string; endMonth: string }) =>
    getIfAny<MonthUsage[]>(getUserApi(dataPlanPaths.GET_DEVICEUSAGELIST, {}, query)),

  /** 5: the card is active. */
  getFlowActivateStatus: () => get<{ state?: number }>(getUserApi(dataPlanPaths.GET_FLOW_ACTIVATE_STATUS)),
};
