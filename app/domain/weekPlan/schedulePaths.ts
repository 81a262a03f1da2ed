/** The server's addresses of the device's week plan. */
export const schedulePaths = {
  GET_MIRELO_SCHEDULE: 'ucenters-app/scheduleAlarm/day-list',
  POST_SCHEDULEALARM_ADD: 'ucenters-app/scheduleAlarm/add',
  POST_SCHEDULEALARM_EDIT: 'ucenters-app/scheduleAlarm/{uid}/edit',
  POST_SCHEDULE_DELETE: 'ucenters-app/scheduleAlarm/{uid}/delete',
  GET_SCHEDULE_TYPE_LIST: 'ucenters-app/scheduleAlarm/types',
  GET_SETTINGS_PORTAL: 'ucenters-app/scheduleAlarm/setting-portal',

  GET_SCHEDULE_REPEAT_CLASSIFY_LIST: 'resources-app/repeat-albums/categories',
  GET_SCHEDULE_REPEAT_ALBUM_LIST: 'resources-app/repeat-albums/{catId}',
  GET_SEARCH_REPEAT_ALBUM: 'resources-app/repeat-albums/search',
  GET_COLLECTION_LIST: 'resources-app/collections',
  GET_COLLECTION_ALBUM_LIST: 'resources-app/collections/{uid}/albums',

  GET_EDIFY_FINISHED_OPERATE_PROFILE: 'edify-app/courses/{courseId}/finished-profile',
  GET_EDIFY_AGAIN_START: 'edify-app/courses/{courseId}/restart',

  GET_SCHEDULE_ALARM_LIST: 'ucenters-app/schedule-alarms',
  POST_SCHEDULE_ALARM_ADD: 'ucenters-app/schedule-alarms/add',
  POST_SCHEDULE_ALARM_EDIT: 'ucenters-app/schedule-alarms/{uid}/edit',
  POST_SCHEDULE_ALARM_DELETE: 'ucenters-app/schedule-alarms/{uid}/delete',
} as const;
