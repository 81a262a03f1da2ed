/*
 * Loads the battery statistics of the current device, shows its charge and writes changes of its
 * power modes. Loading and writing the statistics go through one LoadedValue, while the charge is
 * asked from the host on its own path. The page reports switches, links and reloads as events, and
 * these are wired before the first load starts.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { type JumpRecord, VLKNativePlugin } from '@/framework/host';
import { BatteryApi } from '../../api/BatteryApi';
import { BatteryStatsEntity } from '../../records/BatteryStatsEntity';
import { BatteryStatsInfomationHomeView } from './BatteryStatsInfomationHomeView';

/** A charge that the phone has last heard of means nothing when the device belongs to nobody. */
const UNCONNECTED: readonly number[] = [DeviceStatus.BabyCreated, DeviceStatus.DeviceUnbound];

/** How the current device uses its battery, and its power modes. */
export class BatteryStatsInfomationHomeController extends BaseController<object, BatteryStatsInfomationHomeView> {
  private readonly stats = new LoadedValue<BatteryStatsEntity>(this, {
    load: async () => BatteryStatsEntity.entityWithObject((await BatteryApi.getBatteryStats()).data),
    show: (stats) => this.viewPage?.reloadData(stats),
  });

  override async controllerMount(): Promise<void> {
    const device = await VLKNativePlugin.getCurrentDeviceInfo();
    const page = await this.initPageView(BatteryStatsInfomationHomeView, {
      title: device?.codeName === 'vlkf2' ? '电池健康' : '电池统计',
    });
    const follow = (jump?: JumpRecord): void => void DJumpManager.doJump(jump, this);
    page
      .on('onBatteryModeChange', (tag, isOn) => void this.changeMode(tag, isOn))
      .on('onCellPress', follow)
      .on('onLinkJump', follow)
      .on('onReloadPress', this.stats.reload);
    // Only the charge is read again on 'return'; the statistics are not reloaded here.
    this.on('return', () => void this.showCharge());
    this.stats.load();
    void this.showCharge();
  }

  private async showCharge(): Promise<void> {
    const level = await VLKNativePlugin.getDevicePower();
    const { status } = await DApplication.getDeviceStatus();
    // The page may have gone during the two awaits, hence the check. A level of 80 shows as '80%',
    // unless the status is one of UNCONNECTED.
    if (this.controllerIsActive) this.viewPage?.refreshPowerInfo(UNCONNECTED.includes(status) ? '待连接' : `${level}%`);
  }

  private async changeMode(tag: string, isOn: boolean): Promise<void> {
    const isWritten = await this.stats.write(
      () => BatteryApi.postBatteryMode(tag, isOn),
      (stats) => {
        // Makes new objects instead of changing the held ones. With tag 'saveMode' and isOn true,
        // that mode is copied with value true and the others are passed on as they are.
        const modeInfos = stats.modeInfos.map((mode) => (mode.tag === tag ? { ...mode, value: isOn } : mode));
        return BatteryStatsEntity.copy(stats, { modeInfos });
      },
    );
    if (isWritten) DApplication.showToast('修改成功');
  }
}
