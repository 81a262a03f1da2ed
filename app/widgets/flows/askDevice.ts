import { type BaseController, DApplication } from '@/framework';
import type { MqttReply } from '@/framework/mqtt/MqttMessage';

interface DeviceRequest {
  /** One of `Consts.MQTT_CMD`. */
  cmd: string;
  data?: unknown;
  /** The device only confirms this command: its receipt is the answer. */
  endsWithReceipt?: boolean;
  onTimeout?: () => void;
}

/** Sends a command and answers the device's reply. Silence and a refusal throw; on a closed page nothing follows. */
export const callDevice = (
  controller: BaseController,
  { endsWithReceipt = false, ...request }: DeviceRequest,
): Promise<MqttReply> =>
  new Promise((resolve, reject) => {
    const command = { ...request, reply: true, timeoutAfterReceived: !endsWithReceipt };
    controller.sendMqtt({ ...command, onSuccess: resolve, onFailure: reject }).catch(reject);
  });

interface AskDeviceOptions extends Omit<DeviceRequest, 'onTimeout'> {
  waitText?: string;
  /** The toast for a silent device, before the usual one. */
  timeoutText?: string;
}

/**
 * Sends a command to the device behind the wait indicator. Answers its reply, or nothing after a toast has told why.
 *
 *     const reply = await askDevice(this, { cmd: Consts.MQTT_CMD.GetPowerMode });
 *     if (reply) this.viewPage?.showMode(Number(reply.ext));
 */
export async function askDevice(
  controller: BaseController,
  { waitText, timeoutText, ...request }: AskDeviceOptions,
): Promise<MqttReply | undefined> {
  const onTimeout = () => timeoutText && DApplication.showToast(timeoutText);
  return controller.callWithWait(() => callDevice(controller, { ...request, onTimeout }), waitText);
}
