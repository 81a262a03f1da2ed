import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import type { CallbackAnswer } from '@/framework/http/callbackAnswer';
import { fillTemplate } from '@/framework/http/fillTemplate';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { HttpCallback } from '@/framework/http/serverRequests';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import { pairingPaths } from '../bluetooth/pairingPaths';
import { accountPaths } from './accountPaths';

/** Ends an older call: with `err` in the answer it has failed, and `msg` tells the user why. */
export type AccountCallback<Fields extends object = object> = HttpCallback<CallbackAnswer & Fields>;

/** Nothing in the app reads it; the request tells the host. */
const WITHOUT_BABY = { isNotNeedBabyId: true };

/** The older calls name the user in the path: 0 when nobody is signed in. */
const ofUser = async (address: (userId: number) => string | Promise<string>): Promise<string> =>
  address((await getCommonIds()).userId ?? 0);

export interface NewSmallBaby {
  name?: string;
  sex?: string | number;
  birthday?: string | number;
  avatar?: string;
  familyId?: number;
  uniformBabyId: number;
  /** Binds the device to the new baby as well. */
  deviceId?: number;
}

export interface HiddenBaby {
  uniformBabyId: number;
  name?: string;
  avatarUrl?: string;
}

/** Families, members, babies and the devices that are bound to them. */
export const familyCalls = {
  getFamilyCircleList: (callback: AccountCallback<{ families?: object[] }>) =>
    HttpWrap.httpGet(
      ofUser((userId) => fillTemplate(accountPaths.GET_FAMILY_CIRCLE_LIST, { userId })),
      callback,
    ),

  /** Records of `FamilyListEntity`. */
  getFamilyListNew: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(accountPaths.GET_FAMILY_LIST_NEW, {}, query)),

  exitFamily: (familyId: number, callback: AccountCallback) =>
    HttpWrap.httpDelete(
      ofUser((userId) => getUserApi(accountPaths.DELETE_EXIT_FAMILY, { userId, familyId })),
      callback,
    ),

  patchFamilyInfo: (familyId: number, body: { name: string }, callback: AccountCallback) =>
    HttpWrap.httpPatch(
      ofUser((userId) => getUserApi(accountPaths.PATCH_FAMILY_INFO, { userId, familyId })),
      { ...body, ...WITHOUT_BABY },
      callback,
    ),

  deleteFamily: (familyId: number, callback: AccountCallback) =>
    HttpWrap.httpDelete(
      ofUser((userId) => fillTemplate(accountPaths.DELETE_FAMILY, { userId, familyId })),
      callback,
    ),

  /** `name` is what the babies call the member. */
  patchFamilyMemberInfo: (familyId: number, memberId: number, body: { name: string }, callback: AccountCallback) =>
    HttpWrap.httpPatch(
      ofUser((userId) => getUserApi(accountPaths.PATCH_FAMILY_MEMBER_INFO, { userId, familyId, memberId })),
      body,
      callback,
    ),

  deleteFamilyMember: (familyId: number, memberId: number, callback: AccountCallback) =>
    HttpWrap.httpDelete(
      ofUser((userId) => getUserApi(accountPaths.DELETE_FAMILY_MEMBER, { userId, familyId, memberId })),
      callback,
    ),

  /** The member becomes the family's admin, in the user's place. */
  postTransferPrivilege: (familyId: number, memberId: number, callback: AccountCallback) =>
    HttpWrap.httpPost(
      ofUser((userId) => getUserApi(accountPaths.POST_TRANSFER_PRIVILEGE, { userId, familyId, memberId })),
      callback,
    ),

  postExamineApplyFamily: (familyId: number, body: { memberId: number; isAgree: boolean }, callback: AccountCallback) =>
    HttpWrap.httpPost(
      ofUser((userId) => getUserApi(accountPaths.POST_EXAMINE_APPLY_FAMILY, { userId, familyId })),
      body,
      callback,
    ),

  getInviteLink: (familyId: number, callback: AccountCallback<{ link?: string }>) =>
    HttpWrap.httpGet(
      ofUser((userId) =>
        formatQueryString(fillTemplate(accountPaths.GET_INVITE_LINK, { userId, familyId }), { userId }),
      ),
      callback,
    ),

  /** `family` is a record of `JoinFamilyEntity`. */
  postFamilyByInviteCode: (body: { code: string }, callback: AccountCallback<{ family?: object }>) =>
    HttpWrap.httpPost(
      ofUser((userId) =>
        formatQueryString(fillTemplate(accountPaths.GET_FAMILY_BY_INVITE_CODE, { userId }), { userId }),
      ),
      { ...body, ...WITHOUT_BABY },
      callback,
    ),

  /** The answer itself is a record of `JoinFamilyEntity`. */
  getDeviceBindBabyFamily: (deviceId: number, callback: AccountCallback) =>
    HttpWrap.httpGet(
      ofUser((userId) =>
        formatQueryString(fillTemplate(pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, { deviceId }), { userId }),
      ),
      WITHOUT_BABY,
      callback,
    ),

  /** Who comes with an invitation says its `code` and what the babies will call them. */
  postJoinFamily: (familyId: number, body: { code?: string; isWho?: string }, callback: AccountCallback) =>
    HttpWrap.httpPost(
      ofUser((userId) =>
        formatQueryString(fillTemplate(accountPaths.POST_JOIN_FAMILY, { userId, familyId }), { userId }),
      ),
      { ...body, ...WITHOUT_BABY },
      callback,
    ),

  postBindBabyDevice: (babyId: number, body: { deviceId: number; signature?: string }, callback: AccountCallback) =>
    HttpWrap.httpPost(
      ofUser((userId) =>
        formatQueryString(fillTemplate(accountPaths.POST_BIND_BABY_DEVICE, { userId }), { userId, babyId }),
      ),
      body,
      callback,
    ),

  deleteRelieveBabyDevice: (babyId: number, deviceId: number, callback: AccountCallback) =>
    HttpWrap.httpDelete(
      ofUser((userId) =>
        formatQueryString(fillTemplate(accountPaths.DELETE_RELIEVE_BABY_DEVICE, { userId }), {
          userId,
          deviceId,
          babyId,
        }),
      ),
      callback,
    ),

  /** `uid` is the new baby's id. */
  createSmallBaby: async (body: NewSmallBaby) =>
    HttpWrap.promiseNewPost<{ uid?: number } | null>(await getUserApi(accountPaths.POST_CREATE_SMALL_BABY), body),

  deleteSmallBaby: async (babyId: number) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_DELETE_SMALL_BABY, { babyId })),

  postBindDeviceCreateBaby: async (userId: number, body: object) =>
    HttpWrap.promiseNewPost(await getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_CREATE, {}, { userId }), body),

  getHiddenBabies: async () =>
    HttpWrap.promiseNewGet<HiddenBaby[] | null>(await getUserApi(accountPaths.GET_HIDDEN_BABIES)),

  postRecorverBabyies: async (uniformBabyId: number, body: object) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_RECOVER_BABY, { uniformBabyId }), body),
};
