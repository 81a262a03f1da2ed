import { findBabies } from '@/domain/babies/findBabies';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { type BaseController, DApplication } from '@/framework';
import type { BabyInfo } from '@/framework/host/records';
import { isLost } from '@/framework/http/Failure';
import { orFind } from '@/framework/http/orFind';
import { type Id, isSameId } from '@/framework/records/Id';
import type { DeviceBinding, DeviceOwner } from '../protocol/BaseConfigStrategy';
import { ConfigApi } from './ConfigApi';

type Page = Pick<BaseController, 'inItsName'>;

const findChild = async ({ child }: DeviceOwner): Promise<Partial<BabyInfo>> =>
  (child?.uniformBabyId ? child : await DApplication.getCurrentBabyInfo()) ?? {};

/** With a baby the device takes the place of that baby's old one, without one it comes in addition. */
async function send(page: Page, binding: DeviceBinding): Promise<unknown> {
  const { code, deviceId, babyId } = binding;
  if (babyId && babyId !== '0') return page.inItsName(() => ConfigApi.postUpdateBaby({ code, deviceId, babyId }));
  const { name, sex, birthday, avatar, familyId, uniformBabyId } = await findChild(binding);
  const child = { name, sex, birthday, avatar, familyId, uniformBabyId };
  return page.inItsName(() => ConfigApi.postCreateBaby({ code, deviceId, isBind: true, ...child }));
}

/** What the child has that the device is for. With a sibling it really is bound already. */
async function listOwn(owner: DeviceOwner): Promise<SmallBabyEntity[]> {
  const { babyId } = owner;
  if (babyId && babyId !== '0') return (await findBabies()).filter((baby) => isSameId(baby.babyId, babyId));
  const { uniformBabyId } = await findChild(owner);
  return findBabies((child) => isSameId(child.uniformBabyId, uniformBabyId));
}

/** The last device of which nobody knows whether the server has bound it. */
let doubtful: { code: Id; deviceId?: Id; knownDevices?: (number | undefined)[] } | undefined;

/** Whether the child has it by now. Where only a code was typed, it is the device that wasn't there before. */
export async function findBound(owner: DeviceOwner): Promise<SmallBabyEntity | undefined> {
  const { deviceId, knownDevices } = doubtful ?? {};
  const own = (await listOwn(owner)).filter(({ hasDevice }) => hasDevice);
  return own.find((baby) =>
    deviceId ? isSameId(baby.deviceId, deviceId) : knownDevices?.includes(baby.deviceId) === false,
  );
}

/** A server that is late may bind the device seconds after nobody waits for it any more. */
const LOOKS = 3;
const NEXT_LOOK_MS = 2000;

async function lookAWhile(owner: DeviceOwner): Promise<SmallBabyEntity | undefined> {
  for (let look = 1; look < LOOKS; look++) {
    const found = await findBound(owner).catch(() => undefined);
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, NEXT_LOOK_MS));
  }
  return findBound(owner);
}

/**
 * Binds a new device. When the answer is lost, the server may have bound it all the same, or does so later: another try
 * would only end in "already bound". So the family is asked for it, now and when the next try is refused.
 */
export async function bindDevice(page: Page, wanted: DeviceBinding): Promise<unknown> {
  const { code, deviceId } = wanted;
  // Another child may be chosen before the server has answered.
  const binding = { ...wanted, child: await findChild(wanted) };
  const isNext = deviceId
    ? isSameId(doubtful?.deviceId, deviceId)
    : doubtful?.code === code && doubtful.knownDevices !== undefined;
  if (!isNext) {
    // Those of all children: the next try may be for another one.
    const known = deviceId ? undefined : await findBabies().catch(() => undefined);
    doubtful = { code, deviceId, knownDevices: known?.map((baby) => baby.deviceId) };
  }
  const call = () => send(page, binding);
  try {
    const answer = await orFind<unknown>(call, () => lookAWhile(binding));
    doubtful = undefined;
    return answer;
  } catch (failure) {
    const found = isNext && !isLost(failure) ? await findBound(binding).catch(() => undefined) : undefined;
    if (!isLost(failure)) doubtful = undefined;
    if (found) return found;
    throw failure;
  }
}

/** Whether nobody knows about the device with this Bluetooth name, which ends with its number. */
export const isDoubtful = (deviceName: string): boolean =>
  doubtful?.deviceId !== undefined && deviceName.endsWith(`-${doubtful.deviceId}`);
