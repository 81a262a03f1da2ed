import { Entity } from '@/framework/records/Entity';

/** One person of a family, or one who asks to join it. */
export class FamilyMemberEntity extends Entity {
  userId = 0;
  name = '';
  nickname = '';
  avatarUrl = '';
  phoneNumber = '';
  /** What the babies call this person, such as "妈妈". */
  isWho = '';
  isAdmin = false;
  /** "apply" until the family's admin has agreed. */
  status = 'normal';

  /** What a report of a press names the member by. */
  get uid(): number {
    return this.userId;
  }

  get displayName(): string {
    return this.isWho || this.name;
  }

  get isApplicant(): boolean {
    return this.status !== 'normal';
  }
}
