import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';

/** Whether the current device is there. One of which nothing is known may be. */
export async function readGuardedDevice(): Promise<boolean> {
  const known = await VLKNativePlugin.getDeviceStatus();
  return !known || known.status === DeviceStatus.DeviceOnline;
}
