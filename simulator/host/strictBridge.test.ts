/*
 * Checks the bridge between the app and the simulated host from both ends. Calls go in through the
 * app's own wrappers or straight through host.modules, while spies and replacements on native show
 * what comes out. Replacements belong on native, because the bridged modules refuse to be written
 * onto.
 */
import { GuideManager, RechargePlugin, VLKNativePlugin } from '@/framework/host';
import { settle, startSimulator } from '../testing/openScreen';

const PLAIN = 1;

it.each<[string, unknown]>([
  ['a function inside a record', { onDone: () => {} }],
  ['a date', { at: new Date() }],
  ['a map', new Map()],
  ['a sign', { code: Symbol('code') }],
])('%s does not pass', (_, data) => {
  const { host } = startSimulator();
  const notify = () => host.modules.VLKNativePlugin!.notifyToNative!('name', data as object);
  // The message counts from 1, so the data at index 1 is argument 2. Copying happens before the
  // host's function runs, which is why the call itself throws.
  expect(notify).toThrow(/can't carry argument 2/);
});

it('a record that holds itself does not pass, one that is held twice does', () => {
  const { host, native } = startSimulator();
  const notify = jest.spyOn(native.VLKNativePlugin, 'notifyToNative');
  const baby = { uid: PLAIN };
  const view: Record<string, unknown> = { baby };
  view.props = { view };
  expect(() => host.modules.VLKNativePlugin!.notifyToNative!('name', view)).toThrow('it holds itself');
  // Only the objects around a value count as a circle, so two fields side by side may share one
  // record.
  VLKNativePlugin.notifyToNative('name', { first: baby, second: baby, missing: undefined });
  expect(notify.mock.calls).toEqual([['name', { first: baby, second: baby }]]);
  expect((notify.mock.calls[0]![1] as { first: object }).first).not.toBe(baby);
});

it('a callback is called once, and after the call has returned', async () => {
  const { native } = startSimulator();
  const onColor = jest.fn();
  native.VLKNativePlugin.getPaletteImageColor = (_address, callback) => {
    callback('#112233');
    // The callback is spent from the first call on, not from its delivery, so the second throws
    // while the first answer is still waiting.
    expect(() => callback('#445566')).toThrow('called back twice');
  };
  VLKNativePlugin.getPaletteImageColor('a.png', onColor);
  expect(onColor).not.toHaveBeenCalled();
  // Without latency the answer is queued as a microtask ahead of this await's continuation, so it
  // has arrived by the next line.
  await Promise.resolve();
  expect(onColor.mock.calls).toEqual([['#112233']]);
});

it('nothing can be written onto a module, and what it hands over is a copy', async () => {
  const { host, world } = startSimulator();
  expect(() => Object.assign(host.modules.RechargePlugin!, { onRechargeResult: () => {} })).toThrow(/never reach/);
  const user = await VLKNativePlugin.getUserInfo();
  user!.name = '别人';
  expect(world.user?.name).not.toBe('别人');
});

it('a function handed over as a handler sends the host as much as it takes', () => {
  const { native } = startSimulator();
  const gotoSetting = jest.fn();
  native.VLKNativePlugin.gotoSetting = gotoSetting;
  // forEach passes three arguments, and the bridge throws on a wrong count, so the surplus has to
  // be dropped before it. The expected [[]] is one call with no arguments.
  [{ nativeEvent: {} }].forEach(VLKNativePlugin.gotoSetting);
  expect(gotoSetting.mock.calls).toEqual([[]]);
});

it('the outcome of a payment reaches the handler that was set last', async () => {
  const { phone } = startSimulator();
  const [first, second] = [jest.fn(), jest.fn()];
  RechargePlugin.onRechargeResult = first;
  RechargePlugin.onRechargeResult = second;
  expect(RechargePlugin.pay({ trade: 'order', signStr: 'sign' })).toBe(true);
  // The call to pay returns before there is an outcome; that follows once the dialog's last button
  // is pressed.
  await settle(() => phone.getScreen().dialog?.buttons.at(-1)?.onPress?.());
  // Nobody has signed this order.
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [[{ errCode: -1, msg: expect.any(String) }]]]);
});

it('a host without guides has none for this page', () => {
  const { native } = startSimulator();
  // The bridge looks a module up on native at each access, so deleting it after the start is
  // enough to make it null.
  delete native.GuideManager;
  const onNone = jest.fn();
  GuideManager.executeNoviceGuide('CoinHome', {}, () => {}, onNone);
  expect(onNone).toHaveBeenCalledTimes(1);
});
