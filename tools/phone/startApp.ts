/*
 * Runs the app's bundle in a vm context and returns what is needed to drive it as a phone would.
 * The context first gets its globals, among them timers, a console and the native modules; then
 * the bundle runs and leaves functions of its own there, which `open`, `close` and `routes` use.
 * Timers, view events and device events enter the app through `guard`, which hands an uncaught
 * error to the app's own handler. Records for the app are copied into its world by `adopt`.
 */
import { inspect } from 'node:util';
import vm from 'node:vm';
import { findSenders, type HostEventName } from '../../app/framework/host/contract/HostEvents.ts';
import type { HostPlatform } from '../../app/framework/host/index.ts';
import ExpoSQLite from '../../simulator/jest/sqlite/ExpoSQLite.ts';
import { createEngine } from './engine/createEngine.ts';
import { bridgeInto } from './native/bridgeInto.ts';
import { createCoreModules } from './native/coreModules.ts';
import { createExpo } from './native/expoModules.ts';
import { runtimeScheduler } from './native/runtimeScheduler.ts';
import { ShadowTree } from './native/ShadowTree.ts';

type AnyFunction = (...args: unknown[]) => unknown;

interface AppRegistry {
  runApplication(entryName: string, options: { rootTag: number; initialProps: object; fabric: true }): void;
}

/** What the running app leaves for the phone to call. */
interface AppGlobals {
  RN$AppRegistry: AppRegistry;
  RN$stopSurface: (surface: number) => void;
  ErrorUtils: { reportFatalError: (error: unknown) => void };
  findRoutes: () => [routeName: string, entryName: string][];
  findAssets: () => string[];
}

/**
 * In calls of the console, not in lines of text; the oldest goes first.
 */
const LONGEST_LOG = 50;
const FRAME_MS = 16;

interface PhoneOptions {
  platform?: HostPlatform;
  /** The host's modules, behind their bridge. */
  findHostModule: (name: string) => object | null | undefined;
  onProblem: (problem: string) => void;
}

interface RunningApp {
  routes: [routeName: string, entryName: string][];
  /** The addresses of the app's own pictures and sounds. */
  findAssets: () => string[];
  tree: ShadowTree;
  globals: Record<string, unknown>;
  /** What the app has written last. */
  log: readonly string[];
  /**
   * The caller chooses the number of the surface, and uses it again for `close` and for questions
   * to the tree.
   */
  open: (entryName: string, surface: number, props: object) => void;
  close: (surface: number) => void;
  /** An event of the host. */
  emit: (eventName: string, payload: unknown) => void;
  /** The user goes to another app, or comes back. */
  changeState: (state: string) => void;
  /** Brings up the keyboard, or takes it away. */
  moveKeyboard: (isShown: boolean) => void;
}

