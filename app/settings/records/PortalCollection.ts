import { Entity } from '@/framework/records/Entity';

/** One of the parent's own collections. */
export class PortalCollection extends Entity {
  uid = 0;
  name = '';
  coverUrl = '';
  /** It stands on the simple launcher's first screen. */
  showInPortal = false;
}
