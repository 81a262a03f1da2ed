import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Something that the user has won and gets by post. */
export class PrizeEntity extends Entity {
  uid: Id = 0;
  awardName = '';
  image = '';
  /** Where the prize comes from. */
  remark = '';
  /** "LackAddress", "Delivered", or anything else while it waits to be sent. */
  status = '';
  /** There once a carrier has it. */
  expressNumber = '';
  expressName = '';
  /** Where the user can follow the parcel. */
  expressJump: JumpRecord | undefined = undefined;
}
