/*
 * Checks how a command, its receipt, its result and its timeout play together, through
 * `replyHandler` and the one `MqttManager`. `send` puts a command on its way and hands back a
 * `reply` function that speaks for the device, while the timers are moved by hand against the wait
 * of 10000 ms.
 */
import { startSimulator } from '~simulator/testing/openScreen';
import { VLKNotification } from '../host/VLKNotification';
import { inNameOf } from '../http/inNameOf';
import { type MqttCommand, replyHandler } from './MqttCommand';
import { MqttManager } from './MqttManager';

/**
 * Shared by the tests, so a listener must be taken off again before its test ends.
 */
const manager = MqttManager.getInstance();

function start() {
  // The device stays silent: each test answers for it.
  const simulator = startSimulator({ scenario: 'device-offline' });
  VLKNotification.init();
  return simulator;
}

/** Sends a command and notes which of its functions are called. */
async function send(command: Partial<MqttCommand> = {}) {
  const calls: unknown[] = [];
  const full: MqttCommand = {
    cmd: 'getWifiSignal',
    reply: true,
    onReceived: () => calls.push('received'),
    onSuccess: ({ ext }) => calls.push(`success ${ext}`),
    onFailure: (failure) => calls.push(failure),
    onTimeout: () => calls.push('timeout'),
    ...command,
  };
  const { cmd, data: body, timeoutAfterReceived } = full;
  const send = () => manager.sendMessage(cmd, body, full.reply, timeoutAfterReceived, replyHandler(full));
  const id = await inNameOf({}, send);
  // The manager finds the waiter only by a `cmd` that starts with 'reply' and the id in `replyTo`.
  const reply = (data: object) =>
    manager.dispatchMessage({ mqtt: JSON.stringify({ cmd: `reply${full.cmd}`, data: { replyTo: id, ...data } }) });
  return { id, calls, reply };
}

const NO_REPLY = { code: -200, msg: '设备响应超时' };

test('a receipt starts a new wait; the result ends it', async () => {
  start();
  const { calls, reply } = await send();
  jest.advanceTimersByTime(9000);
  reply({ code: 0 });
  // 18000 ms after sending but 9000 after the receipt: without a restarted timer, the timeout
  // would have come at 10000.
  jest.advanceTimersByTime(9000);
  reply({ code: 200, ext: '5' });
  jest.advanceTimersByTime(20000);
  expect(calls).toEqual(['received', 'success 5']);
});

test('a command that is only confirmed succeeds with its receipt', async () => {
  start();
  const { calls, reply } = await send({ timeoutAfterReceived: false });
  // With `timeoutAfterReceived` false, code 0 goes to `onSuccess`, and no second wait starts that
  // could run out in the 20000 ms.
  reply({ code: 0 });
  jest.advanceTimersByTime(20000);
  expect(calls).toEqual(['success undefined']);
});

test('silence is a failure, and a late reply still arrives', async () => {
  start();
  const { calls, reply } = await send();
  // The timeout leaves the waiter in its map, which is why the late code 500 still reaches
  // `onFailure`.
  jest.advanceTimersByTime(10000);
  reply({ code: 500, msg: '设备忙' });
  expect(calls).toEqual(['timeout', NO_REPLY, { code: 500, msg: '设备忙' }]);
});

test('what nobody waits for reaches the listeners; broken messages reach nobody', async () => {
  const { device } = start();
  const heard: string[] = [];
  const listener = { onReceiveMessage: ({ cmd }: { cmd: string }) => heard.push(cmd) };
  manager.registerListener(listener);
  const { id, calls, reply } = await send();
  manager.removeReplyListner([id]);
  // Without its waiter the reply counts as an ordinary message and goes to the listeners.
  reply({ code: 200 });
  device.report('upgradeInfo', { progress: 5 });
  manager.dispatchMessage({ mqtt: '{broken' });
  manager.dispatchMessage({});
  manager.removeListener(listener);
  device.report('upgradeInfo', { progress: 6 });
  expect(heard).toEqual(['replygetWifiSignal', 'upgradeInfo']);
  expect(calls).toEqual([]);
});
