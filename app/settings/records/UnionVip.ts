import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** A membership of another platform that the account has, or can have. */
export class UnionVip extends Entity {
  name = '';
  info = '';
  vipType: string | number = '';
  jump: JumpRecord | undefined = undefined;
  /** 1 when the server has to be asked where it can be bought. */
  isReqJump = 0;
}
