/** What several areas ask about the families and their devices. */
export const familyPaths = {
  GET_FAMILY_CIRCLE_LIST: 'users/{userId}/families/circle',
  GET_PARENTS_TIME: 'ucenters-app/families/device-settings',
  POST_UPDATE_FAMILY: 'ucenters-app/families/device-settings',
  GET_FAMILY_LIST_NEW: 'ucenters-app/families',
  POST_BIND_BABY_DEVICE: 'users/{userId}/babies/bind-device',
  DELETE_RELIEVE_BABY_DEVICE: 'users/{userId}/babies/bind-device',
  GET_DEVICE_PAGE_EXTRA_INFO: 'dcenter-app/device/page/extra-info',
} as const;
