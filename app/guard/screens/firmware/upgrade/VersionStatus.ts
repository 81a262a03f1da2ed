/** Whether the device's firmware can be upgraded. */
export const VersionStatus = { DeviceOffline: 0, Lasteast: 1, Upgrading: 2, Upgradable: 3 } as const;
export type VersionStatus = (typeof VersionStatus)[keyof typeof VersionStatus];
