import { defineRoutes } from '@/framework/entry/defineRoutes';

/** When and how long the child may use the device. */
export const useTimeRoutes = defineRoutes({
  SettingAppTime: () => import('./appTime/SettingAppTimeController'),
  SettingAppPeriodUseTimeEdit: () => import('./periodEditor/SettingAppPeriodUseTimeEditController'),
  SettingPeriodUseTimeEditor: () => import('./periodEditor/SettingPeriodUseTimeEditorController'),
  SettingWholePeriodTimeEdit: () => import('./periodEditor/SettingWholePeriodTimeEditController'),
});
