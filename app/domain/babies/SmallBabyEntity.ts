import { Entity } from '@/framework/records/Entity';

/** A child as one device sees it. The app always works for one of these. */
export class SmallBabyEntity extends Entity {
  babyId = 0;
  /** The server says 0 where a device was, and nothing where there never was one. */
  deviceId: number | undefined = undefined;
  name = '';
  /** The device's picture. */
  icon = '';
  info = '';

  get hasDevice(): boolean {
    return Boolean(this.deviceId);
  }
}
