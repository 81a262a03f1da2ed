import { NativeModules } from 'react-native';

/** The native halves of the libraries, by the names under which the host app has them. */
const EXPO_MODULES = [
  'ExpoAsset',
  'ExpoAudio',
  'ExpoClipboard',
  'ExpoContactsNext',
  'ExpoImage',
  'ExpoImageManipulator',
  'ExpoLinearGradient',
  'ExpoMediaLibrary',
  'ExpoSQLite',
  'ExpoVideo',
  'ExponentImagePicker',
  'FileSystem',
];
const OTHER_MODULES = [
  'RNCAsyncStorage',
  'RNCSafeAreaContext',
  'RNCWebViewModule',
  'RNGestureHandlerModule',
  'RNSModule',
  'RNViewShot',
  'VLKNativePlugin',
];

/** The first page doesn't wait for it. */
const AFTER_MS = 3000;

async function nameMissing(): Promise<void> {
  const { requireOptionalNativeModule } = await import('expo');
  const missing = [
    ...EXPO_MODULES.filter((name) => !requireOptionalNativeModule(name)),
    ...OTHER_MODULES.filter((name) => !NativeModules[name]),
  ];
  if (missing.length > 0) console.error(`The host app lacks ${missing.join(', ')}: docs/host.md tells what it needs.`);
}

/** Names in the log what the host app was built without: each page that needs it only says that it can't be opened. */
export const checkHost = (): void => void setTimeout(() => void nameMissing(), AFTER_MS);
