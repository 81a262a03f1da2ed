import type { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { isLost } from '@/framework/http/Failure';
import { orFind } from '@/framework/http/orFind';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { FamilyApi } from '../families/FamilyApi';
import { findBabyOf } from './findBabies';
import type { SmallBabyEntity } from './SmallBabyEntity';

/** Stands below the question that names the device. */
export const UNBINDING_WARNING = '解绑后将设备将自动清除数据，请慎重操作！';

/** Answers whether the device is free now, also when the page has closed meanwhile. A refusal of the server is shown. */
export async function unbindDevice(controller: BaseController, baby: SmallBabyEntity): Promise<boolean> {
  const { babyId, deviceId = 0 } = baby;
  const unbind = async (): Promise<true> => {
    await FamilyApi.deleteRelieveBabyDevice(babyId, deviceId);
    return true;
  };
  const find = async () => ((await findBabyOf(deviceId))?.babyId === babyId ? undefined : true);
  return (await callOnce(controller, unbind, { find })) === true;
}

const REPLACE_TEXT =
  '该设备仍在使用，是否继承该设备数据，继承后会解绑现有设备，将新设备进行替换，新设备会继承原有设备的所有数据，' +
  '包括熏陶和日程等。原有设备则自动解绑。';

/**
 * A new device takes over the baby: whether it may replace the one that the baby still has. The server unbinds that one,
 * and with that wipes it, only when it takes the new one. One that is refused costs the family nothing.
 */
export const agreeToReplace = async (controller: BaseController, baby: SmallBabyEntity): Promise<boolean> =>
  !baby.hasDevice || (await confirm(controller, REPLACE_TEXT, { cancelTitle: '考虑一下', timer: true })) === true;

interface DeviceToBind {
  deviceId: number;
  /** What the device has signed, when it was asked to. */
  signature?: string;
}

/**
 * Another try after a lost answer would only hear that the device is bound already. As long as nobody knows, the baby may
 * have it, and the old one no longer: the host looks again.
 */
export const bindDevice = (babyId: number, { deviceId, signature }: DeviceToBind): Promise<unknown> =>
  orFind<unknown>(
    () => FamilyApi.postBindBabyDevice(babyId, { deviceId, ...(signature && { signature }) }),
    async () => ((await findBabyOf(deviceId))?.babyId === babyId ? true : undefined),
  ).catch((failure: unknown) => {
    if (isLost(failure)) VLKNativePlugin.updateBigBabyData();
    throw failure;
  });

/** Asks before a baby or a device is added: what is shared depends on where it goes. */
export function explainSharing(
  controller: BaseController,
  { advice, enterTitle }: { advice: string; enterTitle: string },
): Promise<boolean | undefined> {
  const message =
    '多台Velko支持数据共享啦！将Velko绑定到同一宝宝下，收藏的专辑会自动同步（熏陶/打卡课程暂不共享），' +
    `Pagoro与Memoro之间还能联动学习。${advice}`;
  return confirm(controller, message, { enterTitle });
}
