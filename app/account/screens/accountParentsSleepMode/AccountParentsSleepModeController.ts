import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { AccountApi } from '../../api/AccountApi';
import type { EyeProtectSetting, GuardConfig } from '../../records/GuardConfig';
import { AccountParentsSleepModeView } from './AccountParentsSleepModeView';
import { HOURS, type SleepTime } from './sleepTimes';

/** At bedtime the device shuts down or leaves the network, and is back in the morning. */
export class AccountParentsSleepModeController extends BaseController {
  private page: AccountParentsSleepModeView | undefined;
  private readonly config = new LoadedValue<GuardConfig>(this, {
    load: async () => (await AccountApi.getParentGuardConfig()).data ?? {},
    show: ({ value, status }) => this.page?.reloadData({ ...value?.eyeProtectSetting, status }),
  });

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

  readonly getParentGuardSetting = (): void => this.config.refresh();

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
    if (this.config.value?.unlockPwd) return true;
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
    await this.config.change(async (config) => {
      const { data } = await AccountApi.posteyeProtectSetting(change);
      return { ...config, eyeProtectSetting: data?.eyeProtectSetting ?? { ...config.eyeProtectSetting, ...change } };
    });
  }

  async onPressShutdown(title: string, time: SleepTime, seconds: number): Promise<void> {
    if (!(await this.checkChangeable())) return;
    const chosen = await pickTimeOfDay(this, { title, value: seconds, hours: HOURS[time] });
    if (chosen !== undefined) await this.modifyShutdowmTime({ [time]: chosen });
  }
}
