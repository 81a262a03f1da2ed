/*
 * Maps the codes of the device pages to functions that import their controllers, so a page's
 * module is requested when its route is called for and not along with this table. The keys are
 * what jumps elsewhere use, such as SettingDeviceInfo on the general page, so renaming one breaks
 * those jumps.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The device itself: its battery, its networks, where it is. */
export const deviceRoutes = defineRoutes({
  SettingBattery: () => import('./battery/SettingBatteryController'),
  SettingBatteryChooseOption: () => import('./battery/SettingBatteryChooseOptionController'),
  SettingBatterySavePower: () => import('./battery/SettingBatterySavePowerController'),
  SettingBle: () => import('./connectivity/SettingBleController'),
  SettingCellularDownload: () => import('./connectivity/SettingCellularDownloadController'),
  SettingDeviceGeneral: () => import('./general/SettingDeviceGeneralController'),
  SettingDeviceInfo: () => import('./general/SettingDeviceInfoController'),
  SettingFindDevice: () => import('./findDevice/SettingFindDeviceController'),
  SettingGeneralTimezone: () => import('./general/SettingGeneralTimezoneController'),
  SettingNetWork: () => import('./connectivity/SettingNetWorkController'),
  SettingPhoneMax: () => import('./connectivity/SettingPhoneMaxController'),
});
