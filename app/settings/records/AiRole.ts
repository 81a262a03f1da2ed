import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Somebody whom the child can talk to on the device. */
export class AiRole extends Entity {
  uid: Id = '';
  name = '';
  iconUrl = '';
  /** Who it is, in a sentence. */
  intro = '';
}
