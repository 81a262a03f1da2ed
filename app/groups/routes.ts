/*
 * Maps each route name to a function that imports its screen's controller, and hands the whole
 * table to defineRoutes. Since every import() sits inside an arrow function, loading this table
 * loads none of the screens by itself; a controller's module is requested when its function is
 * called, and a failed load rejects the promise that this call returns.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Study groups: courses with punch-in, awards and topics. */
export const groupRoutes = defineRoutes({
  GroupList: () => import('./screens/mine/list/GroupListController'),
  GroupCardMore: () => import('./screens/mine/cards/GroupCardMoreController'),

  // Courses, daily courses and activities have a controller each, next to the one under anyKind.
  GroupDetail: () => import('./screens/detail/anyKind/AnyGroupController'),
  GroupCourseDetail: () => import('./screens/detail/course/GroupCourseDetailController'),
  GroupDayDetail: () => import('./screens/detail/daily/GroupDayDetailController'),
  GroupPromoteDetail: () => import('./screens/detail/activity/GroupPromoteDetailController'),

  GroupOutline: () => import('./screens/join/outline/GroupOutlineController'),
  CommonImage: () => import('./screens/join/image/CommonImageController'),
  GroupPurchase: () => import('./screens/join/purchase/GroupPurchaseController'),

  GroupRecord: () => import('./screens/progress/record/GroupRecordController'),
  // The key and the folder are independent: this one loads from progress/month, so moving a screen
  // changes its path here and can leave the key as it is.
  GroupAdjustSchedule: () => import('./screens/progress/month/GroupAdjustScheduleController'),
  GroupCommonShare: () => import('./screens/progress/share/GroupCommonShareController'),
  GroupRankNew: () => import('./screens/awards/ranking/GroupRankNewController'),

  GroupAwardShow: () => import('./screens/awards/plans/GroupAwardShowController'),
  GroupGetAward: () => import('./screens/awards/claiming/GroupGetAwardController'),
  GroupFirstAward: () => import('./screens/awards/first/GroupFirstAwardController'),

  GroupTopicSuper: () => import('./screens/topics/topic/GroupTopicSuperController'),
  GroupVoteCommentSuper: () => import('./screens/topics/comments/GroupVoteCommentSuperController'),
  GroupVoteSuper: () => import('./screens/topics/writing/GroupVoteSuperController'),
});
