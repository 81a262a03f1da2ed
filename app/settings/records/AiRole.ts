import { Entity } from '@/framework/records/Entity';

/** Somebody whom the child can talk to on the device. */
export class AiRole extends Entity {
  uid: string | number = '';
  name = '';
  iconUrl = '';
  /** Who it is, in a sentence. */
  intro = '';
}
