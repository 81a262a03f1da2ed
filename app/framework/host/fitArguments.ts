import type { HostModules } from './HostModules';

type AnyFunction = (...args: unknown[]) => unknown;

/** How Android's bridge refuses an argument, before the host has heard of the call. It counts from 0. */
const WRONG_TYPE = /Expected argument (\d+) of method .* to be a (number|string|boolean)/;

/**
 * One that takes nothing is only told by this, on Android and on an iPhone: a `length` of 0 may also be that of a
 * function around it.
 */
const TAKES_NOTHING = /expected (argument count:|up to) 0\b/;

const CONVERSIONS: Record<string, (value: unknown) => unknown> = {
  number: Number,
  string: (value) => (typeof value === 'object' ? JSON.stringify(value) : String(value)),
  boolean: (value) => value === 1 || value === '1' || value === 'true',
};

/**
 * A function of an Android host has a fixed number of arguments, each of one type, and any other call is refused. What
 * it takes it says itself, by its `length` and in its refusal. The log names what the app and the host see differently.
 */
const fitTo =
  (name: string, run: AnyFunction): AnyFunction =>
  (...args) => {
    const count = run.length || args.length;
    if (args.length !== count) Logger.error(`${name} takes another number of arguments.`, { count });
    const given = Array.from({ length: count }, (_, index) => args[index] ?? null);
    for (let refused = 0; ; refused++) {
      try {
        return run(...given);
      } catch (error) {
        const message = String((error as Error | undefined)?.message);
        if (given.length > 0 && TAKES_NOTHING.test(message)) {
          Logger.error(`${name} takes no arguments.`, error);
          return run();
        }
        const [, place, type = ''] = WRONG_TYPE.exec(message) ?? [];
        const value = CONVERSIONS[type]?.(given[Number(place)]);
        if (value === undefined || Number.isNaN(value) || refused === given.length) throw error;
        Logger.error(`${name} takes another type of argument.`, error);
        given[Number(place)] = value;
      }
    }
  };

const viewOf = <T extends object>(target: T, read: (name: string) => unknown): T =>
  new Proxy({} as T, { get: (_, name) => (typeof name === 'symbol' ? Reflect.get(target, name) : read(name)) });

/** The host's modules, with functions that can be called as the contract says. */
export const fitArguments = (modules: HostModules): HostModules =>
  viewOf(modules, (moduleName) => {
    const module = Reflect.get(modules, moduleName) as Record<string, unknown> | null | undefined;
    if (!module) return module;
    return viewOf(module, (name) => {
      const member = module[name];
      return typeof member === 'function' ? fitTo(`${moduleName}.${name}`, member as AnyFunction) : member;
    });
  });
