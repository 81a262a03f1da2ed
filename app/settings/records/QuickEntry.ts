import { Entity } from '@/framework/records/Entity';

/** Something that the child opens from the simple launcher. */
export class QuickEntry extends Entity {
  code = '';
  name = '';
  /** The device shows it. */
  enable = false;
}
