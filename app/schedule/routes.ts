/*
 * Maps the name of each schedule page to a function that imports its module, so a screen's code is
 * loaded when that function is called and not together with this table. The keys are the names by
 * which pages are opened, as in openPage or the tests' openScreen('SchedulePlanList'), so renaming
 * one means changing those who open it as well.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the device does at set times. */
export const scheduleRoutes = defineRoutes({
  SchedulePlanList: () => import('./screens/plan/list/SchedulePlanListController'),
  ScheduleDetails: () => import('./screens/plan/details/ScheduleDetailsController'),
  ScheduleTimeEdit: () => import('./screens/plan/timeEdit/ScheduleTimeEditController'),
  ScheduleType: () => import('./screens/plan/types/ScheduleTypeController'),

  ScheduleAlarm: () => import('./screens/alarms/list/ScheduleAlarmController'),
  ScheduleAlarmDetail: () => import('./screens/alarms/detail/ScheduleAlarmDetailController'),

  ScheduleMyCollectionAlbum: () => import('./screens/albums/favourites/ScheduleMyCollectionAlbumController'),
  ScheduleCollectionList: () => import('./screens/albums/collections/ScheduleCollectionListController'),
  ScheduleAlbumList: () => import('./screens/albums/collection/ScheduleAlbumListController'),
  ScheduleRepeatClassify: () => import('./screens/albums/repeat/ScheduleRepeatClassifyController'),
  ScheduleRepeatAlbumList: () => import('./screens/albums/repeat/ScheduleRepeatAlbumListController'),
  ScheduleAlbumSearchList: () => import('./screens/albums/search/ScheduleAlbumSearchListController'),
});
