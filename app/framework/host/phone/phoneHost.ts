/*
 * Puts the phone's modules, services and events together as the `Host` that the app runs on.
 */
import { AppRegistry, NativeModules, Platform } from 'react-native';
import type { Host } from '../Host';
import { clearOfBars } from './clearOfBars';
import { layOutAsBrowsers } from './layOutAsBrowsers';
import { listenToModule } from './listenToModule';
import { phoneServices } from './phoneServices';

/** The native host app that has loaded this bundle. */
export const phoneHost: Host = {
  platform: Platform.OS === 'android' ? 'android' : 'ios',
  modules: NativeModules,
  phone: phoneServices,
  registerEntry(entryName, root) {
    const laidOutRoot = layOutAsBrowsers(Platform.OS === 'android' ? clearOfBars(root) : root);
    // The root is wrapped once, outside this callback: a component made anew in it would be
    // another type to React, which would then mount everything again.
    AppRegistry.registerComponent(entryName, () => laidOutRoot);
  },
  addEventListener: listenToModule,
};
