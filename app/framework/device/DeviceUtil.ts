/*
 * Finds out which class the current device belongs to and answers questions that depend on it. The
 * code name leads to a class by way of a table, or by the software version for models that changed
 * class; the old-or-new and class questions build on that result. Others compare the code name
 * itself with a list. Nothing is kept between calls, so answers given before a change of device
 * don't hold after it.
 */
import { DApplication } from '../application/DApplication';
import type { DeviceInfo } from '../host';
import { compareVersion } from '../utils/versions';
import { DeviceClass } from './DeviceClass';
import { DeviceStatus } from './DeviceStatus';

/**
 * The codes in CHANGING_CODES are left out on purpose, since their class depends on the version. A
 * code in neither place gets the class `none`.
 */
const CLASS_OF_CODE: Record<string, DeviceClass> = {
  device: DeviceClass.normal,
  tealKid: DeviceClass.small,
  vlk001c: DeviceClass.cartoon,
  vlk001w: DeviceClass.water,
  vlkf1s: DeviceClass.pro,
  vlkd1: DeviceClass.read,
  vlkf2: DeviceClass.f2,
  vlkd1s: DeviceClass.d1s,
  vlkd2: DeviceClass.d2,
  vlkk1: DeviceClass.k1,
  vlkk1wifi: DeviceClass.k1,
  vlkk1o: DeviceClass.k1,
  vlkk1owifi: DeviceClass.k1,
  vlkk1os: DeviceClass.k1,
  vlkk1cwifi: DeviceClass.k1,
  vlkk1c: DeviceClass.k1,
  vlkk1w: DeviceClass.k1,
  vlkk1op: DeviceClass.k1,
  vlky1: DeviceClass.k1,
  vlkk1s: DeviceClass.k1,
  vlkk2max: DeviceClass.max,
  vlkk2ultra: DeviceClass.max,
  vlkx1: DeviceClass.x1,
  vlkx1pro: DeviceClass.x1,
  vlkh1: DeviceClass.h1,
  vlkh1pro: DeviceClass.h1,
  vlku3w: DeviceClass.h1,
  vlku3c1: DeviceClass.h1,
  vlku3wc1: DeviceClass.h1,
};

/** These became another class of device with the software of this version. */
const CHANGING_CODES = ['vlkk2', 'vlkk2pro'];
const CHANGING_VERSION = '5.0.0.0';

/**
 * `none` is not among them, so an unknown model, or no device, counts as old.
 */
const NEW_CLASSES: readonly DeviceClass[] = [
  DeviceClass.d2,
  DeviceClass.k1,
  DeviceClass.max,
  DeviceClass.x1,
  DeviceClass.h1,
];

/**
 * These are models of the K1 and H1 classes. Old devices needn't be listed, because
 * notSurportLocation rules them out by class.
 */
const WITHOUT_LOCATION = ['vlkk1cwifi', 'vlkk1wifi', 'vlkk1owifi', 'vlkk1s', 'vlky1', 'vlku3w', 'vlku3wc1'];

/**
 * Goes by model and not by class: vlkk1 is listed, vlkk1w of the same class isn't.
 */
const WITHOUT_NEW_SETTINGS = [
  'device',
  'tealKid',
  'vlk001c',
  'vlk001w',
  'vlkf1s',
  'vlkd1',
  'vlkf2',
  'vlkd1s',
  'vlkk1',
  'vlkk1wifi',
  'vlkk1cwifi',
  'vlkk1c',
  'vlky1',
  'vlkd2',
];

/** The current device; without one all of its fields are missing. */
const getDeviceInfo = async (): Promise<Partial<DeviceInfo>> => (await DApplication.getCurrentDeviceInfo()) ?? {};

const getCode = async (codeName?: string): Promise<string> => codeName ?? (await getDeviceInfo()).codeName ?? '';

async function getDeviceType(codeName?: string): Promise<DeviceClass> {
  const code = await getCode(codeName);
  if (CHANGING_CODES.includes(code)) {
    const { swVer } = await getDeviceInfo();
    return compareVersion(swVer, CHANGING_VERSION) ? DeviceClass.k1 : DeviceClass.h1;
  }
  // Without the check for own keys, a code such as "toString" would find a function inherited from
  // Object.prototype instead of ending as `none`.
  return Object.hasOwn(CLASS_OF_CODE, code) ? CLASS_OF_CODE[code]! : DeviceClass.none;
}

const isOldDevice = async (codeName?: string): Promise<boolean> => !NEW_CLASSES.includes(await getDeviceType(codeName));

/**
 * Returns a function, so that the device is read when the question is asked and not when this
 * module loads.
 */
const isOfClass = (deviceClass: DeviceClass) => async (): Promise<boolean> => (await getDeviceType()) === deviceClass;

/** What kind of device the family's current one is. Every question reads the device anew, since it may change. */
export const DeviceUtil = {
  getDeviceInfo,
  getDeviceStatus: () => DApplication.getDeviceStatus(),
  getDeviceType,

  isDeviceOnline: async (): Promise<boolean> =>
    (await DApplication.getDeviceStatus()).status === DeviceStatus.DeviceOnline,

  // Relies on the order of the DeviceStatus numbers: Login and BabyCreated pass, 2 and above
  // don't. Without a device `uid` is undefined, which differs from 0, so the answer can still be
  // true.
  isAllowLimit: async (status: DeviceStatus): Promise<boolean> =>
    status <= DeviceStatus.BabyCreated && (await getDeviceInfo()).uid !== 0,

  isDevice: async (codeName: string, device?: Partial<DeviceInfo>): Promise<boolean> =>
    (device ?? (await getDeviceInfo())).codeName === codeName,

  // Without a device the answer is false, whatever names are given.
  async isDevices(...codeNames: string[]): Promise<boolean> {
    const device = await getDeviceInfo();
    Logger.info('当前设备信息=====》', device);
    return device.codeName !== undefined && codeNames.includes(device.codeName);
  },

  isOldDevice,

  async notSurportLocation(codeName?: string): Promise<boolean> {
    // Resolved once and passed on, so that both conditions judge the same model even if the
    // current device changes in between.
    const code = await getCode(codeName);
    return (await isOldDevice(code)) || WITHOUT_LOCATION.includes(code);
  },

  isTypeOfK1: async (codeName?: string): Promise<boolean> => (await getDeviceType(codeName)) === DeviceClass.k1,
  isTypeOfMax: isOfClass(DeviceClass.max),
  isTypeOfX1: isOfClass(DeviceClass.x1),
  isTypeOfH1: isOfClass(DeviceClass.h1),
  isTypeOfD2: isOfClass(DeviceClass.d2),
  /** One model of the K1 class. */
  isTypeOfY1: async (): Promise<boolean> => (await getCode()) === 'vlky1',

  isNotSupportNewSettingDevice: async (codeName?: string): Promise<boolean> =>
    WITHOUT_NEW_SETTINGS.includes(await getCode(codeName)),
};
