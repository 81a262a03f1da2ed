/** The device's calls and messages, and the guard on the way to school. */
export const phonePaths = {
  POST_DEVICE_UPDATE_PHONE: 'dcenter-app/devices/{deviceId}/phone',
  GET_DEVICE_CALL_LOG: 'dcenter-app/phone/call-log',
  GET_DEVICE_SMS_LIST: 'dcenter-app/phone/messages',
  GET_TODAY_GUARD_INFO: 'ucenters-app/babyGuard/today',
  GET_LOCATION_GUARD_INFO: 'ucenters-app/babyGuard/config',
  POST_BABY_GUARD_CONFIG: 'ucenters-app/babyGuard/config',
} as const;
