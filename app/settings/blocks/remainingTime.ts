import { formatRest } from '@/domain/deviceSettings/lengthTexts';
import { Consts, failureText } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { MqttCommand } from '@/framework/mqtt/MqttCommand';
import { getJSON } from '@/framework/utils/records';
import { callDevice } from '@/widgets/flows/askDevice';
import { PageData } from '../data/PageData';
import type { BaseSettingController } from '../page/BaseSettingController';

type Command = Pick<MqttCommand, 'cmd' | 'data'>;

/** What is left of today, as the device says, or why that isn't known. `read` finds the seconds in its reply. */
async function ask(page: BaseSettingController, command: Command, read: (reply: unknown) => unknown): Promise<string> {
  if (!(await DeviceUtil.isDeviceOnline())) return '设备不在线';
  try {
    const seconds = Number.parseFloat(String(read(getJSON((await callDevice(page, command)).ext))));
    return Number.isNaN(seconds) ? '设备没有回复剩余时长' : formatRest(seconds);
  } catch (failure) {
    return failureText(failure);
  }
}

/** How long the child can still use an app. */
export const askAppTime = (page: BaseSettingController, packageName: string): Promise<string> =>
  ask(page, { cmd: Consts.MQTT_CMD.GETAPPREMAINTIME, data: { packageName } }, (reply) => {
    const { packageName: named, value } = (reply ?? {}) as { packageName?: string; value?: unknown };
    return named ? value : undefined;
  });

/** How long the child can still use the device. */
export const askDeviceTime = (page: BaseSettingController): Promise<string> =>
  ask(page, { cmd: Consts.MQTT_CMD.GlobalRemainTime }, (reply) => reply);

/** What is left of today, beside the limits that it follows from. The rows don't wait for it. */
export class RemainingTime extends PageData<{ text: string }> {
  /** `read` answers nothing where there is no limit, or as long as the device has another one than the page shows. */
  constructor(page: BaseSettingController, read: () => Promise<string | false | undefined>) {
    super(page, async () => ({ text: (await read()) || '' }));
  }

  get text(): string {
    return this.isKnown ? this.data.text : '';
  }

  /** The limits have changed: what was left before says nothing any more. */
  askAnew(): void {
    if (!this.isKnown) return;
    this.take({ text: '' });
    this.load().catch(() => {});
  }
}
