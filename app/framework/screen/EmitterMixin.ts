import { callEach } from '../utils/listeners';

/** Event names with the arguments that their handlers get. */
export type EventMap<E> = { [Name in keyof E]: unknown[] };

type Handler = (...args: never[]) => void;

interface Entry {
  handler: Handler;
  once: boolean;
  context: unknown;
}

/**
 * Named events of one object. A view reports each user action as an event; its controller subscribes with `on`.
 * The app-wide events are those of `DApplication`.
 */
export interface Emitter<E extends EventMap<E>> {
  addListener<N extends keyof E>(name: N, handler: (...args: E[N]) => void, once?: boolean, context?: unknown): this;
  on<N extends keyof E>(name: N, handler: (...args: E[N]) => void, context?: unknown): this;
  once<N extends keyof E>(name: N, handler: (...args: E[N]) => void, context?: unknown): this;
  /** Removes one entry of the handler, or all of the name without one; answers whether any was there. */
  removeListener<N extends keyof E>(name: N, handler?: (...args: E[N]) => void): boolean;
  off<N extends keyof E>(name: N, handler: (...args: E[N]) => void): boolean;
  removeAllListener(): void;
  emit<N extends keyof E>(name: N, ...args: E[N]): void;
  /** Emits every name that was ever listened to. */
  emitAll(...args: unknown[]): void;
}

const eventMaps = new WeakMap<object, Map<PropertyKey, Entry[]>>();

function eventsOf(emitter: object): Map<PropertyKey, Entry[]> {
  let events = eventMaps.get(emitter);
  if (!events) {
    events = new Map();
    eventMaps.set(emitter, events);
  }
  return events;
}

type Events = Record<PropertyKey, unknown[]>;

const operations: Emitter<Events> & ThisType<Emitter<Events>> = {
  addListener(name, handler, once = false, context) {
    const events = eventsOf(this);
    const entries = events.get(name) ?? [];
    entries.push({ handler, once, context });
    events.set(name, entries);
    return this;
  },
  on(name, handler, context) {
    return this.addListener(name, handler, false, context);
  },
  once(name, handler, context) {
    return this.addListener(name, handler, true, context);
  },
  removeListener(name, handler) {
    const entries = eventsOf(this).get(name);
    if (!entries) return false;
    const index = handler ? entries.findIndex((entry) => entry.handler === handler) : 0;
    return index >= 0 && entries.splice(index, handler ? 1 : entries.length).length > 0;
  },
  off(name, handler) {
    return this.removeListener(name, handler);
  },
  removeAllListener() {
    eventsOf(this).clear();
  },
  emit(name, ...args) {
    const entries = eventsOf(this).get(name) ?? [];
    callEach(entries, (entry) => {
      const index = entries.indexOf(entry);
      // An earlier handler may have removed it, or emitted the same event.
      if (index < 0) return;
      if (entry.once) entries.splice(index, 1);
      (entry.handler as (...args: unknown[]) => void)(...args);
    });
  },
  emitAll(...args) {
    for (const name of [...eventsOf(this).keys()]) this.emit(name, ...args);
  },
};

export const EmitterMixin = {
  /** Copies the operations into a class. */
  mixin<P extends object>(prototype: P): P {
    return Object.assign(prototype, operations);
  },
};
