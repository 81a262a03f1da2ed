/*
 * Runs the sleep mode page, where the parent picks shutdown or standby at bedtime and the hours
 * for it. GuardRules holds the settings and reports each state to the view, while this class sends
 * the changes through it. The device's software version is fetched separately, because the view
 * needs it to choose which modes to offer.
 */
import { GuardRules } from '@/domain/parentRules/GuardRules';
import type { EyeProtectSetting } from '@/domain/parentRules/ParentGuardConfig';
import { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { AccountApi } from '../../api/AccountApi';
import { AccountParentsSleepModeView } from './AccountParentsSleepModeView';
import { HOURS, type SleepTime } from './sleepTimes';

/** At bedtime the device shuts down or leaves the network, and is back in the morning. */
export class AccountParentsSleepModeController extends BaseController<object, AccountParentsSleepModeView> {
  /**
   * While there is no value the spread adds no keys, so just the status reaches the view and its
   * earlier switches and times stay.
   */
  private readonly rules = new GuardRules(this, ({ value, status }) =>
    this.viewPage?.reloadData({ ...value?.eyeProtectSetting, status }),
  );

  override async controllerMount(): Promise<void> {
    // Set before the page exists, so it is in place before the parent can start a change.
    this.rules.passwordPage = 'MemoryPassword';
    const page = await this.initPageView(AccountParentsSleepModeView);
    page
      .on('onSwitchChange', (change) => void this.modifyShutdowmTime(change))
      .on('onPressShutdown', (title, time, seconds) => void this.onPressShutdown(title, time, seconds))
      .on('onReloadPress', this.rules.refresh);
    this.rules.reload();
    // Not awaited: the settings and the version arrive in either order, and each updates its own
    // part of the view.
    void this.getdeviceVersion();
  }

  async getdeviceVersion(): Promise<void> {
    const device = await VLKNativePlugin.getCurrentDeviceInfo();
    this.viewPage?.reloadData({ swVer: device?.swVer ?? '' });
  }

  /** Every change of the page. */
  async modifyShutdowmTime(change: EyeProtectSetting): Promise<void> {
    await this.rules.change(() => AccountApi.posteyeProtectSetting(change));
  }

  async onPressShutdown(title: string, time: SleepTime, seconds: number): Promise<void> {
    // Asked before the picker opens, so the parent doesn't choose a time that can't be saved.
    if (!(await this.rules.checkChangeable())) return;
    const chosen = await pickTimeOfDay(this, { title, value: seconds, hours: HOURS[time] });
    // Compared with undefined and not tested for truth, because midnight is 0 and hour 0 can be
    // chosen for bedtime. The field named by time is the only one sent.
    if (chosen !== undefined) await this.modifyShutdowmTime({ [time]: chosen });
  }
}
