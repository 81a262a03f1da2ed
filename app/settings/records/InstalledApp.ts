import { Entity } from '@/framework/records/Entity';

/** An app that a parent has put on the device. */
export class InstalledApp extends Entity {
  entranceId = '';
  name = '';
  iconUrl = '';
  /** 0 allowed, 1 forbidden, 2 some time a day, 3 some periods of the day. */
  limitType = 0;
}
