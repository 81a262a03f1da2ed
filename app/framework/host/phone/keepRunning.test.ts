/*
 * Checks that a fault in code called by the phone ends where it began, and that a library which
 * fails to load is a failure for its caller only. Loading keepRunning changes globals, so both
 * tests load it themselves, after preparing what it will find.
 */
import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { DeviceEventEmitter } from 'react-native';

test('a fault in a timer or an event is reported and ends there', () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  require('./keepRunning');
  const fail = (what: string) => () => {
    throw new Error(`${what} failed`);
  };
  const heard = jest.fn();
  DeviceEventEmitter.addListener('back', fail('event'));
  DeviceEventEmitter.addListener('back', heard);
  DeviceEventEmitter.emit('back', 7);
  const timer = setTimeout(fail('timer'), 10);
  setTimeout(heard, 10, 8);
  // Clearing works only if the guarded setTimeout still returns the timer's handle.
  clearTimeout(setTimeout(fail('cleared'), 10));
  jest.advanceTimersByTime(10);
  // The second listener got its 7 although the first one threw, and the 8 passed through the
  // guarded setTimeout.
  expect([timer, heard.mock.calls]).toEqual([expect.anything(), [[7], [8]]]);
  expect(report.mock.calls.map(([, error]) => String(error).split('\n')[0])).toEqual([
    'Error: event failed',
    'Error: timer failed',
  ]);
  report.mockRestore();
});

test('a library that the host lacks is a failure of what needs it', async () => {
  const bundle = { ErrorUtils: { reportFatalError: jest.fn() } } as unknown as {
    __d: (define: () => void, module: number, needs: number[]) => void;
    __r: (module: number) => void;
    ErrorUtils: { reportFatalError: jest.Mock };
  };
  const loader = readFileSync(require.resolve('metro-runtime/src/polyfills/require.js'), 'utf8');
  // Metro's real loader puts `__d` and `__r` on `bundle`, which then goes to globalThis, where
  // keepRunning looks for them.
  runInNewContext(loader, { global: bundle, __DEV__: false, __METRO_GLOBAL_PREFIX__: '' });
  Object.assign(globalThis, bundle);
  jest.isolateModules(() => require('./keepRunning'));
  // letLoadingFail waits in a microtask, so it needs a turn before the module is asked for.
  await Promise.resolve();
  const loadSounds = () => {
    throw new Error('No ExpoAudio');
  };
  bundle.__d(loadSounds, 1, []);
  expect(() => bundle.__r(1)).toThrow('No ExpoAudio');
  expect(bundle.ErrorUtils.reportFatalError).not.toHaveBeenCalled();
});
