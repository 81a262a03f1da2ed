/*
 * Runs the page of parental settings: it loads the family settings, shows them in the view and
 * carries out what the view emits. FamilySettingsValue holds the one copy of the settings, and
 * every load or change comes back through show. Switches, the disabled periods and the fatigue
 * page first pass checkPassword, which wants a password to have been set. The password and period
 * pages get getParentsTime as a callback, so the settings are read again after a change there.
 */
import type { FamilySettings } from '@/domain/parentRules/FamilySettings';
import { FamilySettingsValue } from '@/domain/parentRules/FamilySettingsValue';
import { BaseController, type BaseParams, DApplication, type Loaded } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { AccountParentsView, type ParentsChange } from './AccountParentsView';
import { describePeriod } from './describePeriod';

/**
 * The view leaves out the phone and location cards for this model.
 */
const WIFI_ONLY_MODEL = 'vlkk1wifi';
const SHORTEST_PASSWORD = 4;

/** Only these need the device, and each names itself. */
const ONLINE_SWITCHES: readonly [name: keyof ParentsChange, title: string][] = [
  ['enableLocation', '定位'],
  ['autoEdify', '自动熏陶'],
  ['disableAutoAlarm', '略过手动提前任务'],
];

/** Where the parents control the current device. Most of it is behind the lock password. */
export class AccountParentsController extends BaseController<object, AccountParentsView> {
  private readonly familySettings = new FamilySettingsValue(this, (loaded) => this.show(loaded));

  override async controllerMount(params: BaseParams): Promise<void> {
    // Awaited before the view is made, because the view takes isWifiVer from its arguments.
    // Without a baby it is false, and the phone cards are shown.
    const baby = await VLKNativePlugin.getCurrentBabyInfo();
    const isWifiVer = baby?.codeName === WIFI_ONLY_MODEL;
    const page = await this.initPageView(AccountParentsView, { ...params, isWifiVer });
    page
      .on('onSwitchChange', (change) => void this.onSwitchChange(change))
      .on('onPressDisableTime', () => void this.openProtected('DisableTime', { refreshCallback: this.getParentsTime }))
      .on('onPressAntiFatigue', () => void this.openProtected('AccountAntiFatigue'))
      .on('onPressPasswordItem', () => this.onPressPasswordItem())
      .on('onPressFunctionManagement', () => this.openPage('AccountFunctionManagement'))
      .on('onPressPhoneItem', () => this.openPage('AccountBabyPhone'))
      .on('onPressPhoneBook', () => this.openPage('MemoryPhoneBook'))
      .on('onPressCallLog', () => this.openPage('AccountPhoneCallLog'))
      .on('onPressLocation', () => void this.onPressLocation())
      .on('onReloadPress', this.getParentsTime);
    // The host can report changed weeks while the page is open. Tying the listener to the screen
    // keeps it from outliving the page.
    this.endWithScreen(listenToHost('NOTIFY_DEVICE_SETTING_WEEKS', this.getParentsTime));
    this.getParentsTime();
  }

  /**
   * An arrow field, so that it keeps its this when handed out as an event handler, host listener
   * or refreshCallback.
   */
  readonly getParentsTime = (): void => this.familySettings.refresh();

  /**
   * Until there is a value the fields are undefined, which the view takes as unknown. Periods that
   * are switched off are dropped, so timeCell can also be an empty list.
   */
  private show({ value, status }: Loaded<FamilySettings>): void {
    this.viewPage?.reloadData({
      timeCell: value?.weeks.filter(({ enable }) => enable).map(describePeriod),
      childLock: value?.childLock,
      enableLocation: value?.enableLocation,
      autoEdify: value?.autoEdify,
      disableAutoAlarm: value?.disableAutoAlarm,
      hasFailed: status === 'failed',
    });
    this.viewPage?.showLoading(status === 'loading');
  }

  /** What the user asks for may come before the settings, or after they could not be read. */
  private async readSettings(): Promise<FamilySettings | undefined> {
    // The change returns the settings as they are: it is used to get them read, not to alter them.
    // The value may still be missing afterwards, and callers then stop.
    if (!this.familySettings.value) await this.familySettings.change(async (settings) => settings);
    return this.familySettings.value;
  }

  async onSwitchChange(change: ParentsChange): Promise<void> {
    if (!(await this.checkPassword())) return;
    // Looks for the key and not its value, so { autoEdify: false } is found as well. childLock
    // isn't in the list, leaves name undefined and skips the online check.
    const [name, title = ''] = ONLINE_SWITCHES.find(([onlineName]) => onlineName in change) ?? [];
    if (name && !(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast(`设备不在线，无法${change[name] ? '开启' : '关闭'}${title}，请联网后再试`);
      return;
    }
    // A failed update ends here, without the success message.
    if (!(await this.familySettings.update(change))) return;
    DApplication.showToast('修改成功');
    // Turning location on leads straight to its page; turning it off doesn't.
    if (change.enableLocation) void this.onPressLocation();
  }

  // ---- Pages ----

  /** Without a password the user sets one first. Only settings that were read can say that there is none. */
  private async checkPassword(): Promise<boolean> {
    const settings = await this.readSettings();
    if (!settings) return false;
    // A password of three characters counts as none and sends the user to the password page, one
    // of four lets the action go on. The action isn't resumed after a password is set; the user
    // has to press again.
    if (settings.unlockPwd.length >= SHORTEST_PASSWORD) return true;
    this.onPressPasswordItem();
    return false;
  }

  private async openProtected(code: 'DisableTime' | 'AccountAntiFatigue', params = {}): Promise<void> {
    if (await this.checkPassword()) this.openPage(code, params);
  }

  onPressPasswordItem(): void {
    const password = this.familySettings.value?.unlockPwd ?? '';
    this.openPage('MemoryPassword', { password, refreshCallback: this.getParentsTime });
  }

  async onPressLocation(): Promise<void> {
    // Three outcomes: the page opens when location is on, a message appears when it is off, and
    // nothing happens here when the settings could not be read.
    const settings = await this.readSettings();
    if (settings?.enableLocation) this.openPage('LocationHome');
    else if (settings) DApplication.showToast('定位功能已关闭');
  }
}
