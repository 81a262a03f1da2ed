import { DeviceEventEmitter, NativeModules } from 'react-native';
import { listenToModule } from './listenToModule';

/** An iPhone's module keeps its events to itself while nobody has asked it for them. */
function addModule(name: string): (eventName: string) => void {
  let listeners = 0;
  NativeModules[name] = {
    addListener: () => listeners++,
    removeListeners: (count: number) => {
      listeners -= count;
    },
  };
  return (eventName) => void (listeners > 0 && DeviceEventEmitter.emit(eventName, {}));
}

it.each([
  ['VLKNativePlugin', 'deviceMessage'],
  ['BlePlugin', 'Notification_BLE_SCAN_EVENT'],
  ['AudioRecordPlugin', 'recordFinished'],
  ['SpeexPlayerPlugin', 'speexPlayerStatus'],
] as const)('%s is asked for %s', (moduleName, eventName) => {
  const send = addModule(moduleName);
  const heard = jest.fn();
  const subscription = listenToModule(eventName, heard);
  send(eventName);
  subscription.remove();
  send(eventName);
  expect(heard).toHaveBeenCalledTimes(1);
});
