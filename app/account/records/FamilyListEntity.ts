import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { Entity } from '@/framework/records/Entity';
import { BigBabyEntity } from './BigBabyEntity';
import { FamilyMemberEntity } from './FamilyMemberEntity';

/** That one user can belong to. */
export const MOST_FAMILIES = 2;

/** One of the families that the user belongs to. The host takes the server's own record: `original`. */
export class FamilyListEntity extends Entity {
  override original: object = {};
  uid = 0;
  name = '';
  /** The admin may dissolve the family. */
  canDel = false;
  babyLimitCnt = 3;
  memberLimitCnt = 5;
  /** How many devices one child can have. */
  deviceLimitCnt = 3;
  /** People who ask to join stand here too, and count. */
  members: FamilyMemberEntity[] = [];
  uniformBabies: BigBabyEntity[] = [];

  protected override complete(): void {
    this.members = FamilyMemberEntity.entitysWithArray(this.members);
    this.uniformBabies = BigBabyEntity.entitysWithArray(this.uniformBabies);
  }

  /** The family once one of its small babies has changed; nothing in its place takes it out. */
  withBaby(babyId: number, change: (baby: SmallBabyEntity) => SmallBabyEntity[]): FamilyListEntity {
    const uniformBabies = this.uniformBabies.map((bigBaby) =>
      BigBabyEntity.copy(bigBaby, {
        babies: bigBaby.babies.flatMap((baby) => (baby.babyId === babyId ? change(baby) : baby)),
      }),
    );
    return FamilyListEntity.copy(this, { uniformBabies });
  }

  get title(): string {
    return this.name && `${this.name}的家庭`;
  }

  get admin(): FamilyMemberEntity | undefined {
    return this.members.find(({ isAdmin }) => isAdmin);
  }

  /** Nobody is the admin of a family without one, not even a user who isn't signed in. */
  isAdministeredBy(userId: number): boolean {
    return userId !== 0 && this.admin?.userId === userId;
  }

  get isFull(): boolean {
    return this.members.length >= this.memberLimitCnt;
  }

  get fullText(): string {
    return `家庭人数已满(上限${this.memberLimitCnt}人)`;
  }

  get isFullOfBabies(): boolean {
    return this.uniformBabies.length >= this.babyLimitCnt;
  }
}
