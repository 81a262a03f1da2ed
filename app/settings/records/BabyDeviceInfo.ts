import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** What the server knows of the device that the child has. */
export class BabyDeviceInfo extends Entity {
  iconUrl = '';
  deviceName = '';
  deviceId: Id = '';
  version = '';
  /** Texts such as "2GB"; older devices don't tell. */
  ram = '';
  rom = '';
}
