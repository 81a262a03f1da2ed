import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { confirm } from './confirm';

const LEAST_BATTERY = 30;
/** What the host says as long as it knows nothing of the battery. */
const UNKNOWN = 0;

/** Whether the device's battery lasts through an upgrade. Where the phone doesn't know it, the parent is asked. */
export async function requireBattery(page: BaseController): Promise<boolean> {
  const level = await VLKNativePlugin.getDevicePower();
  if (level === UNKNOWN)
    return (await confirm(page, '暂未获取到设备电量，请确认设备电量充足（30%以上）后继续')) === true;
  if (level < LEAST_BATTERY) DApplication.showToast('设备电量不足，请保持电量30%后再试');
  return level >= LEAST_BATTERY;
}
