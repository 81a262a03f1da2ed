/*
 * Wraps modules of Node's world for an app that runs in another vm context, where `instanceof`
 * knows only that context's own classes. `adoptModule` puts a proxy before a module: its functions
 * run in Node, what they answer through a callback or a promise is copied by `adopt`, and what
 * they throw is thrown again as the app's own `Error`.
 */
import vm from 'node:vm';

type AnyFunction = (...args: unknown[]) => unknown;

/** What passes from Node's world into the app's becomes a record, a list or an error of the app's world. */
export function bridgeInto(app: vm.Context) {
  const parse = vm.runInContext('JSON.parse', app) as typeof JSON.parse;
  const AppError = vm.runInContext('Error', app) as ErrorConstructor;

  // The copy goes through JSON, so functions and undefined members of a record are lost and a date
  // arrives as a string.
  const adopt = (value: unknown): unknown =>
    typeof value === 'object' && value !== null ? (parse(JSON.stringify(value)) as unknown) : value;
  const fail = (error: unknown): never => {
    throw new AppError(String((error as Error | undefined)?.message ?? error));
  };
  const toCallback =
    (callback: AnyFunction): AnyFunction =>
    (...answer) =>
      callback(...answer.map(adopt));

  const adoptFunction = (run: AnyFunction): AnyFunction => {
    const call: AnyFunction = (...args) => {
      try {
        const answer = run(...args.map((arg) => (typeof arg === 'function' ? toCallback(arg as AnyFunction) : arg)));
        return answer instanceof Promise ? answer.then(adopt, fail) : answer;
      } catch (error) {
        return fail(error);
      }
    };
    // A function with rest parameters has length 0; this keeps the number of parameters visible to
    // a caller that asks for it.
    return Object.defineProperty(call, 'length', { value: run.length });
  };

  /** `own` is what the phone adds to each module. */
  const adoptModule = (module: object, own: object): object =>
    new Proxy(module, {
      get(_, key) {
        // A member of `own` hides the module's member of the same name.
        const member = Reflect.get(key in own ? own : module, key) as unknown;
        return typeof member === 'function' ? adoptFunction(member as AnyFunction) : member;
      },
    });

  return { adopt, adoptModule };
}
