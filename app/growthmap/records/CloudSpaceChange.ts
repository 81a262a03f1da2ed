import { Entity } from '@/framework/records/Entity';

/** Something that has brought the family more cloud space. */
export class CloudSpaceChange extends Entity {
  eventName = '';
  /** Seconds of sound that fit into it. */
  duration = 0;
  createdTime: number | string = '';
}
