/*
 * Maps the page names of the Memoro courses to functions that import their controllers, so that a
 * controller's module is loaded only when its function is called. Other controllers open these
 * pages by the same strings, such as 'MemoryCourseInfo', so a renamed key has to be changed there
 * too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The Memoro courses that a child learns. */
export const memoryCourseRoutes = defineRoutes({
  MemoryCourseList: () => import('./screens/list/MemoryCourseListController'),
  MemoryCourseMine: () => import('./screens/mine/MemoryCourseMineController'),
  MemoryCourseSearch: () => import('./screens/search/MemoryCourseSearchController'),
  MemoryCourseInfo: () => import('./screens/info/MemoryCourseInfoController'),
  MemoryCourseSeeAllWord: () => import('./screens/allWords/MemoryCourseSeeAllWordController'),
  MemoryCourseLearningModel: () => import('./screens/learningModel/MemoryCourseLearningModelController'),
  MemoryScreenCourse: () => import('./screens/questionTypes/MemoryScreenCourseController'),
  MemoryCourseFilterSubject: () => import('./screens/subjects/MemoryCourseFilterSubjectController'),
  MemoryCourseSetting: () => import('./screens/setting/MemoryCourseSettingController'),
});
