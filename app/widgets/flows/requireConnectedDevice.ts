import { DApplication } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';

const REFUSALS: Partial<Record<number, string>> = {
  [DeviceStatus.BabyCreated]: '当前设备不在线哦！联网再试试吧！',
  [DeviceStatus.DeviceBound]: '请在设备联网后再试试吧！',
};

/**
 * Before a change that the device takes over: a family whose device isn't there is told so. Unlike
 * `requireDeviceOnline` this lets pass what the family's state doesn't rule out.
 */
export async function requireConnectedDevice(): Promise<boolean> {
  const refusal = REFUSALS[(await DApplication.getDeviceStatus()).status];
  if (refusal) DApplication.showToast(refusal);
  return !refusal;
}
