/*
 * Reads what the server knows of the current baby, the device and the user's account; nothing here
 * changes anything. The ids of who asks are not parameters, since getUserApi adds them to the
 * address. Apart from the offline text, the calls pass the server's answer on unchanged. The two
 * family calls are FamilyApi's own functions under the same names.
 */
import type { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { FamilyApi } from '@/domain/families/FamilyApi';
import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { AiRole } from '../records/AiRole';
import type { BabyDeviceInfo } from '../records/BabyDeviceInfo';
import type { CollectionDetail } from '../records/CollectionDetail';
import type { UnionVip } from '../records/UnionVip';
import { settingPaths } from './settingPaths';

/**
 * An end can be text or a number, so a reader must cope with both.
 */
interface VipProfile {
  /** When each membership ends; one that the account doesn't have is missing. */
  officialVip?: { vipEnd?: string | number; svipEnd?: string | number };
  unionVip?: Sent<UnionVip>[];
}

/** The current baby and device, and the user's account. */
export const deviceCalls = {
  getDeviceProfile: () => getIfAny<object>(getUserApi(settingPaths.GET_DEVICE_PROFILE)),
  getSettingGiftActivity: () => getIfAny<object>(getUserApi(settingPaths.GET_SETTING_PORTAL_GIFT_ACTIVITY)),

  getFamilyListNew: FamilyApi.getFamilyListNew,
  getDeviceBindBabyFamily: FamilyApi.getDeviceBindBabyFamily,

  getBabyDeviceInfo: () => get<Sent<BabyDeviceInfo>>(getUserApi(settingPaths.GET_BABY_DEVICE_INFO)),

  /** What to tell the user while the device is offline; empty when it isn't. */
  getDeviceOfflineText: async (): Promise<string> => {
    // The bare path is used here, so the request carries no user, device or baby id in its query.
    const { data } = await getIfAny<{ offline?: boolean; tips?: string }>(settingPaths.GET_DEVICE_OFFLINE_PROFILE);
    // The server may have no profile at all, which counts as not offline.
    if (!data) return '';
    Logger.info('getDeviceOfflineText', { state: data.offline });
    // `tips` can be filled while the device is online, so `offline` decides: { offline: false,
    // tips: 'x' } gives ''. An offline device without tips gives '' too.
    return data.offline ? (data.tips ?? '') : '';
  },

  // getUserApi puts the current device into the path, for example devices/701/safe-guard.
  getSafeGuard: async () => get<{ residueSuperDay?: number }>(getUserApi(settingPaths.GET_DEVICE_SAFE_GUARD)),

  getAccountPointsProfile: () => get<{ points?: number }>(getUserApi(settingPaths.GET_ACCOUNT_POINTS_PROFILE)),

  getAccountNoVipJump: (query: { vipType: string | number }) =>
    get<JumpRecord>(getUserApi(settingPaths.GET_NO_VIP_JUMP, {}, query)),

  // The query says which membership is asked for; both parts of the answer are optional, so check
  // the one you need.
  getAccountVipProfile: (query: { union: true } | { official: true }) =>
    get<VipProfile>(getUserApi(settingPaths.GET_ACCOUNT_VIP_PROFILE, {}, query)),

  getCollectionDetail: (type: string) =>
    get<Sent<CollectionDetail>>(getUserApi(settingPaths.GET_PRIVACY_COLLECT_DETAIL, {}, { type })),

  // Spreading undefined or false adds nothing, so `v1` is in the query only when it is true, never
  // as v1=false.
  getAiRoles: (v1?: boolean) =>
    getIfAny<Sent<AiRole>[]>(getUserApi(settingPaths.GET_AI_CHARACTERS, {}, { ...(v1 && { v1 }) })),

  getSettingPortalNetwork: () => getIfAny<Sent<ServerRow>[]>(getUserApi(settingPaths.GET_SETTING_PORTAL_NETWORK)),
};
