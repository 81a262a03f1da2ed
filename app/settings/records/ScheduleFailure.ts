import { Entity } from '@/framework/records/Entity';

/** Something that the device did not do. */
export class ScheduleFailure extends Entity {
  name = '';
  iconUrl = '';
  info = '';
  reason = '';
}
