/*
 * Maps the page names of the net disk to the controllers that run them. Each value is a function
 * around a dynamic import, so a controller's module is loaded when its function is called, not
 * when this table is built. Pages open one another by these keys as plain strings, as in
 * openPage('BaiduGroupFileList', params), so a key has to change together with every such call.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The family's net disk: files, circles and spaces. */
export const netDiskRoutes = defineRoutes({
  // The circle pages also give this name to DiskSignIn as the code in returnTo, so it is used
  // beyond plain page opening.
  BaiduNetHome: () => import('./screens/home/BaiduNetHomeController'),

  BaiduFileDetailList: () => import('./screens/disk/folder/BaiduFileDetailListController'),
  BaiduFileDetailSearch: () => import('./screens/disk/search/BaiduFileDetailSearchController'),
  BaiduFileSearch: () => import('./screens/disk/search/BaiduFileSearchController'),

  BaiduCollectSearch: () => import('./screens/collected/search/BaiduCollectSearchController'),
  BaiduCollectSort: () => import('./screens/collected/sort/BaiduCollectSortController'),

  // This page opens itself again for each folder or tag further down, with other params, and the
  // file search opens it for a folder that was found.
  BaiduGroupFileList: () => import('./screens/circles/folder/BaiduGroupFileListController'),
  BaiduGroupFileSearch: () => import('./screens/circles/fileSearch/BaiduGroupFileSearchController'),
  BaiduGroupSearch: () => import('./screens/circles/search/BaiduGroupSearchController'),

  BaiduFileSetting: () => import('./screens/visibility/files/BaiduFileSettingController'),
  BaiduGroupSetting: () => import('./screens/visibility/circles/BaiduGroupSettingController'),
  BaiduSpaceSetting: () => import('./screens/visibility/spaces/BaiduSpaceSettingController'),

  BaiduEdify: () => import('./screens/picking/disk/BaiduEdifyController'),
  BaiduCollectEdify: () => import('./screens/picking/collected/BaiduCollectEdifyController'),
  BaiduSpaceEdify: () => import('./screens/picking/spaces/BaiduSpaceEdifyController'),
  BaiduFileSubordinate: () => import('./screens/picking/folder/BaiduFileSubordinateController'),

  GenerateShareSpace: () => import('./screens/spaces/paste/GenerateShareSpaceController'),
  BaiduSpaceList: () => import('./screens/spaces/folder/BaiduSpaceListController'),
  BaiduSpaceFileSearch: () => import('./screens/spaces/fileSearch/BaiduSpaceFileSearchController'),
  BaiduSpaceSearch: () => import('./screens/spaces/search/BaiduSpaceSearchController'),
  BaiduSpaceManager: () => import('./screens/spaces/order/BaiduSpaceManagerController'),

  BaiduSpaceCategory: () => import('./screens/customSpaces/categories/BaiduSpaceCategoryController'),
  BaiduSpaceCategoryDetail: () => import('./screens/customSpaces/category/BaiduSpaceCategoryDetailController'),
  BaiduSpaceCategoryFiles: () => import('./screens/customSpaces/folder/BaiduSpaceCategoryFilesController'),
  BaiduSpaceCategorySearch: () => import('./screens/customSpaces/search/BaiduSpaceCategorySearchController'),

  // TransferParams has one field that isn't optional: operateType. An opener has to say 'dump',
  // 'down' or 'collect', while the rest depends on what is copied.
  BaiduTransferPath: () => import('./screens/transfer/BaiduTransferPathController'),

  BaiduDownList: () => import('./screens/downloads/list/BaiduDownListController'),
  BaiduDownSearch: () => import('./screens/downloads/search/BaiduDownSearchController'),
});
