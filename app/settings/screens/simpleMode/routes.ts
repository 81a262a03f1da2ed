import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The setting pages of the simple mode. */
export const simpleModeSettingRoutes = defineRoutes({
  SettingSimpleMode: () => import('./portal/SettingSimpleModeController'),
  SettingSimpleModeSort: () => import('./portal/SettingSimpleModeSortController'),
});

/** What a device in simple mode offers: an entry of its own. */
export const simpleModeRoutes = defineRoutes({
  SimpleModeAPPList: () => import('./apps/SimpleModeAPPListController'),
  SimpleModeHome: () => import('./home/SimpleModeHomeController'),
  SimpleModeResourceType: () => import('./resourceTypes/SimpleModeResourceTypeController'),
});
