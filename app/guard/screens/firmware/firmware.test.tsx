import { screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, startSimulator, tap } from '~simulator/testing/openScreen';
import { currentDevice, type SimulatedDeviceInfo } from '~simulator/world/World';
import { FirmwareOffer } from '../../records/Firmware';
import { StartedUpgrade } from './upgrade/StartedUpgrade';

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
  const simulator = await openWith({ swVer: '4.0.7.0', battery: 29 });
  await tap('立即更新');
  expect([toastOf(simulator), currentDevice(simulator.world)?.swVer]).toEqual([
    '设备电量不足，请保持电量30%后再试',
    '4.0.7.0',
  ]);
  currentDevice(simulator.world)!.battery = 30;
  await tap('立即更新');
  expect(screen.getByText('恭喜您升级完成')).toBeTruthy();
});

test('where the phone doesn`t know the battery, the parent answers for it', async () => {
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
  const offer = (versionType: string) => FirmwareOffer.entityWithObject({ version: '4.1.0.0', versionType });
  const started = new StartedUpgrade(702);
  await started.begin(offer('STABLE'));
  expect([await started.isOf(offer('STABLE')), await started.isOf(offer('TEST'))]).toEqual([true, false]);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 31 * 60_000);
  expect(await started.isOf(offer('STABLE'))).toBe(false);
});
