import { DeviceUtil } from '@/framework/device/DeviceUtil';

/** The page on which the parents of this device set its lock password. */
export async function findPasswordPage(): Promise<string> {
  if (await DeviceUtil.isTypeOfD2()) return 'GuardSetupPassword';
  return (await DeviceUtil.isNotSupportNewSettingDevice()) ? 'DeviceParentPassword' : 'MemoryPassword';
}
