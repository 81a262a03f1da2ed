import type { ComponentType } from 'react';
import { fitArguments } from './fitArguments';
import type { HostEventName, HostModules } from './HostModules';
import type { PhoneServices } from './PhoneServices';
import { withPaths } from './withPaths';

export type HostPlatform = 'android' | 'ios';

export interface Subscription {
  remove(): void;
}

/** What the host hands to the root of a container that it opens. */
export interface EntryProps {
  routeName?: string;
  routeParams?: Record<string, unknown>;
  rootTag?: number;
  /** The container's identity on iOS hosts. */
  uuid?: string;
}

/**
 * The phone below the app: the native host app with its modules and events, and the phone's own services.
 * The native host and the simulated phone both fulfil it. The file that starts the app connects one of
 * them; nothing else in the app knows which.
 */
export interface Host {
  readonly platform: HostPlatform;
  readonly modules: HostModules;
  readonly phone: PhoneServices;
  registerEntry(entryName: string, root: ComponentType<EntryProps>): void;
  addEventListener(eventName: HostEventName, handler: (payload: unknown) => void): Subscription;
}

let connected: Host | undefined;

export function connectHost(host: Host): void {
  connected = Object.create(host, {
    modules: { value: fitArguments(host.modules) },
    phone: { value: withPaths(host.phone) },
  }) as Host;
}

export function getHost(): Host {
  if (!connected) throw new Error('No host is connected: the file that starts the app calls connectHost first.');
  return connected;
}

export const isAndroidHost = (): boolean => getHost().platform === 'android';
