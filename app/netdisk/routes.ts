import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The family's net disk: files, circles and spaces. */
export const netDiskRoutes = defineRoutes({
  BaiduFileDetailList: () => import('./screens/disk/folder/BaiduFileDetailListController'),
  BaiduFileDetailSearch: () => import('./screens/disk/search/BaiduFileDetailSearchController'),
  BaiduFileSearch: () => import('./screens/disk/search/BaiduFileSearchController'),
});
