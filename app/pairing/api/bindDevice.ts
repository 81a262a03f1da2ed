import { findBabies, findBabyOf } from '@/domain/babies/findBabies';
import { type BaseController, DApplication } from '@/framework';
import { orFind } from '@/framework/http/orFind';
import type { DeviceBinding } from '../protocol/BaseConfigStrategy';
import { ConfigApi } from './ConfigApi';

type Page = Pick<BaseController, 'inItsName'>;

/** With a baby the device takes the place of that baby's old one, without one it comes in addition. */
async function send(page: Page, { code, deviceId, babyId }: DeviceBinding): Promise<unknown> {
  if (babyId && babyId !== '0') return page.inItsName(() => ConfigApi.postUpdateBaby({ code, deviceId, babyId }));
  const { name, sex, birthday, avatar, familyId, uniformBabyId } = (await DApplication.getCurrentBabyInfo()) ?? {};
  const child = { name, sex, birthday, avatar, familyId, uniformBabyId };
  return page.inItsName(() => ConfigApi.postCreateBaby({ code, deviceId, isBind: true, ...child }));
}

const listDevices = async () => (await findBabies()).flatMap(({ deviceId }) => deviceId || []);

/**
 * Binds a new device. When the answer is lost, the server may have bound it all the same: another try would only end in
 * "already bound", so the family is asked for it. Where only a code was typed, it is the one that wasn't there before.
 */
export async function bindDevice(page: Page, binding: DeviceBinding): Promise<unknown> {
  const deviceId = Number(binding.deviceId);
  const known = deviceId ? undefined : await listDevices().catch(() => undefined);
  return orFind<unknown>(
    () => send(page, binding),
    async () => (known ? (await listDevices()).find((device) => !known.includes(device)) : findBabyOf(deviceId)),
  );
}
