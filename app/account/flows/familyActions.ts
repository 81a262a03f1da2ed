import { type BaseController, DJumpManager, type Failure, type LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../api/AccountApi';
import { FamilyListEntity } from '../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../records/FamilyMemberEntity';
import { editContent } from '../screens/accountEditContent/editContent';
import type { MemberChange } from '../screens/accountFamilyMemberInfo/AccountFamilyMemberInfoController';
import { readFamilyRecords } from './readFamilyRecords';

// What the pages about families do alike. A refusal of the server is shown and changes nothing. What `onDone` does
// follows also when the page has closed meanwhile.

const readFamilies = async (): Promise<FamilyListEntity[]> =>
  FamilyListEntity.entitysWithArray(await readFamilyRecords());

/** For a page that shows them: the host gets them, too. */
export async function readForPage(
  arrange: (families: FamilyListEntity[]) => Promise<FamilyListEntity[]> = async (families) => families,
): Promise<FamilyListEntity[]> {
  const families = await arrange(await readFamilies());
  handOverFamilies(families);
  return families;
}

/** As the server has it now; nothing when it is no longer one of the user's. */
export const readFamily = async (familyId: number): Promise<FamilyListEntity | undefined> =>
  (await readFamilies()).find(({ uid }) => uid === familyId);

/** After a change the page reads the families again; where it has closed meanwhile, only the host does. */
export function refreshFamilies<Value extends object>(families: LoadedValue<Value>): void {
  if (families.isOpen) families.refresh();
  else void updateHost();
}

export function renameFamily(controller: BaseController, { uid, name }: FamilyListEntity, onDone: () => void): void {
  const save = async (newName: string): Promise<void> => {
    if (!uid) return;
    const answer = await callOnce(controller, () => AccountApi.patchFamilyInfo(uid, { name: newName }));
    if (answer) onDone();
  };
  const labels = { title: '修改家庭名称', placeholder: '填写家庭名称' };
  void editContent(controller, { data: name, ...labels }, (newName) => void save(newName));
}

/** The host loads the account anew afterwards; `isInUse` says that its current baby went with the family. */
export function dissolveFamily(controller: BaseController, { uid }: FamilyListEntity, isInUse: boolean): void {
  askAndCall<unknown>(controller, {
    title: '解除家庭绑定',
    message: '您是该家庭的管理员，解散后，将失去此家庭的信息和积分，是否确认要解散？',
    call: () => AccountApi.deleteFamily(uid),
    find: async () => !(await readFamily(uid)) || undefined,
    doneText: '解除成功',
    mustFollow: () => {
      if (isInUse) VLKNativePlugin.setBabyId(0);
      VLKNativePlugin.restartApp();
    },
  });
}

interface JoinRequest {
  family: FamilyListEntity;
  applicant: FamilyMemberEntity;
  isAgree: boolean;
}

export async function answerJoinRequest(
  controller: BaseController,
  { family, applicant, isAgree }: JoinRequest,
  onDone: () => void,
): Promise<void> {
  const memberId = applicant.userId;
  if (!family.uid || memberId <= 0) return;
  const answer = await callOnce(controller, async () => {
    // Refusing somebody who has joined by now would throw them out.
    const joined = isAgree
      ? undefined
      : (await readFamily(family.uid))?.members.find(({ userId }) => userId === memberId);
    if (joined?.isApplicant === false) throw { msg: '对方已经加入家庭' } satisfies Failure;
    return controller.inItsName(() => AccountApi.postExamineApplyFamily(family.uid, { memberId, isAgree }));
  });
  if (answer) onDone();
}

export function openMember(
  controller: BaseController,
  family: FamilyListEntity,
  member: FamilyMemberEntity,
  memberCallback: (change: MemberChange) => void,
): void {
  const params = { familyId: family.uid, member, familyAdmin: family.admin, memberCallback };
  controller.openPage('AccountFamilyMemberInfo', params);
}

export function inviteToFamily(controller: BaseController, { original }: FamilyListEntity): void {
  const code = DJumpManager.ROUTE_FAMILY_INVITE_MEMBER_CODE;
  controller.openPage(code, { family: original });
}

/**
 * Stands in for the pages about families when none is left to care for a change: the host gets the families as they are
 * now, and starts anew when the one in use was left.
 */
export async function updateHost(leftFamilyId?: number): Promise<void> {
  const inUse = await VLKNativePlugin.getCurrentFamily();
  if (leftFamilyId && leftFamilyId === inUse?.familyId) {
    VLKNativePlugin.restartApp();
    return;
  }
  try {
    await readForPage();
  } catch (failure) {
    Logger.info('The host asks for the families itself.', failure);
  }
  VLKNativePlugin.updateBigBabyData();
}

export const handOverFamilies = (families: FamilyListEntity[]): void =>
  VLKNativePlugin.setFamilies({ families: families.map(({ original }) => original) });
