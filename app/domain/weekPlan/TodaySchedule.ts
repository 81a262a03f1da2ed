/*
 * Holds one schedule entry and derives its clock text from hour and minutes; ScheduleItem extends
 * it with weekdays and richer content.
 */
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One thing that the device does today at its time. */
export class TodaySchedule extends Entity {
  override original: object = {};
  uid = 0;
  remindType = '';
  hour = 0;
  minutes = 0;
  iconUrl = '';
  content: { uid?: Id; name?: string; status?: string } = {};
  statusInfo = '';

  get hourText(): string {
    // Pads to two digits, so 7 gives 07.
    return String(this.hour).padStart(2, '0');
  }

  get minutesText(): string {
    return String(this.minutes).padStart(2, '0');
  }

  get time(): string {
    return `${this.hourText}:${this.minutesText}`;
  }
}
