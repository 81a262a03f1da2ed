import { AppRegistry, DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import type { Host } from '../Host';
import type { HostModules } from '../HostModules';
import { phoneServices } from './phoneServices';

/** The native host app that has loaded this bundle. */
export const phoneHost: Host = {
  platform: Platform.OS === 'android' ? 'android' : 'ios',
  modules: NativeModules as unknown as HostModules,
  phone: phoneServices,
  registerEntry: (entryName, root) => void AppRegistry.registerComponent(entryName, () => root),
  addEventListener: (eventName, handler) => DeviceEventEmitter.addListener(eventName, handler),
};
