import type { Subscription } from '@/framework/host';

type Listener = (payload: unknown) => void;

/** Events from the host to the app. */
export class HostEvents {
  private readonly listeners = new Map<string, Set<Listener>>();

  readonly addListener = (name: string, listener: Listener): Subscription => {
    const ofName = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, ofName.add(listener));
    return { remove: () => ofName.delete(listener) };
  };

  emit(name: string, payload: unknown): void {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(payload);
  }
}
