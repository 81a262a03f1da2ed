/*
 * Maps the names of the phone screens to loaders that import a controller only when called. Other
 * pages use these names as jump codes, as SettingCallMessageController does with SettingCallMode,
 * so a name changed here has to change there too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Who can call the device, and whom it calls. */
export const phoneRoutes = defineRoutes({
  SettingCallMessage: () => import('./calls/SettingCallMessageController'),
  SettingCallMode: () => import('./calls/SettingCallModeController'),
  SettingMemoryPhoneBook: () => import('./contacts/SettingMemoryPhoneBookController'),
  SettingMemoryContactsInformation: () => import('./contacts/SettingMemoryContactsInformationController'),
  SettingEmergencyContactList: () => import('./contacts/SettingEmergencyContactListController'),
  SettingAutoPickUpContactList: () => import('./contacts/SettingAutoPickUpContactListController'),
  SettingAccountContactsOrder: () => import('./contacts/SettingAccountContactsOrderController'),
});
