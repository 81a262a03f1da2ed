/** The server's addresses of device pairing. */
export const pairingPaths = {
  POST_BABY_BIND_DEVICE_CREATE: 'ucenters-app/babies/bind-device/create',
  POST_BABY_BIND_DEVICE_UPDATE: 'ucenters-app/babies/bind-device/update',
  GET_BABY_BIND_STEPS: 'dcenter-app/device/bind/steps',
  GET_DEVICE_BIND_BABY_FAMILY: 'ucenters-app/devices/{deviceId}/family',
  GET_SEPARATE_PACKAGE: 'appstore-app/appstore/separate-pkg',
} as const;
