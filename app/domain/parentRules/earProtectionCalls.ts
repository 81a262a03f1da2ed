import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { ClientType, EarProtectionPeriod } from './EarProtectionPeriod';
import { earProtectionPaths } from './earProtectionPaths';

type Periods = object[] | null;

/** One client at a time; the setting pages have their own calls for the same periods. */
export const guardEarProtectionCalls = {
  getEarProtectClientOptions: () => getIfAny<object[]>(getUserApi(earProtectionPaths.GET_EAR_PROTECT_CLIENT_OPTIONS)),
  getEarProtectClientSettings: (clientType: ClientType) =>
    getIfAny<Periods>(getUserApi(earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS, {}, { clientType })),
  getEarProtectRecommendClientSettings: (clientType: ClientType) =>
    getIfAny<Periods>(getUserApi(earProtectionPaths.GET_EAR_PROTECT_RECOMMEND_CLIENT_SETTINGS, {}, { clientType })),
  postEarProtectUpdateClientSettings: (clientType: ClientType, settings: readonly EarProtectionPeriod[]) =>
    post(getUserApi(earProtectionPaths.POST_EAR_PROTECT_UPDATE_CLIENT_SETTINGS, {}, { clientType }), {
      settings: settings.map((period) => period.toBody()),
    }),
  getEarProtectBondDevices: () =>
    getIfAny<{ category?: string }[]>(getUserApi(earProtectionPaths.GET_EAR_PROTECT_DEVICE_BIND_ACCESSORY_LIST)),
};
