import './clock';
import 'react-native-gesture-handler/jestSetup';
import { format } from 'node:util';
import { NativeModules } from 'react-native';
import { connectHost } from '@/framework/host/Host';
import { createSimulator } from '~simulator/createSimulator';
import { testServices } from '~simulator/testing/testServices';

// The web view asks for its native half when it is first loaded.
NativeModules.RNCWebViewModule ??= {};
// Nor is there a native view that could be told something.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual<object>('react-native/Libraries/ReactNative/RendererProxy'),
  dispatchCommand: () => {},
}));
// Expo's stand-in still answers by a callback.
Object.defineProperty(NativeModules, 'ImageLoader', { value: { getSize: async () => [320, 240] } });

// The app's own log says what a test does anyway.
console.log = () => {};

/** What the test being run has been warned of. */
const complaints: string[] = [];
for (const level of ['warn', 'error'] as const) {
  const show = console[level];
  console[level] = (...words) => {
    complaints.push(format(...words));
    show(...words);
  };
}
afterEach(() => {
  // A test that expects a warning or an error catches it with a spy.
  expect(complaints.splice(0)).toEqual([]);
});

// The app reads the phone's sizes while it loads; `openScreen` connects a fresh phone for each test.
connectHost(createSimulator({ services: testServices }).host);
require('@/framework/globals');
