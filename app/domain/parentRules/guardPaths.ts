/** The server's addresses of the parents' rules. The record is read and its eye part written under `accountPaths`. */
export const guardPaths = {
  POST_MODIFY_PARENT_GUARD: 'dcenter-app/parent-guard/config',
  POST_MODIFY_PARENT_USE_GUARD: 'dcenter-app/parent-guard/use/{type}',
  GET_DEVICE_SYSTEM_PASSWORD: 'dcenter-app/device/password',

  GET_APK_SETTING_LIST: 'appstore-app/device-apps/by-limit/{status}',
  GET_APK_SETTING_DETAIL: 'appstore-app/device-apps/{packName}/detail',
  POST_APK_SETTING_MODIFY: 'appstore-app/device-apps/modify',
  POST_APK_SETTING_BATCH_MODIFY: 'appstore-app/device-apps/modify/batch',
  GET_APPSTORE_CENTER: 'appstore-app/apps',
  GET_APPSTORE_APP_DETAIL: 'appstore-app/apps/{uid}',
  POST_APPSTORE_APP_COMPLAINT: 'appstore-app/apps/{uid}/complaint',

  GET_RESOURCE_ENTRANCE: 'dcenter-app/exclusive-entrances',
  GET_ENTRANCE_CONTENT_LIST: 'dcenter-app/exclusive-entrances/{resourceCode}/contents',
  POST_ENTRANCE_JOIN: 'dcenter-app/exclusive-entrances/{resourceCode}/contents/join',
  POST_ENTRANCE_DELETE: 'dcenter-app/exclusive-entrances/{resourceCode}/contents/delete',
  POST_ENTRANCE_PATCH: 'dcenter-app/exclusive-entrances/{resourceCode}/contents/patch',
  GET_ALBUMS_BY_UIDS: 'resources-app/albums/by-uids',
  GET_ENTRANCE_ALBUM_SEARCH: 'resources-app/albums/search',

  POST_SCHEDULE_CLEAR: 'ucenters-app/scheduleAlarm/clear',

  GET_VERSION_CHECK: 'appstore-app/os/version/check',
  GET_UPGRADE_SETTING: 'appstore-app/os/upgrade/setting',
  POST_UPGRADE_SETTING: 'appstore-app/os/upgrade/setting',
  GET_DEVICE_SAFE_GUARD: 'dcenter-app/devices/{deviceId}/warranty',
  GET_CACHE_COLLECTION: 'resources-app/{client}/cache/collections',
  POST_NOTEXIT_COLLECTIONALBUMIDS: 'resources-app/{client}/cache/other-albums',
  GET_COLLECTION_ALBUM_LIST: 'resources-app/collections/{uid}/albums',
  GROUP_ALBUM_TRACKS_NEW: 'resources-app/albums/{albumId}/tracks',
  GET_PARENT_GUARD_CONFIG: 'dcenter-app/parent-guard/config',
  POST_EYE_PROTECT_SETTING: 'dcenter-app/parent-guard/eye-protect',
} as const;
