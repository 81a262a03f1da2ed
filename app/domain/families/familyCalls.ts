import { getUserApi } from '@/framework/http/addresses';
import { fillTemplate } from '@/framework/http/fillTemplate';
import { currentUser, get, oldGet, oldPatch, oldPost, oldRemove, post } from '@/framework/http/requests';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import { pairingPaths } from '../bluetooth/pairingPaths';
import { accountPaths } from './accountPaths';

/** Nothing in the app reads it; the request tells the host. */
const WITHOUT_BABY = { isNotNeedBabyId: true };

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
  getFamilyCircleList: async () =>
    oldGet<{ families?: object[] }>(fillTemplate(accountPaths.GET_FAMILY_CIRCLE_LIST, await currentUser())),

  /** Records of `FamilyListEntity`. */
  getFamilyListNew: (query?: QueryParams) =>
    get<object[] | null>(getUserApi(accountPaths.GET_FAMILY_LIST_NEW, {}, query)),

  exitFamily: async (familyId: number) =>
    oldRemove(getUserApi(accountPaths.DELETE_EXIT_FAMILY, { ...(await currentUser()), familyId })),

  patchFamilyInfo: async (familyId: number, body: { name: string }) =>
    oldPatch(getUserApi(accountPaths.PATCH_FAMILY_INFO, { ...(await currentUser()), familyId }), {
      ...body,
      ...WITHOUT_BABY,
    }),

  deleteFamily: async (familyId: number) =>
    oldRemove(fillTemplate(accountPaths.DELETE_FAMILY, { ...(await currentUser()), familyId })),

  /** `name` is what the babies call the member. */
  patchFamilyMemberInfo: async (familyId: number, memberId: number, body: { name: string }) =>
    oldPatch(getUserApi(accountPaths.PATCH_FAMILY_MEMBER_INFO, { ...(await currentUser()), familyId, memberId }), body),

  deleteFamilyMember: async (familyId: number, memberId: number) =>
    oldRemove(getUserApi(accountPaths.DELETE_FAMILY_MEMBER, { ...(await currentUser()), familyId, memberId })),

  /** The member becomes the family's admin, in the user's place. */
  postTransferPrivilege: async (familyId: number, memberId: number) =>
    oldPost(getUserApi(accountPaths.POST_TRANSFER_PRIVILEGE, { ...(await currentUser()), familyId, memberId })),

  postExamineApplyFamily: async (familyId: number, body: { memberId: number; isAgree: boolean }) =>
    oldPost(getUserApi(accountPaths.POST_EXAMINE_APPLY_FAMILY, { ...(await currentUser()), familyId }), body),

  getInviteLink: async (familyId: number) => {
    const user = await currentUser();
    const path = fillTemplate(accountPaths.GET_INVITE_LINK, { ...user, familyId });
    return oldGet<{ link?: string }>(formatQueryString(path, user));
  },

  /** `family` is a record of `JoinFamilyEntity`. */
  postFamilyByInviteCode: async (body: { code: string }) => {
    const user = await currentUser();
    const path = fillTemplate(accountPaths.GET_FAMILY_BY_INVITE_CODE, user);
    return oldPost<{ family?: object }>(formatQueryString(path, user), { ...body, ...WITHOUT_BABY });
  },

  /** The answer itself is a record of `JoinFamilyEntity`. */
  getDeviceBindBabyFamily: async (deviceId: number) => {
    const path = fillTemplate(pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, { deviceId });
    return oldGet(formatQueryString(path, await currentUser()), WITHOUT_BABY);
  },

  /** Who comes with an invitation says its `code` and what the babies will call them. */
  postJoinFamily: async (familyId: number, body: { code?: string; isWho?: string }) => {
    const user = await currentUser();
    const path = fillTemplate(accountPaths.POST_JOIN_FAMILY, { ...user, familyId });
    return oldPost(formatQueryString(path, user), { ...body, ...WITHOUT_BABY });
  },

  postBindBabyDevice: async (babyId: number, body: { deviceId: number; signature?: string }) => {
    const user = await currentUser();
    return oldPost(
      formatQueryString(fillTemplate(accountPaths.POST_BIND_BABY_DEVICE, user), { ...user, babyId }),
      body,
    );
  },

  deleteRelieveBabyDevice: async (babyId: number, deviceId: number) => {
    const user = await currentUser();
    const path = fillTemplate(accountPaths.DELETE_RELIEVE_BABY_DEVICE, user);
    return oldRemove(formatQueryString(path, { ...user, deviceId, babyId }));
  },

  /** `uid` is the new baby's id. */
  createSmallBaby: (body: NewSmallBaby) =>
    post<{ uid?: number } | null>(getUserApi(accountPaths.POST_CREATE_SMALL_BABY), body),

  deleteSmallBaby: (babyId: number) => post(getUserApi(accountPaths.POST_DELETE_SMALL_BABY, { babyId })),

  postBindDeviceCreateBaby: (userId: number, body: object) =>
    post(getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_CREATE, {}, { userId }), body),

  getHiddenBabies: () => get<HiddenBaby[] | null>(getUserApi(accountPaths.GET_HIDDEN_BABIES)),

  postRecorverBabyies: (uniformBabyId: number, body: object) =>
    post(getUserApi(accountPaths.POST_RECOVER_BABY, { uniformBabyId }), body),
};
