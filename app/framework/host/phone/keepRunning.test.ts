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
  clearTimeout(setTimeout(fail('cleared'), 10));
  jest.advanceTimersByTime(10);
  expect([timer, heard.mock.calls]).toEqual([expect.anything(), [[7], [8]]]);
  expect(report.mock.calls.map(([, error]) => String(error).split('\n')[0])).toEqual([
    'Error: event failed',
    'Error: timer failed',
  ]);
  report.mockRestore();
});
