/** A conversation of the child with one of the device's AI roles. */
export interface AISession {
  sessionId?: number | string;
  type?: string;
  name?: string;
  cover?: string;
  created?: string | number;
}
