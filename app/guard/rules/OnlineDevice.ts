import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNotification } from '@/framework/host/VLKNotification';

/**
 * For a page that only the device itself can fill. Where it had to say that the device isn't online, it loads as soon as the
 * host tells that it is, or the user comes back from where he has seen to it.
 *
 *     private readonly device = new OnlineDevice(this, () => void this.load());
 *
 *     if (!(await this.device.isOnline())) return this.viewPage?.reloadData({ isOffline: true });
 */
export class OnlineDevice {
  private isMissed = false;

  constructor(
    page: BaseController,
    private readonly load: () => void,
  ) {
    page.addEventListener(VLKNotification.HANDLE_DEVICE_STATUS_CHANGE, this.look);
    page.addEventListener(VLKNotification.HANDLE_CONNECT_STATUS_CHANGE, this.look);
    page.on('return', this.look);
  }

  async isOnline(): Promise<boolean> {
    const isOnline = await DeviceUtil.isDeviceOnline();
    this.isMissed = !isOnline;
    return isOnline;
  }

  private readonly look = (): void => {
    if (!this.isMissed) return;
    void DeviceUtil.isDeviceOnline().then((isOnline) => {
      if (!isOnline || !this.isMissed) return;
      this.isMissed = false;
      this.load();
    });
  };
}
