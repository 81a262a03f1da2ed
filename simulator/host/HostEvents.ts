/*
 * Passes the host's events to the app: `emit` copies a record into plain data, gives it to `relay`
 * first and then to the listeners registered under that name.
 */
import type { Subscription } from '@/framework/host';
import type { HostEventName, HostEvents as Records } from '@/framework/host/HostModules';
import { copyPlainData } from './strictBridge';

type Listener = (payload: unknown) => void;

export type Emit = <Name extends HostEventName>(name: Name, record: Records[Name]) => void;

/** Events from the host to the app. */
export class HostEvents {
  private readonly listeners = new Map<string, Set<Listener>>();

  readonly addListener = (name: HostEventName, listener: Listener): Subscription => {
    // The set of a name stays in the map even when its last listener has gone, so `remove` keeps
    // working on the right set.
    const ofName = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, ofName.add(listener));
    return { remove: () => ofName.delete(listener) };
  };

  /** Hears every event, whoever listens to it. */
  relay: (name: HostEventName, payload: unknown) => void = () => {};

  readonly emit: Emit = (name, record) => {
    const payload = copyPlainData(record, `the event ${name}`);
    this.relay(name, payload);
    // Runs over a copy, so a listener that adds or removes others doesn't change who hears this
    // event.
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(payload);
  };
}
