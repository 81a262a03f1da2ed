import { commonPaths } from '@/domain/shared/commonPaths';
import { coursePaths } from '@/domain/weekPlan/coursePaths';

/** The server's addresses of the listening plans. */
export const edifyPaths = {
  ...coursePaths,

  // The timetable of the older devices.
  GET_EDIFY_CALENDAR: 'users/{uid}/devices/{deviceId}/edify-calendar',
  POST_EDIFY_CALENDAR: 'users/{uid}/devices/{deviceId}/edify-calendar/cells',
  PATCH_EDIFY_STATUS: 'users/{uid}/devices/{deviceId}/edify-calendar/status',
  GET_EDIFY_CELL_IDS: 'users/{uid}/devices/{deviceId}/edify-calendar/album-ids',
  POST_EDIFY_CALENDAR_CHECK: 'edify-app/calendar/conflicts',
  GET_EDIFY_ARRANGEMENTS: 'users/{uid}/devices/{deviceId}/edify-arrangements/{day}',
  GET_EDIFY_MY_ARRANGE: 'users/{uid}/devices/{deviceId}/edify-arrange',
  GET_EDIFY_LESSON: 'users/{uid}/devices/{deviceId}/edify-lesson',
  GET_EDIFY_ALBUMDETAIL: 'users/{uid}/edifies/{deviceEdifyId}',
  PATCH_EDIFY_MODIFY_PARAMS: 'users/{uid}/devices/{deviceId}/edifies/{deviceEdifyId}',
  POST_EDIFY_RESTART: 'users/{uid}/devices/{deviceId}/edify-restart',

  // What there is to listen to.
  GET_EDIFY_HOMEINFO: 'users/{uid}/devices/{deviceId}/edify-home',
  GET_EDIFY_MYLIST: 'users/{uid}/devices/{deviceId}/edify-albums',
  GET_EDIFY_MYLIST_NEW: 'edify-app/albums/mine',
  GET_EDIFY_PLAN_CATEGORIES: 'edify/plan-categories',
  GET_EDIFY_PLAN_CATEGORIES_NEW: 'edify-app/plans/categories',
  GET_EDIFY_ALBUM_CATEGORIES: 'edify/album-categories',
  GET_EDIFY_ALBUM_CATEGORIES_NEW: 'edify-app/albums/categories/{type}/{userId}/{deviceId}/{babyId}',
  GET_EDIFY_PLAN_LIST: 'edify/plans',
  GET_EDIFY_PLAN_PAGE: 'edify-app/plans',
  GET_EDIFY_ALBUM_LIST: 'edify/albums',
  GET_EDIFY_ALBUM_PAGE: 'edify-app/albums',
  GET_EDIFY_PLANDETAIL: 'edify/plans/{edifyPlanId}',
  GET_EDIFY_PLAN_DETAIL: 'edify-app/plans/{uid}/detail',
  GET_EDIFY_ALBUM_DETAIL_NEW: 'edify-app/albums/{uid}/course-detail',
  GET_EDIFY_PORTAL: 'edify-app/portal',
  GROUP_ALBUM_TRACKS: commonPaths.GROUP_ALBUM_TRACKS,
  GROUP_ALBUM_TRACKS_NEW: 'resources-app/albums/{albumId}/group-tracks',
  GET_EDIFY_APP_ALBUM_DETAIL: 'resources-app/albums/{uid}/app-detail',
  GET_EDIFY_ALBUM_RESOURCE_LIST: 'resources-app/albums/{uid}/resources',
  GET_ALBUMS_COVER: 'resources-app/albums/covers',

  // Courses, joined or still being set up.
  GET_EDIFY_COURSES_SCHEDULES: 'edify-app/courses/schedules',
  POST_EDIFY_COURSE_JOIN: 'edify-app/courses/join',
  POST_EDIFY_COURSE_RESTART_JOIN: 'edify-app/courses/{courseId}/restart-join',
  POST_EDIFY_COURSE_PLACE: 'edify-app/courses/{courseId}/replace',
  GET_EDIFY_COURSE_DETAIL_ADJUST: 'edify-app/courses/{courseId}/adjust',
  GET_EDIFY_COURSE_LESSON: 'edify-app/courses/{courseId}/lessons',
  GET_EDIFY_COURSE_DETAIL_ALUM: 'edify-app/courses/{courseId}/lesson-contents',
  GET_EDIFY_HISTORY: 'edify-app/courses/history',
  POST_CALC_MAX_NEW_LEARNINGNUM: 'edify-app/lessons/max-new-learning-num',
  POST_EDIFY_LESSONS_PREVIEW: 'edify-app/lessons/preview',
  POST_EDIFY_LESSONS_TIPS: 'edify-app/lessons/tips',
  POST_EDIFY_LESSONS_DAY_PREVIEW: 'edify-app/lessons/day-preview',
  POST_EDIFY_LESSONS_DAY: 'edify-app/courses/{courseId}/lessons/day',

  // What a course plays.
  GET_EDIFY_CONTENTS_COUNT: 'edify-app/contents/count',
  GET_EDIFY_COURSE_CONTENTS_LIST: 'edify-app/contents/list',
  GET_EDIFY_CONTENTS_LOCK_STATE: 'edify-app/contents/lock-state',
  POST_EDIFY_CONTENTS_REMOVE: 'edify-app/contents/remove',
  POST_EDIFY_CONTENTS_SORT: 'edify-app/contents/sort',
  POST_EDIFY_CONTENTS_SORT_PREVIEW: 'edify-app/contents/sort-preview',
} as const;
