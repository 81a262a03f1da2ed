import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** What the device page knows of the device beside its state. */
export class DeviceExtraInfo extends Entity {
  /** The child lock is one of the common settings. */
  enableUnifiedSetting = false;
  /** The parents' lock password; empty when there is none. */
  unlockPwd = '';
  childLock = false;
  simpleJump: JumpRecord | undefined = undefined;
  guide: JumpRecord | undefined = undefined;
}
