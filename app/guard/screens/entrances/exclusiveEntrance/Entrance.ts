import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** A place on the device for which the parents choose what is in it. */
export class Entrance extends Entity {
  name = '';
  info = '';
  jump: JumpRecord | undefined = undefined;
}
