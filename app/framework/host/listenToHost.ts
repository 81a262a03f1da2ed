import { getHost, type Subscription } from './Host';
import { readAnswer } from './readAnswer';

/** Hears an event of the host; what it carries is a record, or nothing. */
export const listenToHost = <T extends object>(eventName: string, handler: (record: T) => void): Subscription =>
  getHost().addEventListener(eventName, (payload) => handler(readAnswer<T>(payload) ?? ({} as T)));
