import { Entity } from '@/framework/records/Entity';

/** An app that the device's search can look through. */
export class AppSearchSettingEntity extends Entity {
  entranceId = '';
  entrancePackName = '';
  name = '';
  /** The search does so. */
  enableSearch = false;
  /** It stays as it is, and keeps its place. */
  locked = false;

  get value(): string {
    return this.entranceId;
  }
}
