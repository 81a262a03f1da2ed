import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The family's net disk: files, circles and spaces. */
export const netDiskRoutes = defineRoutes({
  BaiduNetHome: () => import('./screens/home/BaiduNetHomeController'),

  BaiduFileDetailList: () => import('./screens/disk/folder/BaiduFileDetailListController'),
  BaiduFileDetailSearch: () => import('./screens/disk/search/BaiduFileDetailSearchController'),
  BaiduFileSearch: () => import('./screens/disk/search/BaiduFileSearchController'),
  BaiduDownList: () => import('./screens/downloads/list/BaiduDownListController'),
  BaiduDownSearch: () => import('./screens/downloads/search/BaiduDownSearchController'),
});
