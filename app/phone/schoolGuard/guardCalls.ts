import { AccountApi } from '@/domain/families/AccountApi';
import { SchoolGuardEntity } from '@/domain/families/SchoolGuardEntity';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';

/** These models have a guard of their own. */
const MODELS = ['vlkk1o', 'vlkk1os', 'vlkk1owifi'];

export const isOledModel = async (): Promise<boolean> =>
  MODELS.includes((await DeviceUtil.getDeviceInfo()).codeName ?? '');

const modelFlag = async () => ((await isOledModel()) ? { v: 1 } : {});

export const readGuard = async (): Promise<SchoolGuardEntity> =>
  SchoolGuardEntity.entityWithObject((await AccountApi.getLocationGuardInfo(await modelFlag())).data);

/** Writes the whole guard, or only what has changed. */
export const writeGuard = async (change: object) => AccountApi.postBabyGuardConfig(change, await modelFlag());

/** The host's own pages show whether the guard is on. */
export const announceGuard = (enable: boolean): void =>
  VLKNativePlugin.notifyToNative('NOTIFY_GUARD_ENABLE', { enable });
