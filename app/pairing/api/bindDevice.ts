import { AccountApi } from '@/domain/families/AccountApi';
import { type BaseController, DApplication, type Failure } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { DeviceBinding } from '../protocol/BaseConfigStrategy';
import { ConfigApi } from './ConfigApi';

type Page = Pick<BaseController, 'inItsName'>;

/** A family as the server lists it, as far as its devices go. */
interface Family {
  uniformBabies?: { babies?: { deviceId?: Id | null }[] | null }[] | null;
}

/** With a baby the device takes the place of that baby's old one, without one it comes in addition. */
async function send(page: Page, { code, deviceId, babyId }: DeviceBinding): Promise<unknown> {
  if (babyId && babyId !== '0') return page.inItsName(() => ConfigApi.postUpdateBaby({ code, deviceId, babyId }));
  const { name, sex, birthday, avatar, familyId, uniformBabyId } = (await DApplication.getCurrentBabyInfo()) ?? {};
  const child = { name, sex, birthday, avatar, familyId, uniformBabyId };
  return page.inItsName(() => ConfigApi.postCreateBaby({ code, deviceId, isBind: true, ...child }));
}

async function isInFamily(deviceId?: Id): Promise<boolean> {
  const families: Family[] | null = (await AccountApi.getFamilyListNew()).data;
  const babies = families?.flatMap(({ uniformBabies }) => uniformBabies ?? []).flatMap((child) => child.babies ?? []);
  return babies?.some((baby) => isSameId(baby.deviceId, deviceId)) ?? false;
}

/**
 * Binds a new device. When the answer is lost, the server may have bound it all the same: another try would only end in
 * "already bound", so the family is asked for it.
 */
export async function bindDevice(page: Page, binding: DeviceBinding): Promise<unknown> {
  try {
    return await send(page, binding);
  } catch (failure) {
    const isRefused = (failure as Failure).msg !== undefined;
    if (isRefused || !(await isInFamily(binding.deviceId).catch(() => false))) throw failure;
    return undefined;
  }
}
