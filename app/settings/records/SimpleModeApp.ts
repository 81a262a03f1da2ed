import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

export class SimpleModeApp extends Entity {
  entranceId: Id = '';
  name = '';
  desc = '';
  iconUrl = '';
  /** The device shows it in simple mode. */
  simpleShow = false;
}
