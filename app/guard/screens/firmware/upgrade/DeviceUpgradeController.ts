/*
 * Loads the offered firmware and the channel setting, works out whether the device can be
 * upgraded, and starts the upgrade in the way its model needs. Every change of state ends in
 * updateVersionStatus, which compares the device with the offer and passes the result to the page.
 * Whether an upgrade is running is asked of the device where it can answer, and otherwise read
 * from a record on the phone that the device's own reports begin. A new channel is stored on the
 * server, after which offer and setting are loaded again.
 */
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { BaseController, Consts, DApplication, DJumpManager, LoadedValue, Utils } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { type DeviceInfo, VLKNativePlugin } from '@/framework/host';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { callDevice } from '@/widgets/flows/askDevice';
import { callOnce } from '@/widgets/flows/callOnce';
import { requireBattery } from '@/widgets/flows/requireBattery';
import { UIKit } from '@/widgets/UIKit';
import { GuardApi } from '../../../api/GuardApi';
import { type FirmwareChannel, FirmwareOffer, UpgradeSetting } from '../../../records/Firmware';
import { DeviceWifiCheck } from '../../../rules/DeviceWifiCheck';
import { OnlineDevice } from '../../../rules/OnlineDevice';
import { DeviceUpgradeView } from './DeviceUpgradeView';
import { StartedUpgrade } from './StartedUpgrade';
import { VersionStatus } from './VersionStatus';

/** From downloading to installing. */
const BUSY_STATES = [1, 2, 3, 4, 5, 8];

/** The device's firmware: what is new, and the upgrade to it. */
export class DeviceUpgradeController extends BaseController<object, DeviceUpgradeView> {
  private device: Partial<DeviceInfo> = {};
  /**
   * Chooses between the two ways of noticing an upgrade: true asks the device, false relies on its
   * reports and the stored record.
   */
  private canBeAsked = false;
  private versionStatus: VersionStatus = VersionStatus.DeviceOffline;
  /**
   * The mount replaces this by the record of the device's own uid, and 0 serves where there is no
   * uid.
   */
  private started = new StartedUpgrade(0);
  private readonly wifi = new DeviceWifiCheck(this);
  private readonly presence = new OnlineDevice(this, () => void this.updateVersionStatus());
  private readonly offer = new LoadedValue<FirmwareOffer>(this, {
    load: async () => FirmwareOffer.entityWithObject((await GuardApi.getVesionCheck()).data),
    show: (offer) => {
      this.viewPage?.reloadData({ offer });
      // The status can't be worked out before the offer is there, so its arrival sets off the
      // first full check.
      if (offer.status === 'ready') void this.updateVersionStatus();
    },
  });
  private readonly setting = new LoadedValue<UpgradeSetting>(this, {
    load: async () => UpgradeSetting.entityWithObject((await GuardApi.getUpgradeSetting()).data),
    show: (setting) => this.viewPage?.reloadData({ setting }),
  });

  override async controllerMount(): Promise<void> {
    // These answers must be in place before the page, the receiver and the loading, because the
    // status check and the message handler both build on them.
    this.canBeAsked = await DeviceCapability.isSupportCheckUpgradeState();
    this.device = await DeviceUtil.getDeviceInfo();
    this.started = new StartedUpgrade(this.device.uid ?? 0);
    const babyName = (await DApplication.getCurrentBabyInfo())?.name ?? '';
    const page = await this.initPageView(DeviceUpgradeView, { babyName, device: this.device });
    page
      .on('onPressType', () => void this.openChannels())
      .on('onpressUpgrage', () => void this.upgrade())
      .on('onReloadPress', this.load);
    this.registerMqttReceiver();
    this.load();
  }

  private readonly load = (): void => {
    this.offer.reload();
    this.setting.reload();
  };

  override viewDidAppear(): void {
    void this.updateVersionStatus();
  }

  // ---- State ----

  private async updateVersionStatus(): Promise<void> {
    // Appearing or a change of presence may come before the offer; the check is then left to the
    // offer's arrival.
    const { value: offer } = this.offer;
    if (!offer) return;
    // The version changes during an upgrade, and isNewer reads it from this field, so it is
    // fetched before the status is judged.
    this.device = await DeviceUtil.getDeviceInfo();
    this.versionStatus = await this.findStatus(offer);
    this.viewPage?.reloadData({ versionStatus: this.versionStatus, device: this.device });
  }

  private isNewer({ version }: FirmwareOffer): boolean {
    return version !== '' && Utils.compareVersion(this.device.swVer, version);
  }