/** Runs the app's bundle in a world of its own, which has what a phone has and nothing of Node's. */
export function startApp(code: string, { platform = 'android', findHostModule, onProblem }: PhoneOptions): RunningApp {
  const tree = new ShadowTree(platform);
  const coreModules = createCoreModules(platform, tree, onProblem);
  // Modules of the app that the phone may call. The app registers a function that finds the
  // module, and it is called only when an event is to be sent.
  const callable = new Map<string, () => Record<string, AnyFunction>>();
  // A stack is preferred to the bare error. Each part is cut to 600 characters, so a large object
  // can't flood the report.
  const describe = (parts: unknown[]) =>
    parts
      .map((part) =>
        ((part as Error | undefined)?.stack ?? (typeof part === 'string' ? part : inspect(part))).slice(0, 600),
      )
      .join(' ');
  // Serves `console.warn` as well as `console.error`, so a warning is a problem too.
  const complain = (...parts: unknown[]) => onProblem(describe(parts));
  const silence = () => {};
  const log: string[] = [];
  const remember = (...parts: unknown[]) => {
    log.push(describe(parts));
    if (log.length > LONGEST_LOG) log.shift();
  };

  const context = createEngine();
  // The same object under another type. Its members are there only after the bundle has run.
  const app = context as unknown as AppGlobals;
  /** What the phone calls in the app: a fault that nobody has caught there goes to the app's own handler. */
  const guard =
    (run: AnyFunction): AnyFunction =>
    (...args) => {
      try {
        return run(...args);
      } catch (error) {
        // `ErrorUtils` is looked up when something fails, because it doesn't exist yet when the
        // first functions are wrapped.
        return app.ErrorUtils.reportFatalError(error);
      }
    };
  // Without `guard` an error in a timer would be an uncaught one of Node's and end the thread.
  const startTimer = (run: AnyFunction, delay?: number, ...args: unknown[]) => setTimeout(guard(run), delay, ...args);

  // React Native's code calls its global object `global`, so the name has to exist before the
  // bundle runs.
  vm.runInContext('globalThis.global = globalThis', context);
  Object.assign(context, {
    console: { log: remember, info: remember, debug: silence, trace: silence, warn: complain, error: complain },
    setTimeout: startTimer,
    clearTimeout,
    setInterval: (run: AnyFunction, delay?: number, ...args: unknown[]) => setInterval(guard(run), delay, ...args),
    clearInterval,
    setImmediate,
    clearImmediate,
    queueMicrotask,
    atob,
    btoa,
    TextDecoder,
    TextEncoder,
    requestAnimationFrame: (callback: AnyFunction) => startTimer(() => callback(Date.now()), FRAME_MS),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => Date.now(),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker: silence,
      getRuntimeProperties: () => ({}),
    },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, find: () => Record<string, AnyFunction>) => callable.set(name, find),
    // The host's own views.
    RN$LegacyInterop_UIManager_getConstants: () => ({ BaiduMapNativeView: {}, CardNativeView: {} }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeFabricUIManager: {
      ...tree.uiManager,
      // Has to stay behind the spread, as it replaces the tree's own member with one that guards
      // the handler.
      registerEventHandler: (handler: AnyFunction) => tree.uiManager.registerEventHandler(guard(handler)),
    },
    nativeRuntimeScheduler: runtimeScheduler,
    expo: createExpo(ExpoSQLite),
    // null is how React Native learns that a module is missing; `getEnforcing` then throws with
    // its name.
    __turboModuleProxy: (name: string) => coreModules[name] ?? null,
  });
  const { adopt, adoptModule } = bridgeInto(context);

  /** An iPhone's module keeps its events to itself until it has been asked for one. */
  const asked = new Set<string>();
  // On an iPhone these two replace the host module's members of the same name, and `asked` notes
  // who was asked for events. On Android nothing is added.
  const listening = (name: string) =>
    platform === 'ios' ? { addListener: () => void asked.add(name), removeListeners: silence } : {};

  Object.assign(context, {
    nativeModuleProxy: new Proxy(
      {},
      {
        get(_, name) {
          // These are questions of the language and of bundlers about the object, not names of
          // modules.
          if (typeof name === 'symbol' || name === '__esModule') return undefined;
          const module = findHostModule(name);
          // The host's modules come first and go through the bridge; a core module is handed over
          // as it is.
          return module ? adoptModule(module, listening(name)) : (coreModules[name] ?? null);
        },
      },
    ),
  });

  const findEmitter = () => callable.get('RCTDeviceEventEmitter')?.();
  // An event that comes before the app has registered its emitter is dropped in silence.
  const tell = guard((...event) => findEmitter()?.emit?.(...event));

  // The globals above have to be complete here, because the bundle reads them while it loads.
  vm.runInContext(code, context, { filename: 'app.js' });
  return {
    routes: app.findRoutes(),
    findAssets: app.findAssets,
    tree,
    globals: context,
    log,
    open: (entryName, surface, props) =>
      app.RN$AppRegistry.runApplication(entryName, {
        rootTag: surface,
        initialProps: adopt(props) as object,
        fabric: true,
      }),
    close: (surface) => app.RN$stopSurface(surface),
    emit(eventName, payload) {
      // Android's events carry their payload as JSON text, those of an iPhone as a record. There
      // an event is sent only if at least one of its senders has been asked for a listener.
      if (platform === 'android') tell(eventName, JSON.stringify(payload));
      else if (findSenders(eventName as HostEventName).some((name) => asked.has(name))) tell(eventName, adopt(payload));
    },
    changeState: (state) => void tell('appStateDidChange', adopt({ app_state: state })),
    moveKeyboard(isShown) {
      // The upper edge of the keyboard: 480 on Android, 268 on the iPhone.
      const endCoordinates = { screenX: 0, screenY: tree.keyboardTop };
      tell(isShown ? 'keyboardDidShow' : 'keyboardDidHide', adopt({ duration: 0, endCoordinates }));
    },
  };
}
