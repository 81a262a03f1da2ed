/*
 * Checks that calls from the app survive a host whose functions take other arguments, or refuse
 * them altogether. `connect` puts fake functions in place of the simulator's modules, and `taking`
 * makes such a function as strict as Android's bridge. The calls then go through VLKNativePlugin
 * and RechargePlugin, and the tests look at what reaches the fake and at what the caller gets
 * back.
 */
import { startSimulator } from '~simulator/testing/openScreen';
import { connectHost } from './Host';
import { RechargePlugin } from './RechargePlugin';
import { VLKNativePlugin } from './VLKNativePlugin';

type AnyFunction = (...args: unknown[]) => unknown;

/** A host of another make, whose functions are these. */
function connect(functions: Record<string, AnyFunction>): { complaints: jest.SpyInstance } {
  const { host } = startSimulator();
  connectHost({ ...host, modules: { VLKNativePlugin: functions, RechargePlugin: functions } });
  return { complaints: jest.spyOn(console, 'error').mockImplementation(() => {}) };
}

/** As Android's bridge does it. */
const taking = (name: string, types: string[], run: AnyFunction): AnyFunction =>
  Object.defineProperty(
    (...args: unknown[]) => {
      // The count is checked before any type. With no types the message ends in 0, which fitTo
      // recognises, and it repeats the call without arguments.
      if (args.length !== types.length) throw new Error(`(expected argument count: ${types.length})`);
      for (const [index, type] of types.entries()) {
        // Only the first argument that doesn't fit is named, so fitTo converts one for each
        // refusal and tries again.
        if (typeof args[index] === type) continue;
        throw new Error(
          `Exception in HostFunction: Expected argument ${index} of method "${name}" to be a ${type}, but`,
        );
      }
      return run(...args);
    },
    'length',
    { value: types.length },
  );

afterEach(() => jest.restoreAllMocks());

// Each row has the types the host takes, the call, and what must arrive. In 'more' the fourth
// argument is filled up with null, refused as not being a boolean, and converted to false. In
// 'none' the length is 0, which tells fitTo nothing, so only the refusal does.
test.each<[string, string[], () => void, unknown[]]>([
  ['other types', ['string', 'string', 'number'], () => VLKNativePlugin.doOralStart('hi', 4, 1.1), ['hi', '4', 1.1]],
  [
    'a number for a text',
    ['string', 'number', 'number'],
    () => VLKNativePlugin.doOralStart('hi', '4', 1.1),
    ['hi', 4, 1.1],
  ],
  [
    'more',
    ['string', 'string', 'number', 'boolean'],
    () => VLKNativePlugin.doOralStart('hi', 4, 1),
    ['hi', '4', 1, false],
  ],
  ['fewer', ['string'], () => VLKNativePlugin.doOralStart('hi', 4, 1), ['hi']],
  ['none', [], () => VLKNativePlugin.doOralStart('hi', 4, 1), []],
])('a host that takes %s gets them', (_, types, call, expected) => {
  const doOralStart = jest.fn();
  connect({ doOralStart: taking('doOralStart', types, doOralStart) });
  call();
  expect(doOralStart.mock.calls).toEqual([expected]);
});

// The message asks for an Object, for which fitTo has no conversion, so it throws the error on.
// hostCalls catches it, logs it and gives the fallback.
test('a call that is refused ends like one that the host has not', async () => {
  const refuse = () => {
    throw new Error('Expected argument 0 of method "x" to be a Object, but got a string');
  };
  const { complaints } = connect({ getUserInfo: refuse, isDemo: refuse, pay: refuse, httpRequest: refuse });
  const onAnswer = jest.fn();
  VLKNativePlugin.httpRequest('GET', '/', null, onAnswer);
  expect([await VLKNativePlugin.getUserInfo(), await VLKNativePlugin.isDemo(), RechargePlugin.pay(1, 2)]).toEqual([
    null,
    false,
    false,
  ]);
  expect(onAnswer).toHaveBeenCalledWith('HOST_FUNCTION_MISSING');
  expect(complaints).toHaveBeenCalled();
});
