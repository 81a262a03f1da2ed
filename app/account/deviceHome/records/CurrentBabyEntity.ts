import { Entity } from '@/framework/records/Entity';

/** The child and the device that the app works for. */
export class CurrentBabyEntity extends Entity {
  uid = 0;
  familyId = 0;
  uniformBabyId = 0;
  /** Missing when no device is bound. */
  deviceId: number | string = '';
  deviceName = '';
  name = '';
  avatarUrl = '';
  birthday: string | number = '';

  get hasDevice(): boolean {
    return Boolean(this.deviceId);
  }
}
