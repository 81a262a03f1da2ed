import { BaseController, DApplication, DJumpManager } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import type { EyeProtectSetting } from '../../records/GuardConfig';
import { AccountParentsSleepModeView } from './AccountParentsSleepModeView';
import { makePickerData, type SleepTime, splitTime } from './sleepTimes';

/** At bedtime the device shuts down or leaves the network, and is back in the morning. */
export class AccountParentsSleepModeController extends BaseController {
  private unlockPwd = '';
  private page: AccountParentsSleepModeView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountParentsSleepModeView);
    this.page = page;
    page
      .on('onSwitchChange', (change) => void this.modifyShutdowmTime(change))
      .on('onPressShutdown', (title, time, seconds) => void this.onPressShutdown(title, time, seconds))
      .on('onReloadPress', this.getParentGuardSetting);
    this.getParentGuardSetting();
    void this.getdeviceVersion();
  }

  readonly getParentGuardSetting = (): void => void this.load();

  private async load(): Promise<void> {
    const isLoaded = await this.calls.runWithWait(async () => {
      const { data } = await AccountApi.getParentGuardConfig();
      this.unlockPwd = data?.unlockPwd ?? '';
      this.page?.reloadData({ ...data?.eyeProtectSetting, isLoaded: true, isOutdated: false });
    });
    if (!isLoaded) this.page?.reloadData({ isOutdated: true });
  }

  async getdeviceVersion(): Promise<void> {
    const device = await VLKNativePlugin.getCurrentDeviceInfo();
    this.page?.reloadData({ swVer: device?.swVer ?? '' });
  }

  /** A device of which nothing is known may be there. */
  private async checkOnline(): Promise<boolean> {
    const known = await VLKNativePlugin.getDeviceStatus();
    if (!known || known.status === DeviceStatus.DeviceOnline) return true;
    DApplication.showToast('当前设备不在线哦！');
    return false;
  }

  private async checkChangeable(): Promise<boolean> {
    if (!(await this.checkOnline())) return false;
    if (this.unlockPwd) return true;
    this.onPressModifyParentPassword();
    return false;
  }

  private onPressModifyParentPassword(): void {
    const params = { password: '', refreshCallback: this.getParentGuardSetting };
    void DJumpManager.doJump({ code: 'MemoryPassword', params }, this);
  }

  /** Every change of the page. */
  async modifyShutdowmTime(change: EyeProtectSetting): Promise<void> {
    if (!(await this.checkChangeable())) return;
    await this.calls.runWithWait(async () => {
      const { data } = await AccountApi.posteyeProtectSetting(change);
      this.page?.reloadData({ ...data?.eyeProtectSetting, isLoaded: true, isOutdated: false });
    });
  }

  async onPressShutdown(title: string, time: SleepTime, seconds: number): Promise<void> {
    if (!(await this.checkChangeable())) return;
    UIKit.showNumberPicker(this, {
      title,
      data: makePickerData(time),
      initValue: splitTime(seconds).map(String),
      onOk: ([hour, minute]) => void this.modifyShutdowmTime({ [time]: Number(hour) * 3600 + Number(minute) * 60 }),
    });
  }
}
