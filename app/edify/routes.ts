/*
 * Maps the route names of this area to functions that import their controllers. Nothing is
 * imported while the table is built: a controller's module is loaded when its function is called,
 * so a wrong path shows up then at run time. Each module is named after its key with "Controller"
 * added, and the folders group the screens by the step they belong to.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Listening plans that run by themselves. */
export const edifyRoutes = defineRoutes({
  EdifyHome: () => import('./screens/home/home/EdifyHomeController'),
  EdifyHistory: () => import('./screens/home/history/EdifyHistoryController'),
  // Both timetables live in one folder under separate keys, so a caller has to pick the right one
  // by name; nothing here chooses between them.
  EdifyTable: () => import('./screens/home/timetable/EdifyTableController'),
  EdifyTableNew: () => import('./screens/home/timetable/EdifyTableNewController'),

  EdifyType: () => import('./screens/choose/type/EdifyTypeController'),
  EdifyCourseList: () => import('./screens/choose/courses/EdifyCourseListController'),
  EdifyCourseDetailNew: () => import('./screens/choose/course/EdifyCourseDetailNewController'),
  EdifyBestAlbum: () => import('./screens/choose/albums/EdifyBestAlbumController'),
  EdifyPackageList: () => import('./screens/choose/packages/EdifyPackageListController'),
  EdifyAddList: () => import('./screens/choose/addList/EdifyAddListController'),
  // This key itself ends in "Controller", so by the same naming rule the module has the word
  // twice. Shortening either one alone breaks the pairing of key and module.
  EdifyAddListNewController: () => import('./screens/choose/addList/EdifyAddListNewControllerController'),

  EdifyAdjustPlanNew: () => import('./screens/join/settings/EdifyAdjustPlanNewController'),
  EdifyAddTime: () => import('./screens/join/time/EdifyAddTimeController'),
  EdifyAddSchedule: () => import('./screens/join/plan/EdifyAddScheduleController'),

  EdifyAlbumDetailNew: () => import('./screens/course/detail/EdifyAlbumDetailNewController'),
  EdifyLessonNew: () => import('./screens/course/lesson/EdifyLessonNewController'),
  EdifyProgressAdjust: () => import('./screens/course/progress/EdifyProgressAdjustController'),
  EdifyCoursePlanDetail: () => import('./screens/course/days/EdifyCoursePlanDetailController'),
  EdifyAlbumScheduleContent: () => import('./screens/course/days/EdifyAlbumScheduleContentController'),
  EdifyPlanCourseDay: () => import('./screens/course/days/EdifyPlanCourseDayController'),

  EdifyVoiceManager: () => import('./screens/content/manager/EdifyVoiceManagerController'),
  EdifyAddContent: () => import('./screens/content/portal/EdifyAddContentController'),
  EdifyMyCollection: () => import('./screens/content/collections/EdifyMyCollectionController'),
  EdifyCollectionAlbum: () => import('./screens/content/albums/EdifyCollectionAlbumController'),
  EdifyMyRecord: () => import('./screens/content/albums/EdifyMyRecordController'),
  EdifyCollectionAlbumDetail: () => import('./screens/content/albumTracks/EdifyCollectionAlbumDetailController'),

  // Older devices
  EdifyPlanList: () => import('./screens/oldDevices/plan/EdifyPlanListController'),
  // Several keys from here on have a twin ending in "New" above, such as EdifyCourseDetailNew,
  // with a controller of its own. A change to one twin doesn't reach the other.
  EdifyCourseDetail: () => import('./screens/oldDevices/course/EdifyCourseDetailController'),
  EdifyAddPlan: () => import('./screens/oldDevices/join/EdifyAddPlanController'),
  EdifyAdjustPlan: () => import('./screens/oldDevices/join/EdifyAdjustPlanController'),
  EdifyConflict: () => import('./screens/oldDevices/join/EdifyConflictController'),
  EdifyLesson: () => import('./screens/oldDevices/lesson/EdifyLessonController'),
  EdifyAlbumDetail: () => import('./screens/oldDevices/album/EdifyAlbumDetailController'),
});
