import type { Component } from 'react';
import { BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import type { AppstoreApp, InstallStatus } from '../../records/AppstoreApp';
import { DeviceWifiCheck } from '../../rules/DeviceWifiCheck';

const PROGRESS: Partial<Record<string, InstallStatus>> = {
  download: 'DOWNLOADING',
  installing: 'INSTALLATION',
  installed: 'INSTALLED',
};

/** What the device says while it removes an app. */
export interface Removal {
  packageName?: string;
  /** Anything but the two below means that the device doesn't do it, for the reason in `desc`. */
  type?: number;
  desc?: string;
}

export const REMOVAL_STARTS = 1;
export const REMOVAL_DONE = 2;

const isDeviceOnline = (): Promise<boolean> => requireDeviceOnline('设备不在线，请联网后再试');

/** The pages that let the device install and remove apps. They hear how far it is, whoever has asked for it. */
export abstract class AppStoreController<Params extends object, Page extends Component> extends BaseController<
  Params,
  Page
> {
  private readonly wifi = new DeviceWifiCheck(this);

  protected abstract showStatus(uid: string, status: InstallStatus): void;
  /** Only the server knows how the app is now. */
  protected abstract handleFailure(uid: string): void;
  protected abstract followUninstall(removal: Removal): void;

  protected listenToDevice(): void {
    this.endWithScreen(
      listenToHost('Notification_UPDATE_DEVICE_APP_EVENT', ({ data: { status = '', extra } = {} }) => {
        const uid = String(extra?.uid ?? '');
        const progress = PROGRESS[status];
        if (progress) this.showStatus(uid, progress);
        else if (status === 'failed') this.handleFailure(uid);
      }),
    );
    this.endWithScreen(
      listenToHost('Notification_UNINSTALL_DEVICE_APP_EVENT', ({ data = {} }) => this.followUninstall(data)),
    );
  }

  /** `onSent` runs when the device has been told. */
  protected async install({ pkgName, version, uid }: AppstoreApp, onSent?: () => void): Promise<void> {
    if (!(await isDeviceOnline())) return;
    this.wifi.run(pkgName, () => {
      VLKNativePlugin.sendAppUpgradeToDevice(pkgName, version, { uid });
      onSent?.();
    });
  }

  protected async uninstall({ pkgName }: AppstoreApp): Promise<void> {
    if (!(await isDeviceOnline())) return;
    DApplication.showToast('正在卸载，请稍后');
    this.inItsName(() => VLKNativePlugin.sendUnInstallToDevice(pkgName));
  }
}
