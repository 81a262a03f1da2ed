import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { ONCE, repetitionOf } from './weekdays';

/** An alarm that rings on the device. */
export class AlarmItem extends Entity {
  uid = 0;
  hour = 7;
  minutes = 0;
  /** 1 is Sunday; 0 alone means once. */
  daysOfWeek: number[] = [ONCE];
  label = '';
  /** What it rings with; without it the device's own sound. */
  track: { uid: Id; name: string } | undefined = undefined;
  enabled = true;
  /** The device hasn't taken over the last change. */
  waiting = false;

  get time(): string {
    return `${this.hour}:${String(this.minutes).padStart(2, '0')}`;
  }

  get repetition(): string {
    return repetitionOf(this.daysOfWeek);
  }

  /** As the server wants it back, with the fields that only the server knows. A new alarm gets its id there. */
  toRecord(): object {
    const { original, waiting: _waiting, uid, ...fields } = this;
    return { ...original, ...fields, ...(uid !== 0 && { uid }) };
  }
}

/** Without a day the alarm rings once. */
export const toDaysOfWeek = (days: readonly number[]): number[] => (days.length > 0 ? [...days] : [ONCE]);
