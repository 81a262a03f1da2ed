import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** Something that the child listens with. */
export class EarProtectionClient extends Entity {
  clientType = '';
  name = '';
  /** Shown while the client has no periods, with `setTips` beside the buttons. */
  iconUrl = '';
  setTips = '';
  /** Where it can be bought. */
  buyJump: JumpRecord | undefined = undefined;
}
