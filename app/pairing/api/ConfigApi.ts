import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { getApi, getCommonIds, getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { formatQueryString } from '@/framework/utils/queryString';

const X3_PACKAGE = 'com.vlk.X3';

/** A new device for a baby of its own. */
export interface NewBabyBinding {
  code: number | string;
  deviceId?: number | string;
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
  deviceId?: number | string;
  babyId: number | string;
}

export interface BindStep {
  /** A picture of the app when `isLocalImage` is set, else an address. */
  typeUrl: string;
  isLocalImage?: boolean;
  content: string;
}

export interface FirmwarePackage {
  versionName?: string;
  url?: string;
  md5?: string;
}

/** The server calls of device pairing. */
export const ConfigApi = {
  postCreateBaby: async (binding: NewBabyBinding) =>
    HttpWrap.promiseNewPost(await getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_CREATE), binding),

  postUpdateBaby: async (binding: BabyBinding) =>
    HttpWrap.promiseNewPost(await getUserApi(pairingPaths.POST_BABY_BIND_DEVICE_UPDATE), binding),

  /** What to do on a device of this model before it can be bound. */
  getBabyBindSteps: async (codeName: string) =>
    HttpWrap.promiseNewGet<{ steps?: BindStep[] } | null>(
      await getUserApi(pairingPaths.GET_BABY_BIND_STEPS, {}, { type: codeName }),
    ),

  /** The family whose baby has the device. */
  getDeviceBindBabyFramily: async (deviceId: number | string) => {
    const path = getApi(pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, { deviceId });
    return HttpWrap.promiseGet<object>(formatQueryString(path, { ...(await getCommonIds()) }));
  },

  getX3FirewareVersion: () =>
    HttpWrap.promiseNewGet<FirmwarePackage | null>(
      formatQueryString(pairingPaths.GET_SEPARATE_PACKAGE, { pkgName: X3_PACKAGE }),
    ),
};
