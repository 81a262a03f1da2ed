/*
 * Ties the names of pages to the controllers behind them, in one table for albums and their tags
 * and one for the search. Each import stands in a function, so a controller's module is fetched
 * when its entry is called, not when this table is read.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Albums and their tags. */
export const albumRoutes = defineRoutes({
  AlbumLatestListen: () => import('./screens/albums/latestListen/AlbumLatestListenController'),
  LatestCreatedAlbum: () => import('./screens/albums/latestCreated/LatestCreatedAlbumController'),
  CatagoryTags: () => import('./screens/albums/categoryTags/CatagoryTagsController'),
  AlbumBlackList: () => import('./screens/albums/blackList/AlbumBlackListController'),
  AlbumCombineDetail: () => import('./screens/albums/combineDetail/AlbumCombineDetailController'),
  RadioCategories: () => import('./screens/albums/radio/RadioCategoriesController'),

  // These keys are used as plain strings elsewhere: AlbumTagManager opens 'AlbumTagEdit' and
  // 'AlbumTagList' by name, so a new key needs new callers.
  AlbumTagManager: () => import('./screens/albumTags/manager/AlbumTagManagerController'),
  AlbumTagEdit: () => import('./screens/albumTags/editor/AlbumTagEditController'),
  AlbumTagList: () => import('./screens/albumTags/tagAlbums/AlbumTagListController'),
  AlbumTagListEdit: () => import('./screens/albumTags/picker/AlbumTagListEditController'),
});

/** Finding something to listen to. */
export const searchRoutes = defineRoutes({
  SearchHome: () => import('./screens/search/home/SearchHomeController'),
  SearchResult: () => import('./screens/search/result/SearchResultController'),
});
