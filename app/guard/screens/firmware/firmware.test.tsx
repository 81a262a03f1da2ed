/*
 * Runs the firmware pages against a simulated phone, device and server, and checks what they show,
 * send and open. The table of errands walks through taps from the upgrade page; the tests after it
 * set the device's version, battery or reports by hand. The last test works on the record of a
 * started upgrade directly, without a page.
 */
import { screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { Simulator } from '~simulator/createSimulator';
import { later, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, startSimulator, tap } from '~simulator/testing/openScreen';
import { currentDevice, type SimulatedDeviceInfo } from '~simulator/world/World';
import { FirmwareOffer } from '../../records/Firmware';
import { StartedUpgrade } from './upgrade/StartedUpgrade';

// Brings back the real Date.now after the last test, which would otherwise stay half an hour
// ahead.
afterEach(() => jest.restoreAllMocks());

const openWith = (device: Partial<SimulatedDeviceInfo>, version = '4.0.7.1') =>
  openScreen(
    'DeviceUpgrade',
    {},
    {
      prepare: ({ world, server }) => {
        Object.assign(currentDevice(world)!, device);
        server.on('GET', guardPaths.GET_VERSION_CHECK, () => ({ code: 200, data: { version, versionType: 'STABLE' } }));
      },
    },
  );
const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;

/**
 * The model decides where the upgrade button leads, so the two errands that open another page set
 * it first.
 */
const ofModel = (codeName: string) => ({
  prepare: ({ world }: Simulator) => void (currentDevice(world)!.codeName = codeName),
});

// The channel errand declines once and then waits 4000 ms before it confirms, which outlasts the 3
// second countdown of the question.
testErrands([
  [
    'DeviceUpgrade',
    [],
    {
      shows:
        '当前版本4.3.2.1 5.1.2.0 更新内容 304.00MB ·睡前故事支持定时关闭 ·优化了Wi-Fi连接速度 ·修复了已知问题 5.1.0.0 更新内容',
    },
  ],
  [
    'DeviceUpgrade',
    ['版本类型', '体验版', '取消', '体验版', later(4000), '确定'],
    { sends: { type: 'EXPERIENCE' }, shows: '体验版 立即更新' },
  ],
  ['DeviceUpgrade', ['版本类型'], { shows: '✓ 稳定版 经过充分测试，推荐所有家庭使用 体验版' }],
  ['DeviceUpgrade', ['版本类型', '预览版'], { shows: '最新预览版可能存在部分BUG' }],
  ['DeviceUpgrade', ['立即更新'], { opens: 'ConfigIntro' }, ofModel('vlky1')],
  ['DeviceUpgrade', ['立即更新'], { opens: 'AppActiveH5Home' }, ofModel('vlkh1')],
]);

test('a device gets the smaller package, where there is one', async () => {
  const upgrade = jest.fn();
  // The native call is replaced by a mock, so the test sees its arguments and no upgrade runs.
  const prepare = ({ native }: Simulator) =>
    void Object.assign(native.VLKNativePlugin, { sendUpgradeToDevice: upgrade });
  await walk('DeviceUpgrade', ['立即更新'], { prepare });
  const url = 'https://files.velko.example/firmware/5.1.2.0.patch';
  expect(upgrade.mock.calls).toEqual([['5.1.2.0', url, '98dce83da57b0395e163467c9dae521b']]);
});

test.each([
  ['4.0.7', '4.0.7.0', '已是最新版本'],
  ['4.0.7', '4.0.7.1', '立即更新'],
  ['4.0', '4.0.7.1', '已是最新版本'],
  ['', '4.0.7.1', '已是最新版本'],
])('a device with %j that is offered %j: %s', async (swVer, version, text) => {
  await openWith({ swVer }, version);
  expect(screen.getByText(text)).toBeTruthy();
});

test('an upgrade needs 30% of the battery and ends when the device is back', async () => {
  // 29 lies just under the limit, so the tap must end in a toast with the version unchanged.
  const simulator = await openWith({ swVer: '4.0.7.0', battery: 29 });
  await tap('立即更新');
  expect([toastOf(simulator), currentDevice(simulator.world)?.swVer]).toEqual([
    '设备电量不足，请保持电量30%后再试',
    '4.0.7.0',
  ]);
  // The limit itself is enough: with exactly 30 the same button goes through.
  currentDevice(simulator.world)!.battery = 30;
  await tap('立即更新');
  expect(screen.getByText('恭喜您升级完成')).toBeTruthy();
});

test('where the phone doesn`t know the battery, the parent answers for it', async () => {
  // A battery of 0 stands for an unknown level here, so a question comes up where 29 brought the
  // toast. Declining it must leave the version alone.
  const simulator = await openWith({ swVer: '4.0.7.0', battery: 0 });
  await tap('立即更新');
  await tap('取消');
  expect(currentDevice(simulator.world)?.swVer).toBe('4.0.7.0');
  await tap('立即更新');
  await tap('确定');
  expect(screen.getByText('恭喜您升级完成')).toBeTruthy();
});

test('a device that is being upgraded keeps its channel', async () => {
  const simulator = await openWith({ swVer: '4.0.7.0' });
  await settle(() => simulator.device.report('upgradeInfo', { ver: '4.0.7.0' }));
  expect(screen.getByText('正在升级')).toBeTruthy();
  await tap('版本类型');
  expect(toastOf(simulator)).toBe('当前设备正在升级，请稍后再更改');
});

test('an upgrade that began counts for its channel, and for half an hour', async () => {
  startSimulator();
  // The offers differ in their channel only, so the false for TEST can come from nothing else.
  const offer = (versionType: string) => FirmwareOffer.entityWithObject({ version: '4.1.0.0', versionType });
  const started = new StartedUpgrade(702);
  await started.begin(offer('STABLE'));
  expect([await started.isOf(offer('STABLE')), await started.isOf(offer('TEST'))]).toEqual([true, false]);
  const now = Date.now();
  // 31 minutes is one more than a record lasts.
  jest.spyOn(Date, 'now').mockReturnValue(now + 31 * 60_000);
  expect(await started.isOf(offer('STABLE'))).toBe(false);
});
