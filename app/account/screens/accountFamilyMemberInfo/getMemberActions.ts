import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';

interface MemberActions {
  canEditRemark: boolean;
  canTransfer: boolean;
  /** How the bottom button ends the membership, if there is one. */
  exit?: 'leave' | 'remove';
}

const NONE: MemberActions = { canEditRemark: false, canTransfer: false };

/** What a user may do with a member of the family. The server checks it again. */
export function getMemberActions(userId: number, adminId: number, member: FamilyMemberEntity): MemberActions {
  if (member.isApplicant) return NONE;
  const isOwnRecord = member.userId === userId;
  if (adminId !== 0 && userId === adminId) {
    return isOwnRecord ? { ...NONE, canEditRemark: true } : { canEditRemark: true, canTransfer: true, exit: 'remove' };
  }
  return isOwnRecord ? { canEditRemark: true, canTransfer: false, exit: 'leave' } : NONE;
}
