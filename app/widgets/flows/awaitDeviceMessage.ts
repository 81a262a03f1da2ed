import { type BaseController, DApplication } from '@/framework';
import { MqttManager } from '@/framework/mqtt/MqttManager';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';

interface MessageOptions {
  cmd: string;
  data?: unknown;
  /** The messages that end the wait, whichever comes first. */
  answers: readonly string[];
  waitText?: string;
  timeoutText?: string;
}

/** The next message of one of these names; nothing when the device stays silent. */
const nextMessage = (names: readonly string[]): Promise<MqttMessage | undefined> =>
  new Promise((resolve) => {
    const manager = MqttManager.getInstance();
    const end = (message?: MqttMessage): void => {
      clearTimeout(timeout);
      manager.removeListener(listener);
      resolve(message);
    };
    const listener = {
      onReceiveMessage: (message: MqttMessage): void => {
        if (names.includes(message.cmd)) end(message);
      },
    };
    const timeout = setTimeout(() => end(), MqttManager.TIME_OUT);
    manager.registerListener(listener);
  });

/**
 * Sends a command that the device answers with a message of its own instead of a reply, and waits for it behind the
 * indicator. Answers nothing when the device stays silent, which a toast tells. Every open page hears such a message
 * in `onReceiveMqttMessage`, this one too; each ends only its own wait.
 *
 *     const answers = ['storageSpaceResult', 'downloadListResult'];
 *     await awaitDeviceMessage(this, { cmd: Consts.MQTT_CMD.EnterCacheManage, answers });
 */
export async function awaitDeviceMessage(
  controller: BaseController,
  { cmd, data, answers, waitText, timeoutText = '获取数据超时，请重试' }: MessageOptions,
): Promise<MqttMessage | undefined> {
  const answer = nextMessage(answers);
  void controller.sendMqtt({ cmd, data });
  const message = await controller.waitFor(() => answer, waitText);
  if (!message && controller.controllerIsActive) DApplication.showToast(timeoutText);
  return message;
}
