/*
 * Shows the device's number and the switches for its calls, and leads to the pages that change
 * them. Two values are loaded side by side, the phone's data and the family's settings, and each
 * reaches the view on its own. A page opened from here gets the refresh of the value it may change
 * as its callback.
 */
import { BaseController, DApplication, LoadedValue, type RefreshesOpener } from '@/framework';
import { getHost } from '@/framework/host';
import { FamilySettingsValue } from '../parentRules/FamilySettingsValue';
import { DevicePhoneView, type PhoneSwitch } from './DevicePhoneView';
import type { DevicePhoneInfo } from './phoneBookCalls';
import { phoneBookCalls } from './phoneBookCalls';
import { devicePhone } from './sharedPhone';

/** The device as a phone: its number, whom it may call and who can call it. */
export abstract class DevicePhoneController extends BaseController<RefreshesOpener, DevicePhoneView> {
  /** The page also leads to the phone book and the call log. */
  protected readonly hasBooks: boolean = false;
  /**
   * An answer without data becomes an empty object, so it counts as loaded and not as missing.
   */
  private readonly phone = new LoadedValue<DevicePhoneInfo>(this, {
    load: async () => (await phoneBookCalls.getDevicePhoneInfo()).data ?? {},
    show: (phone) => this.viewPage?.reloadData({ phone }),
    shared: devicePhone,
  });
  private readonly switches = new FamilySettingsValue(this, (settings) => this.viewPage?.reloadData({ settings }));

  /** Whether the device's state lets a switch be changed; when not, the parent is told. */
  protected async checkDevice(): Promise<boolean> {
    return true;
  }

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DevicePhoneView, { hasBooks: this.hasBooks });
    page
      .on('onSwitchRefuseStrangers', (change) => void this.change(change))
      .on('onPressMakeCall', (number) => void this.call(number))
      .on('onPressUpPhone', (phone, shortPhone) =>
        this.openPage('AccountModifyDevicePhone', { phone, shortPhone, refreshCallback: this.phone.refresh }),
      )
      .on('onPressEmergencyContact', () =>
        this.openPage('AccountEmergencyContactList', { refreshCallback: this.switches.refresh }),
      )
      .on('onphoneBook', () => this.openPage('MemoryPhoneBook'))
      .on('onphoneRecord', () => this.openPage('AccountPhoneCallLog'))
      .on('onReloadPress', this.load);
    this.load();
  }

  /**
   * Neither value waits for the other, so one can show while the other is still loading or has
   * failed.
   */
  private readonly load = (): void => {
    this.phone.load();
    this.switches.load();
  };

  private async change(change: PhoneSwitch): Promise<void> {
    if (!(await this.checkDevice())) {
      // The change was not sent, so the settings are read again and the view gets the stored ones
      // back.
      this.switches.refresh();
      return;
    }
    // After a failed update no success is announced and the opener isn't told.
    if (!(await this.switches.update(change))) return;
    DApplication.showToast('修改成功，设备将在亮屏联网状态下同步设置信息');
    this.emitCallbackListener('refreshCallback', {});
  }

  private async call(number: string): Promise<void> {
    // An empty number never reaches the host; the parent is told that there is none.
    if (number) await getHost().phone.openUrl(`tel:${number}`);
    else DApplication.showToast('还没有号码哦');
  }
}
