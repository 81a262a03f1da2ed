import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { MqttManager } from '@/framework/mqtt/MqttManager';

/**
 * For what the device only loads over Wi-Fi. The device is asked whether it has joined a network; when it hasn't, the
 * user is told. However often the same thing is asked for, it happens once, and never after the page has closed.
 *
 *     private readonly wifi = new DeviceWifiCheck(this);
 *
 *     this.wifi.run(app.pkgName, () => VLKNativePlugin.sendAppUpgradeToDevice(...));
 */
export class DeviceWifiCheck {
  private readonly waiting = new Map<string, () => void>();
  private isListening = false;
  private silence?: ReturnType<typeof setTimeout>;

  constructor(private readonly page: BaseController) {}

  run(name: string, work: () => void): void {
    this.waiting.set(name, work);
    if (!this.isListening) {
      this.isListening = true;
      const answers = listenToHost('NOTIFY_GET_WIFI_SIGNAL', ({ data }) => this.takeAnswer(data?.ssid));
      this.page.on('unmount', () => {
        answers.remove();
        clearTimeout(this.silence);
      });
    }
    clearTimeout(this.silence);
    this.silence = setTimeout(() => this.endWait('设备未响应，请稍后再试'), MqttManager.TIME_OUT);
    VLKNativePlugin.sendGetWifiSignalToDevice();
  }

  /** Other pages ask the device, too: without anything waiting it isn't our answer. */
  private takeAnswer(ssid?: string): void {
    if (this.waiting.size === 0) return;
    const works = [...this.waiting.values()];
    this.endWait(ssid ? undefined : '设备未接入WIFI，请接入WIFI后再试');
    if (ssid) for (const work of works) this.page.inItsName(work);
  }

  private endWait(failure?: string): void {
    clearTimeout(this.silence);
    this.waiting.clear();
    if (failure) DApplication.showToast(failure);
  }
}
