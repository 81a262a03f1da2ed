import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';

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

  constructor(private readonly page: BaseController) {}

  run(name: string, work: () => void): void {
    this.waiting.set(name, work);
    if (!this.isListening) {
      this.isListening = true;
      const answers = listenToHost('NOTIFY_GET_WIFI_SIGNAL', ({ data }) => this.takeAnswer(data?.ssid));
      this.page.on('unmount', () => answers.remove());
    }
    VLKNativePlugin.sendGetWifiSignalToDevice();
  }

  /** Other pages ask the device, too: without anything waiting it isn't our answer. */
  private takeAnswer(ssid?: string): void {
    const works = [...this.waiting.values()];
    this.waiting.clear();
    if (works.length === 0) return;
    if (ssid) for (const work of works) work();
    else DApplication.showToast('设备未接入WIFI，请接入WIFI后再试');
  }
}
