import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { Asker } from '../api/appCalls';

/** Something that the child asks for on the device. */
export class ChildRequestEntity extends Entity {
  uid: Id = '';
  babyName = '';
  babyIconUrl = '';
  deviceName = '';
  /** "APPLYING" until a parent has answered with "AGREE" or "REFUSE". */
  status = '';
  /** What the child, or the server, has to say about it. */
  tips = '';
  /** The limit that the child wants changed, as it is now. */
  setting: object | undefined = undefined;

  /** The app that it is about. */
  entranceId = '';
  appName = '';
  appIconUrl = '';

  /** Another device has asked than the one in use: nothing of that one belongs beside it. */
  isFromOther = false;
  /** Which one, where that is known. */
  asker: Asker | undefined = undefined;
  /** The model of the device that asks. */
  codeName: string | undefined = undefined;

  get isOpen(): boolean {
    return this.status === 'APPLYING';
  }
}
