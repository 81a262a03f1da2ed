/*
 * Runs commands, device messages and two small helpers against a simulated phone and device, and
 * checks what the caller gets, which toasts appear and whether the wait indicator is gone.
 * Handlers set with `device.on` decide how a command is replied to, while `device.report` sends a
 * message nobody asked for. Time matters here: `waitForSilence` and `wait` let the answering time
 * of a device run out.
 */
import { DApplication } from '@/framework';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';
import { askDevice } from './askDevice';
import { awaitDeviceMessage } from './awaitDeviceMessage';
import { drawQrCode } from './drawQrCode';
import { requireConnectedDevice } from './requireConnectedDevice';

const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

/** Lets the ten seconds pass that a device has to answer. */
async function waitForSilence(ask: () => Promise<unknown>): Promise<unknown> {
  // A list tells a flow that has ended with nothing, `[undefined]`, from one that has not ended,
  // `[]`.
  const answers: unknown[] = [];
  await settle(() => void ask().then((answer) => answers.push(answer)), 11_000);
  return answers;
}

test('a command is answered, refused or left alone, and the indicator is gone each time', async () => {
  const { device, phone } = await openScreen('Example');
  device.on('clean', ({ type }) => (type === 'all' ? { code: 200, ext: 5 } : { code: 500, msg: '设备忙' }));
  const answers: unknown[] = [];
  for (const type of ['all', 'none']) {
    await settle(async () => answers.push((await askDevice(page(), { cmd: 'clean', data: { type } }))?.ext));
  }
  // The numeric `ext` 5 arrives as the text '5'. The refusal gives no reply, and its toast is the
  // device's own `msg`.
  expect([answers, phone.toasts]).toEqual([['5', undefined], ['设备忙']]);

  device.on('reset', () => ({ code: 0 }));
  await settle(async () => answers.push((await askDevice(page(), { cmd: 'reset', endsWithReceipt: true }))?.code));
  expect(answers.at(-1)).toBe(0);

  // A handler whose promise stays open makes the device silent.
  device.on('sleep', () => new Promise(() => {}));
  const ask = () => askDevice(page(), { cmd: 'sleep', timeoutText: '操作超时，请重试' });
  expect(await waitForSilence(ask)).toEqual([undefined]);
  // `slice(1)` skips '设备忙' from the first part; then the flow's own text comes before the usual
  // one.
  expect(phone.toasts.slice(1)).toEqual(['操作超时，请重试', '设备响应超时']);
  expect(phone.getScreen().wait).toBeNull();
});

test('a message that answers no request ends the wait for it, and silence does too', async () => {
  const { device, phone } = await openScreen('Example');
  device.on('enterCacheManage', () => ({ code: 200 }));
  const enter = () => awaitDeviceMessage(page(), { cmd: 'enterCacheManage', answers: ['space', 'tasks'] });
  const heard: unknown[] = [];
  await settle(() => void enter().then((message) => heard.push(message?.data)));
  device.report('playInfo', {});
  // 'playInfo' is not among the awaited names, so the wait goes on: '' is an indicator without
  // text, null is none.
  expect([heard, phone.getScreen().wait]).toEqual([[], '']);
  await settle(() => device.report('tasks', { list: [] }));
  expect([heard, phone.getScreen().wait]).toEqual([[{ list: [] }], null]);

  expect(await waitForSilence(enter)).toEqual([undefined]);
  expect([phone.toasts, phone.getScreen().wait]).toEqual([['获取数据超时，请重试'], null]);
});

test('a family without a connected device is told so before a change', async () => {
  const { native, phone } = await openScreen('Example');
  const answers: boolean[] = [];
  for (const status of [0, 1, 2, 3, 4]) {
    native.VLKNativePlugin.getDeviceStatus = (callback) => callback({ status, desc: '' });
    await settle(async () => answers.push(await requireConnectedDevice()));
  }
  // Statuses 1 and 3 are refused, with the two toasts below in that order.
  expect(answers).toEqual([true, false, true, false, true]);
  expect(phone.toasts).toEqual(['当前设备不在线哦！联网再试试吧！', '请在设备联网后再试试吧！']);
});

test('a receipt is no answer, and a change that succeeds late still counts', async () => {
  const { device, phone } = await openScreen('Example');
  device.on('addWifi', () => ({ code: 200 }));
  const heard: unknown[] = [];
  const add = (isChange?: boolean) =>
    awaitDeviceMessage(page(), { cmd: 'addWifi', answers: ['replyaddWifi'], isChange }).then((message) =>
      heard.push(message?.data.msg),
    );
  // Two waits hear the same messages, and differ just in `isChange`.
  void add();
  void add(true);
  await wait(9000);
  device.report('replyaddWifi', { code: 0, msg: '收到' });
  await wait(9000);
  // 18 seconds have passed, but the receipt at 9 seconds restarted the clock, so the silence has
  // lasted 9 of its 10 seconds.
  expect([heard, phone.toasts, phone.getScreen().wait]).toEqual([[], [], '']);
  await wait(2000);
  // Both waits have shown their toast, but the change is still listening and so has added nothing
  // to `heard`.
  expect([heard, phone.toasts.length, phone.getScreen().wait]).toEqual([[undefined], 2, null]);
  device.report('replyaddWifi', { code: 200, msg: '添加成功' });
  await wait(0);
  expect(heard).toEqual([undefined, '添加成功']);
  void add(true);
  await wait(11_000);
  // Closing the page ends the listening that follows the toast; otherwise this promise would stay
  // open.
  await settle(() => page().dissmissViewController());
  expect(heard).toEqual([undefined, '添加成功', undefined]);
});

test.each([
  ['a command', () => askDevice(page(), { cmd: 'clean' })],
  ['a change', () => awaitDeviceMessage(page(), { cmd: 'clean', answers: ['cleaned'], isChange: true })],
])('%s goes to no other device that is current by now', async (_, clean) => {
  // The page was opened for the former device, so the command must not reach the one that is
  // current now.
  const { device, phone, world } = await openScreen('Example');
  world.currentDeviceId += 1;
  await settle(() => void clean());
  expect([device.commands, phone.toasts]).toEqual([[], ['当前设备或宝宝已切换，刚才的修改没有保存']]);
});

test('a QR code that could not be drawn is no picture', async () => {
  const { native } = await openScreen('Example');
  native.VLKNativePlugin.url2QrcodeImageBase64 = async (text) => text && `${text}-png`;
  expect([await drawQrCode('link'), await drawQrCode()]).toEqual(['data:image/png;base64,link-png', '']);
});
