import type { Subscription } from './Host';
import type { HostEventName, HostEvents } from './HostModules';
import { listenToHost } from './listenToHost';

type Handler<Name extends HostEventName> = ((record: HostEvents[Name]) => void) | null;
type Slots<Events extends Record<string, HostEventName>> = { -readonly [Slot in keyof Events]: Handler<Events[Slot]> };

/**
 * Gives an object slots that hear of host events. There is one for the whole app: the function that was put there last
 * gets every record, null empties it.
 */
export function withHostSlots<T extends object, const Events extends Record<string, HostEventName>>(
  target: T,
  events: Events,
): T & Slots<Events> {
  for (const [slot, eventName] of Object.entries(events)) {
    let current: Handler<HostEventName> = null;
    let subscription: Subscription | undefined;
    Object.defineProperty(target, slot, {
      get: () => current,
      set(handler: Handler<HostEventName>) {
        subscription?.remove();
        current = handler;
        subscription = handler ? listenToHost(eventName, handler) : undefined;
      },
    });
  }
  return target as T & Slots<Events>;
}
