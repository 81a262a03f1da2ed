import type { Subscription } from '../host';
import { callEach } from '../utils/listeners';

type Listener = (data: never) => void;

/** Named events for the whole app. Listeners run at once, in the order in which they were added. */
export class EventHub {
  private readonly listeners = new Map<string, Set<{ run: Listener }>>();

  emit(name: string, data?: unknown): void {
    callEach(this.listeners.get(name) ?? [], (listener) => {
      // A listener that an earlier one has removed is not called any more.
      if (this.listeners.get(name)?.has(listener)) (listener.run as (data: unknown) => void)(data);
    });
  }

  isHeard(name: string): boolean {
    return Boolean(this.listeners.get(name)?.size);
  }

  addListener<T>(name: string, handler: (data: T) => void): Subscription {
    const ofName = this.listeners.get(name) ?? new Set();
    const listener = { run: handler };
    this.listeners.set(name, ofName.add(listener));
    return { remove: () => ofName.delete(listener) };
  }

  onceListener<T>(name: string, handler: (data: T) => void): Subscription {
    const subscription = this.addListener<T>(name, (data) => {
      subscription.remove();
      handler(data);
    });
    return subscription;
  }

  removeListeners(name: string): void {
    this.listeners.get(name)?.clear();
  }
}
