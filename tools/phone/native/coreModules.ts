import { quietModule } from './quietModule.ts';
import type { ShadowTree } from './ShadowTree.ts';

const SCREEN = { width: 1080, height: 2340, scale: 3, fontScale: 1, densityDpi: 480 };

type Callback = (...answers: unknown[]) => void;

const withConstants = (constants: object, functions: object = {}) =>
  quietModule({ getConstants: () => constants, ...functions });

/** The key-value store. */
function createStorage(): object {
  const values = new Map<string, string>();
  return quietModule({
    multiGet: (keys: string[], callback: Callback) =>
      callback(
        null,
        keys.map((key) => [key, values.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], callback: Callback) {
      for (const [key, value] of pairs) values.set(key, value);
      callback(null);
    },
    multiRemove(keys: string[], callback: Callback) {
      for (const key of keys) values.delete(key);
      callback(null);
    },
  });
}

/** What React Native and the libraries ask of an Android phone. A module that isn't here is missing on this phone. */
export const createCoreModules = (
  tree: ShadowTree,
  onProblem: (problem: string) => void,
): Record<string, object | undefined> => ({
  AccessibilityInfo: quietModule({ isReduceMotionEnabled: (callback: Callback) => callback(true) }),
  AppState: withConstants(
    { initialAppState: 'active' },
    { getCurrentAppState: (callback: Callback) => callback({ app_state: 'active' }) },
  ),
  BlobModule: withConstants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
  DeviceEventManager: quietModule(),
  DeviceInfo: withConstants({ Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN } }),
  ExceptionsManager: quietModule({
    reportException: ({ message, stack = [] }: { message: string; stack?: { methodName: string }[] }) =>
      onProblem([message, ...stack.slice(0, 6).map(({ methodName }) => `    at ${methodName}`)].join('\n')),
  }),
  I18nManager: withConstants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
  ImageLoader: quietModule({ getSize: async () => [100, 100], prefetchImage: async () => true }),
  IntentAndroid: quietModule({ getInitialURL: async () => null, canOpenURL: async () => true }),
  KeyboardObserver: quietModule(),
  NativeAnimatedModule: quietModule(),
  NativeDOMCxx: tree.domModule,
  NativeMicrotasksCxx: quietModule({ queueMicrotask }),
  NativePerformanceCxx: quietModule(),
  NativeReactNativeFeatureFlagsCxx: quietModule(),
  PermissionsAndroid: quietModule({
    checkPermission: async () => true,
    requestMultiplePermissions: async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted'])),
  }),
  PlatformConstants: withConstants({
    isTesting: false,
    isDisableAnimations: true,
    reactNativeVersion: { major: 0, minor: 88, patch: 2 },
    Version: 34,
    Release: '14',
    uiMode: 'normal',
  }),
  SoundManager: quietModule(),
  SourceCode: withConstants({ scriptURL: 'file:///android_asset/index.android.bundle' }),
  StatusBarManager: withConstants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),

  RNCAsyncStorage: createStorage(),
  RNCWebViewModule: quietModule(),
  RNCSafeAreaContext: withConstants({ initialWindowMetrics: null }),
  RNGestureHandlerModule: quietModule({ installUIRuntimeBindings: () => true }),
  RNSModule: quietModule(),
  RNViewShot: quietModule(),
});
