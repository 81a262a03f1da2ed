import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';

/** The award can be claimed. */
export const RECEIVING = 'RECEIVING';
export const RECEIVED = 'RECEIVED';

/** One award of a group. */
export class AwardEntity extends Entity {
  awardId: Id = 0;
  name = '';
  coverUrl = '';
  mask: MaskEntry[] = [];
  /** What the prize is, for those who tap its picture. */
  describe = '';
  info = '';
  /** "LOCKED", "INPROGRESS", "RECEIVING" or "RECEIVED"; empty before the child has joined. */
  status = '';
  /** The days that it takes, and those that the child has. */
  days: number | undefined = undefined;
  punchDays: number | undefined = undefined;
  /** Where an award is looked at that was claimed. */
  jump: JumpRecord | undefined = undefined;
}

/** The awards with one of them as it is by now. */
export const replaceAward = (awards: readonly AwardEntity[], award: AwardEntity): AwardEntity[] =>
  awards.map((other) => (isSameId(other.awardId, award.awardId) ? award : other));

/** What those get who join free, or those who pay. */
export class AwardPlanEntity extends Entity {
  awardType = '';
  awards: AwardEntity[] = [];

  protected override complete(): void {
    this.awards = AwardEntity.entitysWithArray(this.awards);
  }
}

interface AwardTips {
  info?: string | null;
  jump?: JumpRecord | null;
  awardExpiredDate?: string | null;
}

/** How far a child has come that has joined. */
export class JoinedAwardEntity extends Entity {
  awards: AwardEntity[] = [];
  tips: AwardTips = {};

  protected override complete(): void {
    this.awards = AwardEntity.entitysWithArray(this.awards);
  }
}
