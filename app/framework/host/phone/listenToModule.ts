import { DeviceEventEmitter, NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { findSender } from '../contract/HostEvents';
import type { Host } from '../Host';

/** An iPhone's host drops an event unless somebody has asked the module that sends it. */
export const listenToModule: Host['addEventListener'] = (eventName, handler) => {
  const sender = NativeModules[findSender(eventName)] as ConstructorParameters<typeof NativeEventEmitter>[0];
  const emitter: Pick<NativeEventEmitter, 'addListener'> =
    Platform.OS === 'ios' && sender ? new NativeEventEmitter(sender) : DeviceEventEmitter;
  return emitter.addListener(eventName, handler);
};
