/*
 * Runs the device questions against a simulated host that has one device, or none, and compares
 * the answers with tables of models and software versions. The tables fix the edges of the version
 * limits, the exceptions within a class and what is answered when a device or a host module is
 * absent.
 */
import { createSimulator } from '~simulator/createSimulator';
import { testServices } from '~simulator/testing/testServices';
import { connectHost } from '../host/Host';
import { DeviceCapability } from './DeviceCapability';
import { DeviceClass } from './DeviceClass';
import { DeviceStatus } from './DeviceStatus';
import { DeviceUtil } from './DeviceUtil';
import { WifiInfo } from './WifiInfo';

/**
 * Connects a fresh host whose single device is the current one; its uid has to equal
 * `currentDeviceId`. The simulator is returned so that a test can still change the world, which
 * works because DeviceUtil reads the device at each question.
 */
function useDevice(codeName: string, swVer: string, isOnline = true) {
  const simulator = createSimulator({ services: testServices });
  simulator.world.devices = [{ uid: 1, codeName, swVer, isOnline, battery: 50 }];
  simulator.world.currentDeviceId = 1;
  connectHost(simulator.host);
  return simulator;
}

test.each([
  ['device', '1.0.0', 'normal'],
  ['vlky1', '4.0.0', 'k1'],
  ['vlkk2', '4.9.9.9', 'k1'],
  ['vlkk2', '5.0.0.0', 'h1'],
  ['vlkk2pro', '5.0.0', 'h1'],
  ['vlkk2', '', 'h1'],
  ['vlkk2ultra', '4.0.0', 'max'],
  ['vlkx3', '1.0.0', 'none'],
  ['toString', '1.0.0', 'none'],
] as const)('%s with software %s is of class %s', async (codeName, swVer, name) => {
  useDevice(codeName, swVer);
  expect(await DeviceUtil.getDeviceType()).toBe(DeviceClass[name]);
});

type Capability = keyof typeof DeviceCapability;

test.each<[string, string, Capability, boolean]>([
  ['vlkk1', '3.7.1.1', 'isSupportEarProtection', false],
  ['vlkk1', '3.7.1.2', 'isSupportEarProtection', true],
  ['vlkk1', '3.7.2', 'isSupportEarProtection', true],
  ['vlkk1', '3.8', 'isSupportEarProtection', false],
  ['vlkk1', '4.3.0.0', 'isSupportCommonSetting', false],
  ['vlkk1', '4.3.0.0', 'isSupportRecoverSetting', true],
  ['vlkk1w', '4.3.0.0', 'isSupportCommonSetting', true],
  ['vlkk1w', '4.3.0.0', 'isSupportRecoverSetting', false],
  ['vlkk1w', '4.1.0.0', 'isSupportRecoverSetting', true],
  ['vlkk2max', '1.0.0', 'isSupportCommonSetting', true],
  ['vlkk2max', '1.0.0', 'isSupportNewEdify', true],
  ['vlkk2max', '1.0.0', 'isSupportBattery', false],
  ['vlkf2', '1.0.0', 'isSupportBattery', true],
  ['device', '1.0.0', 'isSupportBattery', false],
  ['vlky1', '4.0.0', 'isSupportSleepMode', true],
  ['vlkk1s', '4.0.0', 'isSupportSleepMode', false],
])('%s with software %s: %s is %s', async (codeName, swVer, capability, expected) => {
  useDevice(codeName, swVer);
  expect(await DeviceCapability[capability]()).toBe(expected);
});

// The same model has a battery in the table above, where it is online.
test('an old device that is offline shows no battery', async () => {
  useDevice('vlkf2', '1.0.0', false);
  expect(await DeviceUtil.isDeviceOnline()).toBe(false);
  expect(await DeviceCapability.isSupportBattery()).toBe(false);
});

// Missing fields decide here: no code name gives the class `none`, which counts as old, and no
// `uid` is not the same as 0.
test('without a device every question has an answer', async () => {
  useDevice('vlkk1', '4.0.0').world.devices = [];
  expect(await DeviceUtil.getDeviceInfo()).toEqual({});
  expect(await DeviceUtil.isOldDevice()).toBe(true);
  expect(await DeviceUtil.notSurportLocation()).toBe(true);
  expect(await DeviceUtil.isDevices('vlkk1')).toBe(false);
  expect(await DeviceUtil.isAllowLimit(DeviceStatus.BabyCreated)).toBe(true);
  expect(await DeviceUtil.isAllowLimit(DeviceStatus.DeviceBound)).toBe(false);
  expect(await DeviceCapability.isSupportEarProtection()).toBe(false);
});

test('a host without the Wi-Fi module answers with nothing', async () => {
  const { native } = useDevice('vlkk1', '4.0.0');
  // Taken away after connecting; the command on the next line must then do nothing rather than
  // throw.
  delete native.WifiInfo;
  WifiInfo.goToWifiSetting();
  expect(await WifiInfo.getWifiInfo()).toBeNull();
  expect(await WifiInfo.checkAuthorizationStatus()).not.toBe('granted');
});
