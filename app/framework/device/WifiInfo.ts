import { getHost } from '../host';
import type { WifiInfoModule } from '../host/HostModules';
import { hostCalls } from '../host/hostCalls';

interface WifiRecord {
  /** The phone's Wi-Fi is switched on. */
  enable: boolean;
  connected: boolean;
  ssid: string;
}

const { command, ask, record } = hostCalls<WifiInfoModule>('WifiInfo', () => getHost().modules.WifiInfo);

/** The phone's own Wi-Fi, not the device's. */
export const WifiInfo = {
  /** Null when the host can't tell. */
  getWifiInfo: record<WifiRecord>('getWifiInfo'),
  goToWifiSetting: command('goToWifiSetting'),
  /** "granted", "undetermined" or another state of the location permission; empty when the host can't tell. */
  checkAuthorizationStatus: ask('checkAuthorizationStatus', ''),
};
