/*
 * Tests the battery, warranty and cache pages against a simulated device that can refuse, stay
 * silent or be offline. The handlers put on the device decide its answers, and the recorded
 * commands show what the pages really sent.
 */
import { screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { currentDevice } from '~simulator/world/World';

const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
const isShown = (text: string) => screen.queryAllByText(text).length > 0;

const WARRANTY =
  '设备激活日期 2026-03-08 设备保修有效期至 2027-03-08 23:59:59 无忧计划 三年内意外损坏可享受免费维修，激活一年内可以购买。 只换不修 已生效';

testErrands([
  ['DeviceBuyGuard', [], { shows: WARRANTY }],
  ['DeviceBuyGuard', ['联系客服'], { opens: 'QiYuService' }],
]);

test('a mode that the device refuses is not shown as chosen; its last mode can only be seen', async () => {
  // Read anew at each call, so changing it later changes the device's next answer: first a
  // failure, then mode 2.
  let reply: { code: number; ext?: number } = { code: 500 };
  const simulator = await openScreen(
    'GuardBatteryManager',
    {},
    { prepare: ({ device }) => device.on('getPowerMode', () => reply) },
  );
  reply = { code: 200, ext: 2 };
  await tap('重新加载');
  simulator.device.on('switchPowerMode', () => ({ code: 500, msg: '电量过低' }));
  await tap('超级省电模式');
  await tap('普通模式');
  const sent = simulator.device.commands.filter(({ cmd }) => cmd === 'switchPowerMode');
  // Pressing the last mode sent nothing; the one command is the false of 普通模式.
  expect(sent.map(({ data }) => data)).toEqual([false]);
  // The refused mode isn't ticked, and the current one has no radio that could be.
  expect([toastOf(simulator), screen.queryAllByRole('radio', { checked: true })]).toEqual(['电量过低', []]);
});

test('a mode that the device has entered without a word is shown all the same', async () => {
  let ext = 0;
  const { device } = await openScreen('GuardBatteryManager');
  device.on('getPowerMode', () => ({ code: 200, ext }));
  // Enters the mode but never answers: true becomes ext 1, which the next reading finds.
  device.on('switchPowerMode', (isSaving) => {
    ext = Number(isSaving);
    return new Promise(() => {});
  });
  await tap('长续航模式');
  // Lets the unanswered command run its course before the page is looked at.
  await wait(40_000);
  expect(screen.getByRole('radio', { name: '长续航模式' })).toBeChecked();
});

// Each page opens offline with the notice; once the device is online the content must replace it
// without a press.
test.each([
  ['GuardBatteryManager', {}, '普通模式'],
  ['CacheOfficalDetail', { type: 'other' }, /^已缓存3\//],
  ['CacheTask', {}, '没有下载完的歌.mp3'],
])('%s is filled as soon as the device is online', async (route, params, content) => {
  const { life } = await openScreen(route, params, { scenario: 'device-offline' });
  expect(screen.getByText(/请保持设备在线后查看/)).toBeOnTheScreen();
  await settle(() => life.setOnline(true));
  expect(screen.getByText(content)).toBeOnTheScreen();
  expect(screen.queryByText(/请保持设备在线后查看/)).toBeNull();
});

test('without the warranty the device can still be set back to its first day', async () => {
  const simulator = await openScreen(
    'DeviceBuyGuard',
    {},
    {
      scenario: 'server-down',
      prepare: ({ world }) => Object.assign(currentDevice(world)!, { codeName: 'vlkk1', swVer: '4.0.5.0' }),
    },
  );
  expect(isShown('保障信息没有加载出来')).toBe(true);
  await tap('恢复出厂设置');
  expect(isShown('确定要恢复出厂设置？')).toBe(true);
  await tap('取消');
  // Cancelling the question must send no command.
  expect(simulator.device.commands).toEqual([]);
  await tap('恢复出厂设置');
  // The question is opened with a countDown of 10, so the test waits a little longer before it
  // confirms.
  await wait(11_000);
  await tap('确定');
  expect([simulator.device.commands.at(-1)?.cmd, toastOf(simulator)]).toEqual([
    'cleanAllData',
    expect.stringMatching('恢复成功'),
  ]);
});
