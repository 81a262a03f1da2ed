/*
 * Ties the page codes to their controllers, whose modules are loaded by dynamic import when a
 * loader is called. Pages jump by these codes, for example to "SettingPeriodUseTimeEditor", so a
 * renamed key must be renamed in the jumps too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** When and how long the child may use the device. */
export const useTimeRoutes = defineRoutes({
  SettingControlTime: () => import('./wholeDevice/SettingControlTimeController'),
  SettingWholeUseTime: () => import('./wholeDevice/SettingWholeUseTimeController'),
  SettingPeriodUseTime: () => import('./wholeDevice/SettingPeriodUseTimeController'),
  SettingEyeProtection: () => import('./eyeProtection/SettingEyeProtectionController'),
  SettingVideoTime: () => import('./videoTime/SettingVideoTimeController'),
  SettingAppUserDetail: () => import('./appUserDetail/SettingAppUserDetailController'),
  SettingAppTime: () => import('./appTime/SettingAppTimeController'),
  // The three editors share one base page and differ in where the edited list goes.
  SettingAppPeriodUseTimeEdit: () => import('./periodEditor/SettingAppPeriodUseTimeEditController'),
  SettingPeriodUseTimeEditor: () => import('./periodEditor/SettingPeriodUseTimeEditorController'),
  SettingWholePeriodTimeEdit: () => import('./periodEditor/SettingWholePeriodTimeEditController'),
});