  private async findStatus(offer: FirmwareOffer): Promise<VersionStatus> {
    if (!(await this.presence.isOnline())) return VersionStatus.DeviceOffline;
    if (!this.isNewer(offer)) {
      // The device already has the offered version while the record of its upgrade still stands,
      // so the upgrade has just come to its end.
      if (offer.version && (await this.started.isOf(offer))) this.showEnd();
      return VersionStatus.Lasteast;
    }
    const isBusy = this.canBeAsked ? await this.queryUpgradeStatus() : await this.started.isOf(offer);
    return isBusy ? VersionStatus.Upgrading : VersionStatus.Upgradable;
  }

  /** A device that doesn't answer isn't busy. */
  private async queryUpgradeStatus(): Promise<boolean> {
    try {
      // An answer without ext is read as an empty object, whose missing state is not among the
      // busy ones. Silence or unreadable JSON lands in the catch with the same result.
      const { ext = '{}' } = await this.waitFor(() => callDevice(this, { cmd: Consts.MQTT_CMD.QueryUpgradeStatus }));
      return BUSY_STATES.includes((JSON.parse(ext) as { upgradeState: number }).upgradeState);
    } catch (error) {
      Logger.info('The device has not told whether it is being upgraded.', error);
      return false;
    }
  }

  override onReceiveMqttMessage({ cmd, data }: MqttMessage): void {
    // Devices that can be asked are left out, since their status doesn't come from the record.
    if (cmd === Consts.MQTT_CMD.UpgradeInfo && !this.canBeAsked && data.ver) void this.follow(String(data.ver));
  }

  /** The device tells its version when an upgrade begins and when it has come through it. */
  private async follow(version: string): Promise<void> {
    const { value: offer } = this.offer;
    if (!offer?.version) return;
    // The arguments stand the other way round than in isNewer: true means that the reported
    // version is ahead of the offer. A device that has just reached the offer takes the other
    // branch, where findStatus meets the record and shows the end.
    if (Utils.compareVersion(offer.version, version)) this.showEnd();
    else {
      this.device = await DeviceUtil.getDeviceInfo();
      if (this.isNewer(offer)) await this.started.begin(offer);
      await this.updateVersionStatus();
    }
  }

  private showEnd(): void {
    // The record goes first, so that the next status check doesn't announce the same end again.
    this.started.forget();
    const close = (): void => this.dissmissViewController();
    UIKit.showConfirmDialog(this, '提示', '恭喜您升级完成', null, { cancelTitle: '知道了' }, close);
  }

  // ---- Upgrade ----

  private async upgrade(): Promise<void> {
    const { value: offer } = this.offer;
    if (!offer) return;
    const { version } = offer;
    // The model is settled first because two kinds are upgraded on pages of their own, and the
    // online and battery checks here don't apply to them. Other devices must be online before the
    // battery is looked at.
    if (await DeviceUtil.isTypeOfY1()) {
      const params = {
        action: ConfigAction.BLE_UPGRADE,
        isMain: 'false' as const,
        ext: JSON.stringify({ version, ...offer.package }),
      };
      await DJumpManager.doJump({ code: 'ConfigIntro', params }, this);
    } else if (await DeviceUtil.isTypeOfH1()) {
      const params = { linkUrl: WEB_PAGES.firmwareUpgrade, actionBarGone: true };
      await DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, this);
    } else if (!(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast('设备不在线，请联网后再试');
    } else if (await requireBattery(this)) {
      const { url, md5 } = offer.package;
      this.wifi.run('firmware', () => VLKNativePlugin.sendUpgradeToDevice(version, url, md5));
    }
  }

  // ---- Channel ----

  private async openChannels(): Promise<void> {
    // Without a setting there are no channels to show, so the press serves as another try at
    // loading it.
    if (!this.setting.value) {
      this.setting.reload();
      return;
    }
    if (this.versionStatus === VersionStatus.Upgrading) {
      DApplication.showToast('当前设备正在升级，请稍后再更改');
      return;
    }
    const refreshCallback = (channel: FirmwareChannel): void => void this.changeChannel(channel);
    const params = { upgradeData: this.setting.value, refreshCallback };
    await DJumpManager.doJump({ code: 'DeviceUpgradeType', params }, this);
  }

  private async changeChannel({ versionType }: FirmwareChannel): Promise<void> {
    // The channel page asked this before its countdown, and the device may have gone offline
    // since.
    if (!(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast('设备不在线，请联网后再试');
      return;
    }
    // The offer depends on the channel as well, so both are loaded again, but only if the server
    // took the change.
    if (await callOnce(this, () => GuardApi.postUpgradeSetting({ type: versionType }))) this.load();
  }
}
