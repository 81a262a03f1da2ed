import type { AnswerCallback, TransportCallback } from './HostModules';
import { readAnswer } from './readAnswer';

type AnyFunction = (...args: never[]) => unknown;
type FunctionNames<M> = { [K in keyof M]-?: M[K] extends AnyFunction ? K : never }[keyof M] & string;
type Arguments<M, K extends keyof M> = M[K] extends (...args: infer A) => unknown ? A : never;
type Answer<M, K extends keyof M> = M[K] extends (...args: never[]) => Promise<infer R> ? R : never;
/** What the callback at the end gets. */
type CallbackAnswer<M, K extends keyof M> =
  Arguments<M, K> extends [...unknown[], (...answer: infer A) => unknown] ? A : never;
type WithoutLast<A extends unknown[]> = A extends [...infer Rest, unknown] ? Rest : never;

/** How many arguments the host's function takes; none needs no telling. */
type Count<M, K extends keyof M> = Arguments<M, K>['length'] extends 0 ? [] : [count: Arguments<M, K>['length']];

const MISSING_HOST_FUNCTION = 'HOST_FUNCTION_MISSING';
export const INVALID_HOST_ANSWER = 'HOST_ANSWER_INVALID';

/**
 * Makes the app's side of one host module: every function can be called whatever the host offers. `M` is the
 * whole module; an older host may lack the module or some of its functions, or refuse a call. That ends in a log line
 * and in the fallback given here, never in a promise that doesn't settle.
 *
 * Android refuses a call with too many arguments. The functions made here may be handed over as handlers: they pass on
 * as many as the host takes.
 */
export function hostCalls<M extends object>(moduleName: string, find: () => Partial<M> | null | undefined) {
  function call(name: keyof M & string, args: unknown[], onMissing?: () => unknown): unknown {
    const module = find();
    const run = module?.[name] as ((...args: unknown[]) => unknown) | undefined;
    if (!run) Logger.info(`The host has no ${moduleName}.${name}.`);
    else {
      try {
        return run(...args);
      } catch (error) {
        Logger.error(`The host refuses ${moduleName}.${name}.`, error);
      }
    }
    return onMissing?.();
  }

  return {
    has: (name: keyof M & string): boolean => find()?.[name] !== undefined,

    /** A constant of the module. */
    constant: <K extends keyof M>(name: K, fallback: M[K]): M[K] => find()?.[name] ?? fallback,

    /** A function without an answer. */
    command:
      <K extends FunctionNames<M>>(name: K, ...[count = 0]: Count<M, K>) =>
      (...args: Arguments<M, K>): void => {
        call(name, args.slice(0, count));
      },

    /** The same; false when the host has it not or refuses the call. */
    attempt:
      <K extends FunctionNames<M>>(name: K, ...[count = 0]: Count<M, K>) =>
      (...args: Arguments<M, K>): boolean =>
        call(name, args.slice(0, count), () => false) !== false,

    /** A function that answers with a promise. */
    ask:
      <K extends FunctionNames<M>>(name: K, fallback: Answer<M, K>, ...[count = 0]: Count<M, K>) =>
      async (...args: Arguments<M, K>): Promise<Answer<M, K>> =>
        ((await call(name, args.slice(0, count))) as Answer<M, K> | null | undefined) ?? fallback,

    /** A function that answers a callback, its last argument. The fallback is what a host without it answers. */
    callback:
      <K extends FunctionNames<M>>(name: K, ...fallback: CallbackAnswer<M, K>) =>
      (...args: Arguments<M, K>): void => {
        call(name, args, () => (args.at(-1) as (...answer: unknown[]) => void)(...fallback));
      },

    /** A function that hands one record to a callback. */
    record:
      <T>(name: FunctionNames<M>) =>
      (): Promise<T | null> =>
        new Promise((resolve) => {
          const onAnswer: AnswerCallback = (answer) => resolve(readAnswer<T>(answer));
          call(name, [onAnswer], () => resolve(null));
        }),

    /** A request to a server: the callback gets the error and the answer as a record. */
    transport:
      <K extends FunctionNames<M>>(name: K) =>
      (...args: [...WithoutLast<Arguments<M, K>>, TransportCallback]): void => {
        const callback = args[args.length - 1] as TransportCallback;
        const onAnswer: TransportCallback = (error, answer) => {
          const record = readAnswer(answer);
          if (record === null && answer) callback(error || INVALID_HOST_ANSWER);
          else callback(error ?? undefined, record ?? undefined);
        };
        call(name, [...args.slice(0, -1), onAnswer], () => callback(MISSING_HOST_FUNCTION));
      },
  };
}
