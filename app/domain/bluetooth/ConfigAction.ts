/** What a page of the pairing entry is opened for. The Wi-Fi values are also the device's Bluetooth commands. */
export const ConfigAction = {
  BLE: 'bleBind',
  CODE: 'codeBind',
  BLE_SWITCH_WIFI: 'switchWifi',
  BLE_ADD_WIFI: 'addWifi',
  BLE_DELETE_WIFI: 'deleteWifi',
  BLE_UPDATE_WIFI: 'updateWifi',
  BLE_WIFI_LIST: 'wifiList',
  BLE_UPGRADE: 'upgrade',
} as const;
export type ConfigAction = (typeof ConfigAction)[keyof typeof ConfigAction];

/** The callbacks that the pairing page answers its opener through. */
export const ConfigNotifyAction = { WifiChanged: 'notifyWifiChanged' } as const;

/** What has changed, in a notice to the opener. */
export const ConfigWifiChangedEvent = {
  /** The device is about to send its list anew. */
  ClearWifiList: 'clearWifiList',
  SwtichWifi: 'switchWifi',
  /** One network that the device has stored. */
  WifiInfo: 'wifiInfo',
} as const;
export type ConfigWifiChangedEvent = (typeof ConfigWifiChangedEvent)[keyof typeof ConfigWifiChangedEvent];

export interface WifiChange {
  action: ConfigWifiChangedEvent;
  data?: unknown;
}
