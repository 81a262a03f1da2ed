import { DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';

/** Whether the current device can be reached; when it can't, the message tells the user. */
export async function requireDeviceOnline(message = '当前设备不在线哦！'): Promise<boolean> {
  const isOnline = await DeviceUtil.isDeviceOnline();
  if (!isOnline) DApplication.showToast(message);
  return isOnline;
}
