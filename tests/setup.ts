import './clock';
import 'react-native-gesture-handler/jestSetup';
import { NativeModules } from 'react-native';
import { connectHost } from '@/framework/host/Host';
import { createSimulator } from '~simulator/createSimulator';
import { testServices } from '~simulator/testing/testServices';

// The web view asks for its native half when it is first loaded.
NativeModules.RNCWebViewModule ??= {};
// Expo's stand-in still answers by a callback.
Object.defineProperty(NativeModules, 'ImageLoader', { value: { getSize: async () => [320, 240] } });

// The app's own log says what a test does anyway; warnings and errors are shown.
console.log = () => {};

// The app reads the phone's sizes while it loads; `openScreen` connects a fresh phone for each test.
connectHost(createSimulator({ services: testServices }).host);
require('@/framework/globals');
