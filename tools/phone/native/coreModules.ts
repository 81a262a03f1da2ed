/*
 * Fakes the native modules that React Native and its libraries look up by name.
 * `createCoreModules` joins the modules of one platform with those that both have, takes the
 * document module from the given tree and passes exceptions that the app reports to `onProblem`.
 * Most are quiet modules, in which a few members answer and other calls do nothing.
 */
import type { HostPlatform } from '../../../app/framework/host/index.ts';
import { quietModule } from './quietModule.ts';
import type { ShadowTree } from './ShadowTree.ts';
import { screens } from './screens.ts';

/**
 * Physical pixels to a point, on both phones.
 */
const SCALE = 3;
const { android, ios } = screens;
/**
 * Android tells its size in physical pixels: 360 by 780 points become 1080 by 2340, at 160 * 3 =
 * 480 dpi.
 */
const PIXELS = {
  width: android.width * SCALE,
  height: android.height * SCALE,
  scale: SCALE,
  fontScale: 1,
  densityDpi: 160 * SCALE,
};
/**
 * iOS tells its size in points, so nothing is multiplied here.
 */
const POINTS = { width: ios.width, height: ios.height, scale: SCALE, fontScale: 1 };

const SYSTEM = { isTesting: false, isDisableAnimations: true, reactNativeVersion: { major: 0, minor: 88, patch: 2 } };

type Callback = (...answers: unknown[]) => void;

/**
 * `functions` comes last, so it could also replace `getConstants`.
 */
const withConstants = (constants: object, functions: object = {}) =>
  quietModule({ getConstants: () => constants, ...functions });

/** The key-value store. */
function createStorage(): object {
  // Belongs to one call of `createCoreModules`, so each started app begins with an empty store.
  const values = new Map<string, string>();
  return quietModule({
    // The callback gets an error or null first, then the pairs in the order of the keys. A key
    // without a value gives null.
    multiGet: (keys: string[], callback: Callback) =>
      callback(
        null,
        keys.map((key) => [key, values.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], callback: Callback) {
      // If a key comes twice, the last value stays.
      for (const [key, value] of pairs) values.set(key, value);
      callback(null);
    },
    multiRemove(keys: string[], callback: Callback) {
      for (const key of keys) values.delete(key);
      callback(null);
    },
  });
}

/** Where the host has put the app's code. */
const SCRIPTS = { android: 'assets://index.android.bundle', ios: 'file:///app/main.jsbundle' };

/**
 * Both platforms use this object, each under its own module name. Without an initial URL the app
 * starts as if from its icon.
 */
const links = quietModule({ getInitialURL: async () => null, canOpenURL: async () => true });

/**
 * Made once and shared by all apps started in the same thread, so nothing in here may keep state.
 * The same question can have different answers: `getSize` gives a record on Android and a pair on
 * iOS.
 */
const modulesOf: Record<HostPlatform, Record<string, object>> = {
  android: {
    AccessibilityInfo: quietModule({ isReduceMotionEnabled: (callback: Callback) => callback(true) }),
    DeviceInfo: withConstants({ Dimensions: { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS } }),
    ImageLoader: quietModule({ getSize: async () => ({ width: 100, height: 100 }), prefetchImage: async () => true }),
    IntentAndroid: links,
    NativeAnimatedModule: quietModule(),
    PermissionsAndroid: quietModule({
      checkPermission: async () => true,
      // Grants every name it is asked for: ['a', 'b'] gives { a: 'granted', b: 'granted' }.
      requestMultiplePermissions: async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted'])),
    }),
    PlatformConstants: withConstants({ ...SYSTEM, Version: 34, Release: '14', uiMode: 'normal' }),
    SoundManager: quietModule(),
  },
  ios: {
    AccessibilityManager: quietModule({ getCurrentReduceMotionState: (callback: Callback) => callback(true) }),
    DeviceInfo: withConstants({ Dimensions: { window: POINTS, screen: POINTS } }),
    ImageLoader: quietModule({ getSize: async () => [100, 100], prefetchImage: async () => true }),
    LinkingManager: links,
    NativeAnimatedTurboModule: quietModule(),
    PlatformConstants: withConstants({ ...SYSTEM, osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
  },
};

/** What React Native and the libraries ask of a phone. A module that isn't here is missing on this phone. */
export const createCoreModules = (
  platform: HostPlatform,
  tree: ShadowTree,
  onProblem: (problem: string) => void,
): Record<string, object | undefined> => ({
  ...modulesOf[platform],
  AppState: withConstants(
    { initialAppState: 'active' },
    { getCurrentAppState: (callback: Callback) => callback({ app_state: 'active' }) },
  ),
  BlobModule: withConstants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
  DeviceEventManager: quietModule(),
  ExceptionsManager: quietModule({
    // Joins the message and the names of at most six calls into one text; an exception without a
    // stack gives the message alone.
    reportException: ({ message, stack = [] }: { message: string; stack?: { methodName: string }[] }) =>
      onProblem([message, ...stack.slice(0, 6).map(({ methodName }) => `    at ${methodName}`)].join('\n')),
  }),
  I18nManager: withConstants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
  KeyboardObserver: quietModule(),
  NativeDOMCxx: tree.domModule,
  NativeMicrotasksCxx: quietModule({ queueMicrotask }),
  NativePerformanceCxx: quietModule(),
  NativeReactNativeFeatureFlagsCxx: quietModule(),
  SourceCode: withConstants({ scriptURL: SCRIPTS[platform] }),
  StatusBarManager: withConstants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),

  RNCAsyncStorage: createStorage(),
  RNCWebViewModule: quietModule(),
  RNCSafeAreaContext: withConstants({ initialWindowMetrics: null }),
  RNGestureHandlerModule: quietModule({ installUIRuntimeBindings: () => true }),
  RNSModule: quietModule(),
  RNViewShot: quietModule(),
});
