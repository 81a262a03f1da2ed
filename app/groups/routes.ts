import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Study groups: courses with punch-in, awards and topics. */
export const groupRoutes = defineRoutes({
  GroupCourseDetail: () => import('./screens/detail/course/GroupCourseDetailController'),
  GroupDayDetail: () => import('./screens/detail/daily/GroupDayDetailController'),
  GroupPromoteDetail: () => import('./screens/detail/activity/GroupPromoteDetailController'),
});
