/*
 * Gathers the parts of the guard on one page and opens a further page for each of them. The four
 * rows and the main button all go through whenLocated, which waits for the guard and the location
 * switch before it lets the action run. The guard is shared with the Wi-Fi page, which adjusts it
 * after saving, while the host's address pages send an event that makes it refresh. Saving writes
 * the whole guard as switched on and closes the page.
 */
import type { SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { FamilyApi } from '@/domain/families/FamilyApi';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { listenToHost } from '@/framework/host/listenToHost';
import { callOnce } from '@/widgets/flows/callOnce';
import { announceGuard, isOledModel, loadGuard, writeWhole } from '../guardCalls';
import { AccountHomePositioningSettingsView } from './AccountHomePositioningSettingsView';

/**
 * Devices without the common settings have the switch in the family's times; the others are asked
 * for this one option. Both ways give a plain false when the value is missing, which keeps
 * undefined free to mean that there is no result.
 */
async function readLocationSwitch(): Promise<boolean> {
  if (!(await DeviceCapability.isSupportCommonSetting())) {
    return (await FamilyApi.getFamilyParentsTime()).data?.enableLocation ?? false;
  }
  const id = OptionID.SysLocationSettingGpsEnable;
  const { data } = await deviceSettingCalls.postSettingFetch({ data: [id] });
  return SettingValueEntity.find(SettingValueEntity.entitysWithArray(data), id)?.value === true;
}

/** All that the guard of the way to school needs to know. */
export class AccountHomePositioningSettingsController extends BaseController<
  object,
  AccountHomePositioningSettingsView
> {
  private readonly guard = loadGuard(this, (loaded) => this.viewPage?.reloadData(loaded));
  private readonly location = new LoadedValue<boolean>(this, {
    load: readLocationSwitch,
    // The page does not draw the switch; whenLocated reads it when something is tapped.
    show: () => {},
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountHomePositioningSettingsView);
    page
      .on('onPressUpTiem', () => void this.whenLocated((guard) => this.openTimes(guard)))
      .on('onPressUpFamilyAddress', () => void this.whenLocated((guard) => this.openHomeAddress(guard)))
      .on('onPressUpSchoolAddress', () => void this.whenLocated((guard) => this.openSchoolAddress(guard)))
      .on('onPressUpWifi', () => void this.whenLocated((guard) => this.openWifi(guard)))
      .on('onPressSwitch', () => void this.whenLocated((guard) => this.save(guard)))
      .on('onReloadPress', this.guard.reload);
    // The host's address pages store what they are given.
    this.endWithScreen(listenToHost('NOTIFY_LOCATION_ADDRESS_SETTING', this.guard.refresh));
    // Neither load is awaited: whenLocated waits for whatever a tap still needs.
    this.guard.load();
    this.location.load();
  }

  /** Without the device's place there is nothing to guard. */
  private async whenLocated(run: (guard: SchoolGuardEntity) => unknown): Promise<void> {
    const guard = await this.guard.need();
    // A true that is already known is enough; false or nothing goes through need().
    const isLocated = guard && (this.location.value || (await this.location.need()));
    // Undefined is not the same as off: without a result the tap ends here, and the parent is not
    // told to switch on what may be on already.
    if (!guard || isLocated === undefined) return;
    if (isLocated) await run(guard);
    else DApplication.showToast('请先开启运动轨迹');
  }

  private openTimes(data: SchoolGuardEntity): void {
    this.openPage('AccountGuardTime', { data });
  }

  private openHomeAddress({ familyAddress: address }: SchoolGuardEntity): void {
    this.openPage('LocationAddressSetting', { type: 'FAMILY', title: '家庭地址', address });
  }

  private async openSchoolAddress({ schoolAddress: address }: SchoolGuardEntity): Promise<void> {
    // Only the school address depends on the model; the home address opens the same page on all of
    // them.
    const code = (await isOledModel()) ? 'OLEDLocationAddressSetting' : 'LocationAddressSetting';
    this.openPage(code, { type: 'SCHOOL', title: '学校地址', address });
  }

  private openWifi({ wifiName }: SchoolGuardEntity): void {
    // The Wi-Fi page calls this after its write has gone through, just before it closes.
    this.openPage('AccountHomeWifi', { wifiName, refreshCallback: () => DApplication.showToast('设置成功') });
  }

  /** Also switches the guard on. */
  private async save({ enable: wasOn }: SchoolGuardEntity): Promise<void> {
    // The guard to write comes from change(), not from the tap; of the tap's guard only wasOn is
    // used.
    const write = (guard: SchoolGuardEntity) => writeWhole(guard, { enable: true });
    if (!(await callOnce(this, () => this.guard.change(write)))) return;
    // Saving a guard that was already on changes nothing for the host, so it is not told.
    if (!wasOn) announceGuard(true);
    this.dissmissViewController();
  }
}
