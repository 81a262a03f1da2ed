import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child finds when it searches on the device. */
export const searchRoutes = defineRoutes({
  SettingSearchResultSetting: () => import('./SettingSearchResultSettingController'),
  SettingSearchSetting: () => import('./SettingSearchSettingController'),
});
