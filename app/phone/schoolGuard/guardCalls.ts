import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { type BaseController, type Loaded, LoadedValue, SharedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { keepName } from '@/framework/http/inNameOf';

/** These models have a guard of their own. */
const MODELS = ['vlkk1o', 'vlkk1os', 'vlkk1owifi'];

export const isOledModel = async (): Promise<boolean> =>
  MODELS.includes((await DeviceUtil.getDeviceInfo()).codeName ?? '');

const modelFlag = async () => ((await isOledModel()) ? { v: 1 } : {});

/** The guard, for every page that shows or changes it. */
export const schoolGuard = new SharedValue<SchoolGuardEntity>();

async function readGuard(): Promise<SchoolGuardEntity> {
  const { data } = await PhoneApi.getLocationGuardInfo(await modelFlag());
  return SchoolGuardEntity.entityWithObject(data);
}

export const loadGuard = (
  page: BaseController,
  show: (loaded: Loaded<SchoolGuardEntity>) => void = () => {},
): LoadedValue<SchoolGuardEntity> =>
  new LoadedValue<SchoolGuardEntity>(page, {
    load: readGuard,
    show,
    shared: schoolGuard,
  });

/** Writes the whole guard, or only what has changed. */
export async function writeGuard(change: object) {
  const post = keepName(PhoneApi.postBabyGuardConfig);
  return post(change, await modelFlag());
}

/** Writes it as it is by now, with these changes. */
export async function writeWhole(guard: SchoolGuardEntity, changes: Partial<SchoolGuardEntity>) {
  const changed = SchoolGuardEntity.copy(guard, changes);
  await writeGuard(changed.toBody());
  return changed;
}

/** The host's own pages show whether the guard is on. */
export const announceGuard = (enable: boolean): void =>
  VLKNativePlugin.notifyToNative('NOTIFY_GUARD_ENABLE', { enable });
