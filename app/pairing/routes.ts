import type { RouteTable } from '@/framework/screen/ScreenProps';

type Screens = {
  guide: typeof import('./screens/configDeviceGuide/ConfigDeviceGuideController');
  intro: typeof import('./screens/configIntro/ConfigIntroController');
  pairing: typeof import('./screens/configPairing/ConfigPairingController');
  x3Upgrade: typeof import('./screens/configX3Upgrade/ConfigX3UpgradeController');
  wifiConnect: typeof import('./screens/configWifiConnect/ConfigWifiConnectController');
};

/** Pairing a device, changing its Wi-Fi over Bluetooth, upgrading it. */
export const pairingRoutes: RouteTable = {
  ConfigDeviceGuide: () =>
    (require('./screens/configDeviceGuide/ConfigDeviceGuideController') as Screens['guide'])
      .ConfigDeviceGuideController,
  ConfigIntro: () => (require('./screens/configIntro/ConfigIntroController') as Screens['intro']).ConfigIntroController,
  ConfigPairing: () =>
    (require('./screens/configPairing/ConfigPairingController') as Screens['pairing']).ConfigPairingController,
  ConfigX3Upgrade: () =>
    (require('./screens/configX3Upgrade/ConfigX3UpgradeController') as Screens['x3Upgrade']).ConfigX3UpgradeController,
  ConfigWifiConnect: () =>
    (require('./screens/configWifiConnect/ConfigWifiConnectController') as Screens['wifiConnect'])
      .ConfigWifiConnectController,
};
