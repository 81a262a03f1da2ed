/*
 * Each entry pairs a page name with a function around a dynamic import, so building this table
 * loads none of the controllers. Pages are opened by these keys, as in
 * openPage('AccountGuardTime', …), so a key and the calls that use it have to change together.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Calling with the device, and where it is. */
export const phoneRoutes = defineRoutes({
  MemoryPhoneBook: () => import('./contacts/book/MemoryPhoneBookController'),
  MemoryContactsInformation: () => import('./contacts/editor/MemoryContactsInformationController'),
  AccountContactsOrder: () => import('./contacts/order/AccountContactsOrderController'),
  AccountEmergencyContactList: () => import('./contacts/chosen/AccountEmergencyContactListController'),
  AccountMailList: () => import('./contacts/addressBook/AccountMailListController'),

  AccountBabyPhone: () => import('./devicePhone/AccountBabyPhoneController'),
  AccountModifyDevicePhone: () => import('./deviceNumber/AccountModifyDevicePhoneController'),
  AccountPhoneCallLog: () => import('./callLog/AccountPhoneCallLogController'),

  // The summary opens the settings page, which in turn opens the pages for the times and the
  // Wi-Fi.
  AccountEnablePositionSetting: () => import('./schoolGuard/summary/AccountEnablePositionSettingController'),
  AccountHomePositioningSettings: () => import('./schoolGuard/settings/AccountHomePositioningSettingsController'),
  AccountGuardTime: () => import('./schoolGuard/times/AccountGuardTimeController'),
  AccountHomeWifi: () => import('./schoolGuard/homeWifi/AccountHomeWifiController'),
});
