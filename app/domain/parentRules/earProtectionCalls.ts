import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, type NamedValue, post } from '@/framework/http/requests';
import type { ClientType, EarProtectionPeriod } from './EarProtectionPeriod';
import { earProtectionPaths } from './earProtectionPaths';

type Periods = object[] | null;
/** The volume levels of a client: `value` is the level, `name` how loud it is. */
export type VolumeLevel = NamedValue & { tips?: string };

/** For the pages of the parents' rules: one client at a time. */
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

/** For the setting pages: all clients at once. */
export const settingEarProtectionCalls = {
  getEarProtectOptions: () => getIfAny<object[]>(getUserApi(earProtectionPaths.GET_EARPROTECT_OPTIONS)),

  /** The periods of several clients, joined by ",". */
  getEarProtectSettings: (query: { clientType: string }) =>
    getIfAny<Record<string, object[]>>(getUserApi(earProtectionPaths.GET_EARPROTECT_SETTING, {}, query)),

  /** Without a client all of them get the recommended plan. */
  postEarProtectSettings: (change?: { clientType: string; settings: readonly EarProtectionPeriod[] }) =>
    post(
      getUserApi(earProtectionPaths.POST_EARPROTECT_SETTING),
      change
        ? { ...change, settings: change.settings.map((period) => period.toBody()), useDefault: false }
        : { useDefault: true },
    ),

  getVolumeLevelOptions: (query: { clientType: string; mode?: string | number }) =>
    getIfAny<VolumeLevel[]>(getUserApi(earProtectionPaths.GET_VOLUME_LEVEL_OPTIONS, {}, query)),
};
