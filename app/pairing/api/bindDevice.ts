import { DApplication } from '@/framework';
import type { DeviceBinding } from '../protocol/BaseConfigStrategy';
import { ConfigApi } from './ConfigApi';

/** With a baby the device takes the place of that baby's old one, without one it comes in addition. */
export async function bindDevice({ code, deviceId, babyId }: DeviceBinding): Promise<unknown> {
  if (babyId && babyId !== '0') return ConfigApi.postUpdateBaby({ code, deviceId, babyId });
  const { name, sex, birthday, avatar, familyId, uniformBabyId } = (await DApplication.getCurrentBabyInfo()) ?? {};
  return ConfigApi.postCreateBaby({
    code,
    deviceId,
    isBind: true,
    name,
    sex,
    birthday,
    avatar,
    familyId,
    uniformBabyId,
  });
}
