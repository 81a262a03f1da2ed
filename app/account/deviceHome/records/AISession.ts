import type { Id } from '@/framework/records/Id';
/** A conversation of the child with one of the device's AI roles. */
export interface AISession {
  sessionId?: Id;
  type?: string;
  name?: string;
  cover?: string;
  created?: string | number;
}
