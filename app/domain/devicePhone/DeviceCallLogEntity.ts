import { Entity } from '@/framework/records/Entity';

/** Calls of the device with one number. */
export class DeviceCallLogEntity extends Entity {
  /** Empty when the number isn't in the phone book. */
  name = '';
  phoneNumber = '';
  count = 0;
  /** "missed", "called" when the device has called, or another. */
  state = '';
  /** In seconds. */
  duration = 0;
  callerID = '';
  updated: string | number = '';
}

/** A text message that the device has received. */
export class DeviceSMSEntity extends Entity {
  name = '';
  phoneNumber = '';
  text = '';
  created: string | number = '';
}
