import { inspect } from 'node:util';
import vm from 'node:vm';
import ExpoSQLite from '../../tests/sqlite/ExpoSQLite.ts';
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
  findRoutes: () => [routeName: string, entryName: string][];
}

/** Newer than the engine of the phones. */
const MISSING_FROM_HERMES = `
  delete Object.groupBy; delete Map.groupBy; delete Array.fromAsync; delete Promise.withResolvers; delete Promise.try;
  delete globalThis.Iterator; delete globalThis.Temporal;
  for (const name of ['union', 'intersection', 'difference', 'isSubsetOf']) delete Set.prototype[name];
  for (const name of ['DisplayNames', 'ListFormat', 'Segmenter', 'RelativeTimeFormat']) delete Intl[name];
`;

const LONGEST_LOG = 50;

interface PhoneOptions {
  /** The host's modules, behind their bridge. */
  findHostModule: (name: string) => object | null | undefined;
  onProblem: (problem: string) => void;
}

interface RunningApp {
  routes: [routeName: string, entryName: string][];
  tree: ShadowTree;
  globals: Record<string, unknown>;
  /** What the app has written last. */
  log: readonly string[];
  open: (entryName: string, surface: number, props: object) => void;
  close: (surface: number) => void;
  /** An event of the host. */
  emit: (eventName: string, payload: string) => void;
}

/** Runs the app's bundle in a world of its own, which has what a phone has and nothing of Node's. */
export function startApp(code: string, { findHostModule, onProblem }: PhoneOptions): RunningApp {
  const tree = new ShadowTree();
  const coreModules = createCoreModules(tree, onProblem);
  const callable = new Map<string, () => Record<string, AnyFunction>>();
  const describe = (parts: unknown[]) =>
    parts
      .map((part) =>
        ((part as Error | undefined)?.stack ?? (typeof part === 'string' ? part : inspect(part))).slice(0, 600),
      )
      .join(' ');
  const complain = (...parts: unknown[]) => onProblem(describe(parts));
  const silence = () => {};
  const log: string[] = [];
  const remember = (...parts: unknown[]) => {
    log.push(describe(parts));
    if (log.length > LONGEST_LOG) log.shift();
  };

  const context = vm.createContext({
    console: { log: remember, info: remember, debug: silence, trace: silence, warn: complain, error: complain },
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    setImmediate,
    clearImmediate,
    queueMicrotask,
    atob,
    btoa,
    requestAnimationFrame: (callback: AnyFunction) => setTimeout(() => callback(performance.now()), 1),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker: silence,
      getRuntimeProperties: () => ({}),
    },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, find: () => Record<string, AnyFunction>) => callable.set(name, find),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeFabricUIManager: tree.uiManager,
    nativeRuntimeScheduler: runtimeScheduler,
    expo: createExpo(ExpoSQLite),
    __turboModuleProxy: (name: string) => coreModules[name] ?? null,
  });
  vm.runInContext(`globalThis.global = globalThis; ${MISSING_FROM_HERMES}`, context);
  const app = context as unknown as AppGlobals;
  const { adopt, adoptModule } = bridgeInto(context);

  Object.assign(context, {
    nativeModuleProxy: new Proxy(
      {},
      {
        get(_, name) {
          if (typeof name === 'symbol' || name === '__esModule') return undefined;
          const module = findHostModule(name);
          return module ? adoptModule(module) : (coreModules[name] ?? null);
        },
      },
    ),
  });

  vm.runInContext(code, context, { filename: 'app.js' });
  return {
    routes: app.findRoutes(),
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
    emit: (eventName, payload) => callable.get('RCTDeviceEventEmitter')?.().emit?.(eventName, payload),
  };
}
