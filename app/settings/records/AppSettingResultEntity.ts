import { Entity } from '@/framework/records/Entity';

/** What became of showing or hiding an app. */
export class AppSettingResultEntity extends Entity {
  babyId = 0;
  entranceId = '';
  entrancePackName = '';
  isShow = false;
  /** The device has applied it. */
  isConfirmed = false;
}
