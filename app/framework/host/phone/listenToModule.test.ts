/*
 * Lets a made-up native module send an event before and after the subscription is removed, and
 * expects the handler to hear the first one alone. The module stays silent until its `addListener`
 * is called, so a sender that `findSenders` does not name would fail its row.
 */
import type * as ReactNative from 'react-native';
import type { listenToModule } from './listenToModule';

/** An iPhone's module keeps its events to itself while nobody has asked it for them. */
function addModule(name: string): (eventName: string) => void {
  // Required here, within the isolated registry, so that the emitter and the modules are the same
  // objects that `listenToModule` gets.
  const { DeviceEventEmitter, NativeModules } = require('react-native') as typeof ReactNative;
  let isAsked = false;
  NativeModules[name] = {
    addListener: () => {
      isAsked = true;
    },
  };
  return (eventName) => void (isAsked && DeviceEventEmitter.emit(eventName, {}));
}

it.each([
  ['VLKNativePlugin', 'deviceMessage'],
  ['VLKNotification', 'netInfoChange'],
  ['RechargePlugin', 'handleRechargeNotify'],
  ['BlePlugin', 'Notification_BLE_SCAN_EVENT'],
  ['AudioRecordPlugin', 'recordFinished'],
  ['SpeexPlayerPlugin', 'speexPlayerStatus'],
] as const)('%s may send %s, which is heard once', (moduleName, eventName) => {
  jest.isolateModules(() => {
    const send = addModule(moduleName);
    const heard = jest.fn();
    const { listenToModule: listen } = require('./listenToModule') as { listenToModule: typeof listenToModule };
    const subscription = listen(eventName, heard);
    send(eventName);
    subscription.remove();
    send(eventName);
    expect(heard).toHaveBeenCalledTimes(1);
  });
});
