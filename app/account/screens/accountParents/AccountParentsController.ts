import { BaseController, type BaseParams, DApplication, DJumpManager } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import { FamilySettings } from '../../records/FamilySettings';
import { AccountParentsView, type ParentsChange } from './AccountParentsView';
import { describePeriod } from './describePeriod';

const WIFI_ONLY_MODEL = 'vlkk1wifi';
const SHORTEST_PASSWORD = 4;

/** Only these need the device, and each names itself. */
const ONLINE_SWITCHES: readonly [name: keyof ParentsChange, title: string][] = [
  ['enableLocation', '定位'],
  ['autoEdify', '自动熏陶'],
  ['disableAutoAlarm', '略过手动提前任务'],
];

/** Where the parents control the current device. Most of it is behind the lock password. */
export class AccountParentsController extends BaseController {
  timeCell: string[] = [];
  password = '';
  enableLocation = false;

  private page: AccountParentsView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(params: BaseParams): Promise<void> {
    const baby = await VLKNativePlugin.getCurrentBabyInfo();
    const isWifiVer = baby?.codeName === WIFI_ONLY_MODEL;
    const page = await this.initPageView(AccountParentsView, { ...params, isWifiVer });
    this.page = page;
    page
      .on('onSwitchChange', (change) => void this.onSwitchChange(change))
      .on('onPressDisableTime', () => this.onPressDisableTime())
      .on('onPressAntiFatigue', () => this.onPressAntiFatigue())
      .on('onPressPasswordItem', () => this.onPressPasswordItem())
      .on('onPressFunctionManagement', () => this.open('AccountFunctionManagement'))
      .on('onPressPhoneItem', () => this.open('AccountBabyPhone'))
      .on('onPressPhoneBook', () => this.open('MemoryPhoneBook'))
      .on('onPressCallLog', () => this.open('AccountPhoneCallLog'))
      .on('onPressLocation', () => this.onPressLocation())
      .on('onReloadPress', this.getParentsTime);
    this.endWithScreen(listenToHost('NOTIFY_DEVICE_SETTING_WEEKS', this.getParentsTime));
    this.getParentsTime();
  }

  readonly getParentsTime = (): void => void this.load();

  private async load(): Promise<void> {
    this.page?.showLoading(true);
    const isLoaded = await this.calls.run(async () => this.take((await AccountApi.getFamilyParentsTime()).data));
    if (!isLoaded) this.page?.reloadData({ isOutdated: true });
    this.page?.showLoading(false);
  }

  private take(record: object | null): void {
    const settings = FamilySettings.entityWithObject(record);
    const { childLock, unlockPwd, enableLocation, autoEdify, disableAutoAlarm } = settings;
    this.timeCell = settings.weeks.filter(({ enable }) => enable).map(describePeriod);
    this.password = unlockPwd;
    this.enableLocation = enableLocation;
    const { timeCell } = this;
    this.page?.reloadData({ timeCell, childLock, enableLocation, autoEdify, disableAutoAlarm, isOutdated: false });
  }

  async onSwitchChange(change: ParentsChange): Promise<void> {
    if (!this.checkPassword()) return;
    const [name, title] = ONLINE_SWITCHES.find(([onlineName]) => onlineName in change) ?? [];
    if (name && !(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast(`设备不在线，无法${change[name] ? '开启' : '关闭'}${title}，请联网后再试`);
      return;
    }
    const isWritten = await this.calls.runWithWait(async () => {
      this.take((await AccountApi.updateFamily(change)).data);
      DApplication.showToast('修改成功');
    });
    if (isWritten && change.enableLocation) this.onPressLocation();
  }

  // ---- Pages ----

  /** Without a password the user sets one first. */
  private checkPassword(): boolean {
    if (this.password.length >= SHORTEST_PASSWORD) return true;
    this.onPressPasswordItem();
    return false;
  }

  private open(code: string, params?: Record<string, unknown>): void {
    void DJumpManager.doJump({ code, params }, this);
  }

  onPressDisableTime(): void {
    if (this.checkPassword()) this.open('DisableTime', { refreshCallback: this.getParentsTime });
  }

  onPressAntiFatigue(): void {
    if (this.checkPassword()) this.open('AccountAntiFatigue');
  }

  onPressPasswordItem(): void {
    this.open('MemoryPassword', { password: this.password, refreshCallback: this.getParentsTime });
  }

  onPressLocation(): void {
    if (this.enableLocation) this.open('LocationHome');
    else DApplication.showToast('定位功能已关闭');
  }
}
