import { type BaseController, DApplication } from '@/framework';
import { MqttManager } from '@/framework/mqtt/MqttManager';
import { type MqttMessage, MqttReply } from '@/framework/mqtt/MqttMessage';

interface MessageOptions {
  cmd: string;
  data?: unknown;
  /** The messages that end the wait, whichever comes first. */
  answers: readonly string[];
  /**
   * The command changes something on the device. After the toast about its silence the page goes on listening, without
   * the indicator: the change may still succeed, and would else be asked for twice.
   */
  isChange?: boolean;
  waitText?: string;
  timeoutText?: string;
}

/** Hears the device until `stop`. Silence is when nothing has come for as long as a device has to answer. */
function listenFor(names: readonly string[]) {
  const manager = MqttManager.getInstance();
  let clock: ReturnType<typeof setTimeout>;
  let startClock = (): void => {};
  let takeAnswer = (_message?: MqttMessage): void => {};
  const answer = new Promise<MqttMessage | undefined>((resolve) => (takeAnswer = resolve));
  const silence = new Promise<undefined>((resolve) => {
    startClock = () => {
      clearTimeout(clock);
      clock = setTimeout(() => resolve(undefined), MqttManager.TIME_OUT);
    };
  });
  const listener = {
    onReceiveMessage: (message: MqttMessage): void => {
      if (!names.includes(message.cmd)) return;
      // A receipt only says that the device works on it.
      if (new MqttReply(message).isReceived) startClock();
      else takeAnswer(message);
    },
  };
  manager.registerListener(listener);
  startClock();
  const stop = (): void => {
    clearTimeout(clock);
    manager.removeListener(listener);
    takeAnswer();
  };
  return { answer, silence, stop };
}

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
  { cmd, data, answers, isChange = false, waitText, timeoutText = '获取数据超时，请重试' }: MessageOptions,
): Promise<MqttMessage | undefined> {
  const { answer, silence, stop } = listenFor(answers);
  try {
    void controller.sendMqtt({ cmd, data });
    const message = await controller.waitFor(() => Promise.race([answer, silence]), waitText);
    if (message || !controller.controllerIsActive) return message;
    DApplication.showToast(timeoutText);
    if (!isChange) return undefined;
    controller.once('unmount', stop);
    return await answer;
  } finally {
    stop();
  }
}
