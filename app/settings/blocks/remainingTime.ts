import { formatRest } from '@/domain/deviceSettings/lengthTexts';
import { Consts, failureText } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { MqttCommand } from '@/framework/mqtt/MqttCommand';
import { getJSON } from '@/framework/utils/records';
import { callDevice } from '@/widgets/flows/askDevice';
import type { BaseSettingController } from '../page/BaseSettingController';

type Command = Pick<MqttCommand, 'cmd' | 'data'>;

/** What is left of today, as the device says, or why that isn't known. `read` finds the seconds in its reply. */
async function describe(
  page: BaseSettingController,
  command: Command,
  read: (reply: unknown) => unknown,
): Promise<string> {
  if (!(await DeviceUtil.isDeviceOnline())) return '设备不在线';
  try {
    const seconds = Number(read(getJSON((await callDevice(page, command)).ext)) ?? Number.NaN);
    return Number.isNaN(seconds) ? '设备没有回复剩余时长' : formatRest(seconds);
  } catch (failure) {
    return failureText(failure);
  }
}

/** How long the child can still use an app. */
export const describeRemainingTime = (page: BaseSettingController, packageName: string): Promise<string> =>
  describe(page, { cmd: Consts.MQTT_CMD.GETAPPREMAINTIME, data: { packageName } }, (reply) => {
    const { packageName: named, value } = (reply ?? {}) as { packageName?: string; value?: unknown };
    return named ? value : undefined;
  });

/** How long the child can still use the device. */
export const describeRemainingDeviceTime = (page: BaseSettingController): Promise<string> =>
  describe(page, { cmd: Consts.MQTT_CMD.GlobalRemainTime }, (reply) => reply);
