import { Entity } from '@/framework/records/Entity';

/** How the child records on the device. */
export class HandNoteSetting extends Entity {
  /** The longest recording, in seconds. */
  recordingDuration = 0;
  syncFields: string[] = [];
}
