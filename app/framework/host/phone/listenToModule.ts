import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import { findSenders } from '../contract/HostEvents';
import type { Host } from '../Host';

const asked = new Set<string>();

/** An iPhone's module keeps all its events to itself until it has been asked for one. */
function askOnce(moduleName: string, eventName: string): void {
  if (asked.has(moduleName)) return;
  asked.add(moduleName);
  const module = NativeModules[moduleName] as { addListener?: (eventName: string) => void } | null | undefined;
  module?.addListener?.(eventName);
}

/** Whichever module sends it, all events arrive in one place. */
export const listenToModule: Host['addEventListener'] = (eventName, handler) => {
  if (Platform.OS === 'ios') for (const moduleName of findSenders(eventName)) askOnce(moduleName, eventName);
  return DeviceEventEmitter.addListener(eventName, handler);
};
