import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { formatQueryString } from '@/framework/utils/queryString';

const X3_PACKAGE = 'com.vlk.X3';

/** A new device for a baby of its own. */
export interface NewBabyBinding {
  code: number | string;
  deviceId?: Id;
  isBind: true;
  name?: string;
  sex?: number | string;
  birthday?: string;
  avatar?: string;
  familyId?: number;
  uniformBabyId?: number;
}

/** A new device in the place of a baby's old one. */
export interface BabyBinding {
  code: number | string;
  deviceId?: Id;
  babyId: Id;
}

export interface BindStep {
  /** A picture of the app when `isLocalImage` is set, else an address. */
  typeUrl: string;
  isLocalImage?: boolean;
  content: string;
}

export interface FirmwareFile {
  url: string;
  md5: string;
}

export interface FirmwarePackage extends Partial<FirmwareFile> {
  versionName?: string;
}

/** The server calls of device pairing. */
export const ConfigApi = {
  postCreateBaby: (binding: NewBabyBinding) => post(getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_CREATE), binding),

  postUpdateBaby: (binding: BabyBinding) => post(getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_UPDATE), binding),

  /** What to do on a device of this model before it can be bound. */
  getBabyBindSteps: (codeName: string) =>
    get<{ steps?: BindStep[] }>(getUserApi(pairingPaths.GET_BABY_BIND_STEPS, {}, { type: codeName })),

  /** The newest firmware for the current device: whole, and only what has changed since its version. */
  getOfferedFirmware: () =>
    getIfAny<Partial<FirmwareFile> & { diffPatch?: Partial<FirmwareFile> }>(getUserApi(guardPaths.GET_VERSION_CHECK)),

  getX3FirewareVersion: () =>
    getIfAny<FirmwarePackage>(formatQueryString(pairingPaths.GET_SEPARATE_PACKAGE, { pkgName: X3_PACKAGE })),

  // The server has this, too. No page asks for it yet.
  /** The family whose baby has the device. */
  getDeviceBindBabyFramily: (deviceId: Id) =>
    oldGet(getUserApi(pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, { deviceId })),
};
