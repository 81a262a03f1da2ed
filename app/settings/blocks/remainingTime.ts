import { Consts, failureText } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { getJSON } from '@/framework/utils/records';
import { callDevice } from '@/widgets/flows/askDevice';
import type { BaseSettingController } from '../page/BaseSettingController';
import { formatRest } from '../values/lengthTexts';

/** How long the child can still use an app today, as the device says, or why that isn't known. */
export async function describeRemainingTime(page: BaseSettingController, packageName: string): Promise<string> {
  if (!(await DeviceUtil.isDeviceOnline())) return '设备不在线';
  try {
    const { ext } = await callDevice(page, { cmd: Consts.MQTT_CMD.GETAPPREMAINTIME, data: { packageName } });
    const { packageName: named, value } = (getJSON(ext) ?? {}) as { packageName?: string; value?: number };
    if (!named || value === undefined) return '设备没有回复剩余时长';
    return formatRest(value);
  } catch (failure) {
    return failureText(failure);
  }
}
