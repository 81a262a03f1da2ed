import { DeviceEventEmitter, findNodeHandle } from 'react-native';
import { callSafely } from '../../utils/listeners';

type AnyFunction = (...args: unknown[]) => unknown;

const safely =
  (run: AnyFunction): AnyFunction =>
  (...args) => {
    let answer: unknown;
    callSafely(() => {
      answer = run(...args);
    });
    return answer;
  };

/** Whatever `target` is handed first, or as its `place`th argument, runs safely from now on. */
function guard(target: object, name: string, place = 0): void {
  const members = target as Record<string, AnyFunction | undefined>;
  const take = members[name]?.bind(target);
  if (!take) return;
  members[name] = (...args) =>
    take(
      ...args.map((arg, index) => (index === place && typeof arg === 'function' ? safely(arg as AnyFunction) : arg)),
    );
}

const TIMERS = ['setTimeout', 'setInterval', 'setImmediate', 'queueMicrotask', 'requestAnimationFrame'];

/*
 * On a phone, a fault that nobody catches closes the whole app, with all that the parent was writing. It can only begin
 * where the phone calls the app: in a timer, in an event of the phone or the host, and in one of a view, as a press. Once
 * this file is loaded, such a fault is reported and ends there. It comes first, since others keep what they find.
 */

for (const timer of TIMERS) guard(globalThis, timer);
guard(DeviceEventEmitter, 'addListener', 1);

// React takes the events of all views with one function, which it hands over as it is loaded.
const world = globalThis as { nativeFabricUIManager?: { registerEventHandler?: AnyFunction } };
const views = world.nativeFabricUIManager;
if (views?.registerEventHandler) {
  world.nativeFabricUIManager = Object.create(views, {
    registerEventHandler: { value: (handler: AnyFunction) => views.registerEventHandler?.(safely(handler)) },
  }) as typeof views;
  findNodeHandle(null);
  world.nativeFabricUIManager = views;
}

interface Bundle {
  ErrorUtils?: { reportFatalError: (error: unknown) => void };
  __r?: (module: number) => void;
}

const NO_MODULE = -1;

/**
 * Code that fails while it is loaded late, as where the host lacks a library's native half, would end the app, too: the
 * bundle calls that fatal, unless it is loading something else already. Here it begins with a load that never ends, and
 * from then on whoever wants the code hears of its failure.
 */
function letLoadingFail({ ErrorUtils: guard, __r: load }: Bundle): void {
  if (!guard || !load) return;
  const { reportFatalError } = guard;
  guard.reportFatalError = (error) => {
    throw error;
  };
  try {
    load(NO_MODULE);
  } catch {
    // As it was meant to.
  } finally {
    guard.reportFatalError = reportFatalError;
  }
}

// The start itself is such a load, and has to end before.
queueMicrotask(() => letLoadingFail(globalThis as Bundle));
