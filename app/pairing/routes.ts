/*
 * Maps the route names that controllers give to `openPage` to functions that import the page's
 * controller, so its module is loaded when the function is called, not with this table.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Pairing a device, changing its Wi-Fi over Bluetooth, upgrading it. */
export const pairingRoutes = defineRoutes({
  ConfigDeviceGuide: () => import('./screens/configDeviceGuide/ConfigDeviceGuideController'),
  ConfigIntro: () => import('./screens/configIntro/ConfigIntroController'),
  ConfigPairing: () => import('./screens/configPairing/ConfigPairingController'),
  ConfigX3Upgrade: () => import('./screens/configX3Upgrade/ConfigX3UpgradeController'),
  ConfigWifiConnect: () => import('./screens/configWifiConnect/ConfigWifiConnectController'),
});
