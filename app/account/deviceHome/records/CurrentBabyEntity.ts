import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** The child and the device that the app works for. */
export class CurrentBabyEntity extends Entity {
  uid = 0;
  familyId = 0;
  uniformBabyId = 0;
  /** Missing when no device is bound. */
  deviceId: Id = '';
  deviceName = '';
  name = '';
  avatarUrl = '';
  birthday: string | number = '';

  get hasDevice(): boolean {
    return Boolean(this.deviceId);
  }
}
