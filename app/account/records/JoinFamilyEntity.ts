import { Entity } from '@/framework/records/Entity';

interface JoinFamilyMember {
  /** The user's id. */
  uid?: number;
  name?: string;
  isAdmin?: boolean;
  /** "apply" until the admin has agreed, then "normal". */
  status?: string;
}

interface JoinFamilyBaby {
  name?: string;
  avatarUrl?: string;
  device?: { uid?: number } | null;
}

/** A family that the user is invited to, as somebody from outside sees it. */
export class JoinFamilyEntity extends Entity {
  uid = 0;
  name = '';
  members: JoinFamilyMember[] = [];
  babies: JoinFamilyBaby[] = [];
  limit: { memberCnt?: number } = {};

  get memberLimit(): number {
    const { memberCnt = 0 } = this.limit;
    return memberCnt > 0 ? memberCnt : 5;
  }
}
