import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Where a parent starts: all settings, the search, notices, and what the app knows of the family. */
export const homeRoutes = defineRoutes({
  BabySetting: () => import('./babySetting/BabySettingController'),
  SettingSearch: () => import('./search/SettingSearchController'),
  SettingNoticeList: () => import('./notices/SettingNoticeListController'),
  SettingNoticeDetail: () => import('./notices/SettingNoticeDetailController'),
  SettingCollectionInfoList: () => import('./collection/SettingCollectionInfoListController'),
  SettingCollectionDetail: () => import('./collection/SettingCollectionDetailController'),
});
