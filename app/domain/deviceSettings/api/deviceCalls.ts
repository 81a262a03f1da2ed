import type { JumpRecord } from '@/framework/host';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny } from '@/framework/http/requests';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import { familyPaths } from '../../families/familyPaths';
import { settingPaths } from './settingPaths';

/** The current baby and device, and the user's account. */
export const deviceCalls = {
  getDeviceProfile: () => getIfAny<object>(getUserApi(settingPaths.GET_DEVICE_PROFILE)),
  getSettingGiftActivity: () => getIfAny<object>(getUserApi(settingPaths.GET_SETTING_PORTAL_GIFT_ACTIVITY)),

  getCurrentBabyInfo: async () => {
    const { userId } = await getCommonIds();
    return getIfAny<object>(formatQueryString(settingPaths.GET_CURRENT_BABY_INFO, { userId }));
  },

  getFamilyListNew: (query?: QueryParams) => getIfAny<object[]>(getUserApi(familyPaths.GET_FAMILY_LIST_NEW, {}, query)),

  getBabyDeviceInfo: () => get<object>(getUserApi(settingPaths.GET_BABY_DEVICE_INFO)),

  /** What to tell the user while the device is offline; empty when it isn't. */
  getDeviceOfflineText: async (): Promise<string> => {
    const { data } = await getIfAny<{ offline?: boolean; tips?: string }>(settingPaths.GET_DEVICE_OFFLINE_PROFILE);
    if (!data) return '';
    Logger.info('getDeviceOfflineText', { state: data.offline });
    return data.offline ? (data.tips ?? '') : '';
  },

  getSafeGuard: async () => get<{ residueSuperDay?: number }>(getUserApi(settingPaths.GET_DEVICE_SAFE_GUARD)),

  getBannerOrAd: (position: string) => getIfAny<object[]>(getUserApi(settingPaths.GET_BANNER_OR_AD, {}, { position })),

  getAccountPointsProfile: () => get<{ points?: number }>(getUserApi(settingPaths.GET_ACCOUNT_POINTS_PROFILE)),

  getAccountNoVipJump: (query: { vipType: string | number }) =>
    get<JumpRecord>(getUserApi(settingPaths.GET_NO_VIP_JUMP, {}, query)),

  getAccountVipProfile: (query: { union: true } | { official: true }) =>
    get<object>(getUserApi(settingPaths.GET_ACCOUNT_VIP_PROFILE, {}, query)),

  getCollectionDetail: (type: string) => get(getUserApi(settingPaths.GET_PRIVACY_COLLECT_DETAIL, {}, { type })),

  getAiRoles: (v1?: boolean) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_AI_CHARACTERS, {}, { ...(v1 && { v1 }) })),
};
