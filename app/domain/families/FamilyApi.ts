import { getFamilyApi, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet, oldPost, oldRemove, post } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { pairingPaths } from '../bluetooth/pairingPaths';
import type { FamilySettings, FamilySettingsChange } from '../parentRules/FamilySettings';
import { familyPaths } from './familyPaths';

/** What several areas ask about the families and their devices. */
export const FamilyApi = {
  /** A record of `FamilySettings`. */
  getFamilyParentsTime: (query?: QueryParams) =>
    getIfAny<Partial<FamilySettings>>(getUserApi(familyPaths.GET_PARENTS_TIME, {}, query)),

  /** Answers with the whole record after the change. */
  updateFamily: (change: FamilySettingsChange) =>
    post<Partial<FamilySettings>>(getUserApi(familyPaths.POST_UPDATE_FAMILY), change),

  /** Records of `FamilyListEntity`. */
  getFamilyListNew: (query?: QueryParams) => getIfAny<object[]>(getUserApi(familyPaths.GET_FAMILY_LIST_NEW, {}, query)),

  /** The family whose baby has the device: the answer itself is a record of `JoinFamilyEntity`. */
  getDeviceBindBabyFamily: (deviceId: number) =>
    oldGet(getFamilyApi(pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, { deviceId }), { isNotNeedBabyId: true }),

  postBindBabyDevice: (babyId: number, body: { deviceId: number; signature?: string }) =>
    oldPost(getFamilyApi(familyPaths.POST_BIND_BABY_DEVICE, {}, { babyId }), body),

  deleteRelieveBabyDevice: (babyId: number, deviceId: number) =>
    oldRemove(getFamilyApi(familyPaths.DELETE_RELIEVE_BABY_DEVICE, {}, { deviceId, babyId })),

  getDevicePageExtraInfo: () => get<object>(getUserApi(familyPaths.GET_DEVICE_PAGE_EXTRA_INFO)),
};
