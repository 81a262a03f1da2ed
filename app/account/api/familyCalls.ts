import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { familyPaths } from '@/domain/families/familyPaths';
import { getCommonIds, getFamilyApi, getUserApi } from '@/framework/http/addresses';
import { fillTemplate } from '@/framework/http/fillTemplate';
import { getIfAny, oldGet, oldPatch, oldPost, oldPostQuestion, oldRemove, post } from '@/framework/http/requests';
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

/** For calls whose whole address is the path. */
const pathOf = async <T extends string>(template: T, values = {}): Promise<string> => {
  const { userId = 0 } = await getCommonIds();
  return fillTemplate<string>(template, { userId, ...values });
};

/** Families, members, babies and the devices that are bound to them. */
export const familyCalls = {
  exitFamily: async (familyId: number) => oldRemove(getUserApi(accountPaths.DELETE_EXIT_FAMILY, { familyId })),

  patchFamilyInfo: async (familyId: number, body: { name: string }) =>
    oldPatch(getUserApi(accountPaths.PATCH_FAMILY_INFO, { familyId }), {
      ...body,
      ...WITHOUT_BABY,
    }),

  deleteFamily: (familyId: number) => oldRemove(pathOf(accountPaths.DELETE_FAMILY, { familyId })),

  /** `name` is what the babies call the member. */
  patchFamilyMemberInfo: async (familyId: number, memberId: number, body: { name: string }) =>
    oldPatch(getUserApi(accountPaths.PATCH_FAMILY_MEMBER_INFO, { familyId, memberId }), body),

  deleteFamilyMember: async (familyId: number, memberId: number) =>
    oldRemove(getUserApi(accountPaths.DELETE_FAMILY_MEMBER, { familyId, memberId })),

  /** The member becomes the family's admin, in the user's place. */
  postTransferPrivilege: async (familyId: number, memberId: number) =>
    oldPost(getUserApi(accountPaths.POST_TRANSFER_PRIVILEGE, { familyId, memberId })),

  postExamineApplyFamily: async (familyId: number, body: { memberId: number; isAgree: boolean }) =>
    oldPost(getUserApi(accountPaths.POST_EXAMINE_APPLY_FAMILY, { familyId }), body),

  getInviteLink: (familyId: number) =>
    oldGet<{ link?: string }>(getFamilyApi(accountPaths.GET_INVITE_LINK, { familyId })),

  /** `family` is a record of `JoinFamilyEntity`. */
  postFamilyByInviteCode: (body: { code: string }) =>
    oldPostQuestion<{ family?: object }>(getFamilyApi(accountPaths.GET_FAMILY_BY_INVITE_CODE), {
      ...body,
      ...WITHOUT_BABY,
    }),

  /** Who comes with an invitation says its `code` and what the babies will call them. */
  postJoinFamily: (familyId: number, body: { code?: string; isWho?: string }) =>
    oldPost(getFamilyApi(accountPaths.POST_JOIN_FAMILY, { familyId }), { ...body, ...WITHOUT_BABY }),

  /** `uid` is the new baby's id. */
  createSmallBaby: (body: NewSmallBaby) =>
    post<{ uid?: number }>(getUserApi(accountPaths.POST_CREATE_SMALL_BABY), body),

  deleteSmallBaby: (babyId: number) => post(getUserApi(accountPaths.POST_DELETE_SMALL_BABY, { babyId })),

  getHiddenBabies: () => getIfAny<HiddenBaby[]>(getUserApi(accountPaths.GET_HIDDEN_BABIES)),

  postRecorverBabyies: (uniformBabyId: number, body: object) =>
    post(getUserApi(accountPaths.POST_RECOVER_BABY, { uniformBabyId }), body),

  // The server has these, too. No page asks for them yet.
  getFamilyCircleList: () => oldGet<{ families?: object[] }>(pathOf(familyPaths.GET_FAMILY_CIRCLE_LIST)),
  postBindDeviceCreateBaby: (userId: number, body: object) =>
    post(getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_CREATE, {}, { userId }), body),
};
