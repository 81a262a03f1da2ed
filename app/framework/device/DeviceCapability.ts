/*
 * Answers what the current device can do by combining its class, its code name and its software
 * version, all asked of DeviceUtil. Version limits are exclusive: the software has to be newer
 * than the one named.
 */
import { compareVersion } from '../utils/versions';
import { DeviceUtil } from './DeviceUtil';

/** Whether the device's software is newer than the version; the version itself doesn't count. */
const isAbove = async (version: string): Promise<boolean> =>
  compareVersion(version, (await DeviceUtil.getDeviceInfo()).swVer);

/**
 * Max and H1 pass here whatever their software, so the version limits below concern K1.
 */
const isOfLargeClass = async (): Promise<boolean> =>
  (await DeviceUtil.isTypeOfMax()) || (await DeviceUtil.isTypeOfH1());

/** The device keeps its settings among the common settings, not in the old guard settings. */
const isSupportCommonSetting = async (): Promise<boolean> =>
  ((await DeviceUtil.isTypeOfK1()) &&
    !(await DeviceUtil.isDevices('vlkk1', 'vlkk1wifi', 'vlkk1c', 'vlkk1cwifi')) &&
    (await isAbove('4.2.1.1'))) ||
  isOfLargeClass();

/** What the family's current device can do. */
export const DeviceCapability = {
  isSupportEarProtection: (): Promise<boolean> => isAbove('3.7.1.1'),

  isSupportNewEdify: async (): Promise<boolean> =>
    ((await DeviceUtil.isTypeOfK1()) && (await isAbove('3.8.0.0'))) || isOfLargeClass(),

  isSupportCommonSetting,

  isSupportRecoverSetting: async (): Promise<boolean> =>
    (await DeviceUtil.isTypeOfK1()) && (await isAbove('4.0.3.1')) && !(await isSupportCommonSetting()),

  // Max has the common settings and is still excluded by the last condition. Old devices must be
  // online.
  isSupportBattery: async (): Promise<boolean> =>
    ((await isSupportCommonSetting()) ||
      ((await DeviceUtil.isOldDevice()) &&
        (await DeviceUtil.isDeviceOnline()) &&
        !(await DeviceUtil.isDevices('device')))) &&
    !(await DeviceUtil.isTypeOfMax()),

  isSupportGlobalVolumn: (): Promise<boolean> =>
    DeviceUtil.isDevices('vlkk1w', 'vlkk1o', 'vlkk1os', 'vlk1w', 'vlkk1op', 'vlky1', 'vlkk2pro'),

  isSupportCheckUpgradeState: async (): Promise<boolean> => (await DeviceUtil.isDevices('vlky1')) && isAbove('4.0.7.1'),

  isSupportSleepMode: async (): Promise<boolean> =>
    (await DeviceUtil.isTypeOfK1()) && !(await DeviceUtil.isDevices('vlkk1s')),

  isSupportAppUserDurationStatistic: async (): Promise<boolean> =>
    (await DeviceUtil.isTypeOfMax()) && isAbove('4.0.8.7'),
};
