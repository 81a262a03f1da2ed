import { callSafely } from '../utils/listeners';
import { EVENTS_WITH_DATA } from './contract/HostEvents';
import { getHost, type Subscription } from './Host';
import type { HostEventName, HostEvents } from './HostModules';
import { readAnswer } from './readAnswer';

function readEvent(eventName: HostEventName, payload: unknown): object {
  const record = readAnswer<{ data?: unknown }>(payload) ?? {};
  return EVENTS_WITH_DATA.has(eventName) ? { ...record, data: readAnswer(record.data) ?? undefined } : record;
}

/** Hears an event of the host; what it carries is a record, which may be empty. */
export const listenToHost = <Name extends HostEventName>(
  eventName: Name,
  handler: (record: HostEvents[Name]) => void,
): Subscription =>
  getHost().addEventListener(eventName, (payload) =>
    callSafely(() => handler(readEvent(eventName, payload) as HostEvents[Name])),
  );
