import { Entity } from '@/framework/records/Entity';

export class SimpleModeApp extends Entity {
  entranceId: string | number = '';
  name = '';
  desc = '';
  iconUrl = '';
  /** The device shows it in simple mode. */
  simpleShow = false;
}
