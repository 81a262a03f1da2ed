import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The device itself: its battery, its networks, where it is. */
export const deviceRoutes = defineRoutes({
  SettingBle: () => import('./connectivity/SettingBleController'),
  SettingCellularDownload: () => import('./connectivity/SettingCellularDownloadController'),
});
