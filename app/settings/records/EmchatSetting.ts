import { Entity } from '@/framework/records/Entity';

/** How the device takes calls of the family's chat. */
export class EmchatSetting extends Entity {
  /** A call that nobody answers on the device is answered by itself after so many seconds; -1 for never. */
  autoConnectDuration = -1;
  /** The family only hears the child while it holds the talk button. */
  talkManual = false;
  /** A talk in which nobody holds the button ends after so many seconds. */
  autoBreakDuration = 300;
}
