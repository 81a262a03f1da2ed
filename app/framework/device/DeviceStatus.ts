/** How far the signed-in family has come with its device. */
export const DeviceStatus = {
  Login: 0,
  BabyCreated: 1,
  DeviceUnbound: 2,
  DeviceBound: 3,
  DeviceOnline: 4,
} as const;
export type DeviceStatus = (typeof DeviceStatus)[keyof typeof DeviceStatus];
