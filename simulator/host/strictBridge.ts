import type { HostModules } from '@/framework/host/HostModules';
import { pause } from '../world/pause';
import { type ArgumentKind, signatures } from './signatures';

type AnyFunction = (...args: unknown[]) => unknown;

const signaturesOf: Partial<Record<string, object>> = signatures;

/** Not the one that tests put in its place when they stop the clock. */
const { queueMicrotask: runLater } = globalThis;

/** The only functions that answer at once; all others answer with a promise, a callback or not at all. */
const SYNCHRONOUS = new Set(['voiceCachePath', 'imageCachePath']);

/** What arrives on the other side: records, lists, texts, numbers and flags. Anything else is refused by its name. */
export function copyPlainData(value: unknown, name: string, around: unknown[] = []): unknown {
  if (value === undefined || value === null) return null;
  if (['string', 'number', 'boolean'].includes(typeof value)) return value;
  if (typeof value !== 'object') throw new TypeError(`The bridge can't carry ${name}: it is a ${typeof value}.`);
  if (around.includes(value)) throw new TypeError(`The bridge can't carry ${name}: it holds itself.`);
  const inside = [...around, value];
  if (Array.isArray(value)) return value.map((item, index) => copyPlainData(item, `${name}[${index}]`, inside));
  const kind = Object.prototype.toString.call(value);
  if (kind !== '[object Object]') throw new TypeError(`The bridge can't carry ${name}: it is ${kind}.`);
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, field]) => field !== undefined)
      .map(([key, field]) => [key, copyPlainData(field, `${name}.${key}`, inside)]),
  );
}

/** The native side keeps a function until it has called it. The call arrives later, also when it is made at once. */
function toCallback(callback: AnyFunction, name: string, latency: number): AnyFunction {
  let isSpent = false;
  return (...answer) => {
    if (isSpent) throw new Error(`${name} has called back twice.`);
    isSpent = true;
    const copies = answer.map((value) => copyPlainData(value, `the answer of ${name}`));
    const answerNow = () => void callback(...copies);
    if (latency > 0) setTimeout(answerNow, latency);
    else runLater(answerNow);
  };
}

/** The words of Android's bridge, and which values pass as what. */
const KINDS: Record<Exclude<ArgumentKind, 'any'>, [typeName: string, isIt: (value: unknown) => boolean]> = {
  number: ['number', (value) => typeof value === 'number'],
  flag: ['boolean', (value) => typeof value === 'boolean'],
  text: ['string', (value) => value === null || typeof value === 'string'],
  list: ['Array', (value) => value === null || Array.isArray(value)],
  record: ['Object', (value) => typeof value === 'object'],
  callback: ['Function', (value) => value === null || typeof value === 'function'],
};

function checkArguments(name: string, signature: readonly ArgumentKind[], args: readonly unknown[]): void {
  if (args.length !== signature.length) {
    throw new Error(
      `TurboModule method "${name}" called with ${args.length} arguments (expected argument count: ${signature.length}).`,
    );
  }
  for (const [index, kind] of signature.entries()) {
    if (kind === 'any') continue;
    const [typeName, isIt] = KINDS[kind];
    if (isIt(args[index] ?? null)) continue;
    throw new Error(
      `Expected argument ${index} of method "${name}" to be a ${typeName}, but got a ${typeof args[index]}`,
    );
  }
}

function bridged(
  name: string,
  signature: readonly ArgumentKind[],
  run: AnyFunction,
  isSynchronous: boolean,
  latency: number,
) {
  const call: AnyFunction = (...args) => {
    checkArguments(name, signature, args);
    const answer = run(
      ...args.map((value, index) =>
        typeof value === 'function'
          ? toCallback(value as AnyFunction, name, latency)
          : copyPlainData(value, `argument ${index + 1} of ${name}`),
      ),
    );
    if (answer instanceof Promise) {
      return answer.then(async (value) => {
        if (latency > 0) await pause(latency);
        return copyPlainData(value, `the answer of ${name}`);
      });
    }
    return isSynchronous ? answer : undefined;
  };
  // The host's function tells how many arguments it takes.
  return Object.defineProperty(call, 'length', { value: signature.length });
}

/** Refuses what a phone would lose without a word. */
const readOnly = (name: string) => ({
  set: (_: object, key: string | symbol) => {
    throw new TypeError(`Nothing can be written onto ${name}: ${String(key)} would never reach the host.`);
  },
  deleteProperty: (_: object, key: string | symbol) => {
    throw new TypeError(`${String(key)} belongs to ${name}.`);
  },
});

/**
 * Stands between the app and the simulated host's modules and is as strict as a phone: data is copied, a function is
 * an argument of its own and is called once, and later, and each call has the number and the types of arguments that
 * the host's function takes. Android refuses all others; iPhones make do with some, which nobody should rely on.
 */
export function strictBridge(native: HostModules, getLatency: () => number): HostModules {
  const toModule = (module: object, moduleName: string) =>
    new Proxy(module, {
      ...readOnly(moduleName),
      get(_, key) {
        const member = Reflect.get(module, key) as unknown;
        if (typeof key === 'symbol' || typeof member !== 'function') return member;
        const { [key]: signature = [] } = (signaturesOf[moduleName] ?? {}) as Record<
          string,
          ArgumentKind[] | undefined
        >;
        const run = member.bind(module) as AnyFunction;
        return bridged(`${moduleName}.${key}`, signature, run, SYNCHRONOUS.has(key), getLatency());
      },
    });
  return new Proxy(native, {
    ...readOnly('the host'),
    get(_, key) {
      const module = Reflect.get(native, key) as object | undefined;
      return module ? toModule(module, String(key)) : null;
    },
  });
}
