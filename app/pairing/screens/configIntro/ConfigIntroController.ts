/*
 * Checks that the device is online, has enough battery and is on Wi-Fi, in that order, before the
 * upgrade page opens. The first two checks are awaited in `onPressConfirm`; the last is a message
 * whose answer arrives in `onReceiveMqttMessage`. `canJumpTo` links the two: it is true only while
 * an answer is wanted, and `stopWaiting` ends that state for the answer and the timeout alike.
 */
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { BaseController, Consts, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Subscription } from '@/framework/host';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { requireBattery } from '@/widgets/flows/requireBattery';
import { webSignIn } from '@/widgets/media/webSignIn';
import { ConfigIntroView } from './ConfigIntroView';

interface ConfigIntroParams {
  action?: ConfigAction;
  /** The offer of the upgrade as JSON text. */
  ext?: string;
}

/** As long as any command waits for the device. */
const WIFI_ANSWER_MS = 10_000;

/** Makes sure that the device can take an upgrade before it starts. */
export class ConfigIntroController extends BaseController<ConfigIntroParams> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['ext'];
  private canJumpTo = false;
  private wifiTimeout: Subscription | undefined;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ConfigIntroView, { getSignIn: webSignIn('  ') });
    page.on('onPressConfirm', () => void this.onPressConfirm());
    this.registerMqttReceiver();
  }

  private async onPressConfirm(): Promise<void> {
    if (!(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast('设备不在线，请联网后再试');
      return;
    }
    if (!(await requireBattery(this))) return;
    // The flag and the timer are set before sending, so that an answer that arrives while
    // `sendMqtt` is still awaited is accepted.
    this.canJumpTo = true;
    DApplication.showWait('', this);
    // After a second press the older timer would otherwise end the new wait too early.
    this.wifiTimeout?.remove();
    this.wifiTimeout = this.startTimer(() => {
      this.stopWaiting();
      DApplication.showToast('设备响应超时');
    }, WIFI_ANSWER_MS);
    await this.sendMqtt({ cmd: Consts.MQTT_CMD.GetWifiSignal });
  }

  private stopWaiting(): void {
    this.canJumpTo = false;
    this.wifiTimeout?.remove();
    DApplication.hideWait(this);
  }

  override onReceiveMqttMessage({ cmd, data }: MqttMessage): void {
    // An answer that comes after the 10 seconds is dropped here, so no page opens once the timeout
    // has been shown.
    if (cmd !== Consts.MQTT_CMD.GetWifiSignal || !this.canJumpTo) return;
    this.stopWaiting();
    if (!data.ssid) {
      DApplication.showToast('设备未接入WIFI，请接入WIFI后再试');
      return;
    }
    const params = { action: ConfigAction.BLE_UPGRADE, ext: this.getParams().ext };
    this.openPage('ConfigPairing', params);
  }
}
