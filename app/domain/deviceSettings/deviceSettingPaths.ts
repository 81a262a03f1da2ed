/** The server's addresses of the settings that several areas read or write. */
export const deviceSettingPaths = {
  POST_SETTING_FETCH: 'dcenter-app/settings/fetch',
  PATCH_SETTING_ITEMS: 'dcenter-app/settings/items',
  GET_CURRENT_BABY_INFO: 'ucenters-app/babies/current',
  GET_BANNER_OR_AD: 'operation-app/banners',
  GET_BATTERY_CAPACITY_LATEST: 'dcenter-app/battery/capacity/latest',
  GET_DEVICE_DATA_PLAN: 'dcenter-app/devices/{deviceId}/data-plan',
  GET_SETTING_SIMPLE_MODE_OPTION: 'dcenter-app/simple-mode/options',
  GET_MEMORY_COURSE_SETTING: 'learn-app/memory-course/setting',
  POST_MEMORY_COURSE_SETTING: 'learn-app/memory-course/setting',

  GET_SIMPLE_MODE_RESOURCES: 'resources-app/minimal-mode/resource/list',
  POST_SIMPLE_MODE_RESOURCE_ADD: 'resources-app/minimal-mode/resource/add',
} as const;
