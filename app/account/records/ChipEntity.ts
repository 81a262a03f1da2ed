import { Entity } from '@/framework/records/Entity';

/** Pieces of a prize. Enough of them become the prize. */
export class ChipEntity extends Entity {
  uid = 0;
  /** The prize that the chips become. */
  awardId = 0;
  activityId = 0;
  awardName = '';
  image = '';
  amount = 0;
  composeCount = 0;

  get isComplete(): boolean {
    return this.amount >= this.composeCount;
  }
}
