import { ConfigAction } from '@/domain/bluetooth/ConfigAction';

/** What a run over Bluetooth does with the device. */
export const BleAction = {
  BIND_DEVICE: 1,
  SWITCH_WIFI: 2,
  ADD_WIFI: 3,
  UPDATE_WIFI: 4,
  DELETE_WIFI: 5,
  WIFI_LIST: 6,
} as const;
export type BleAction = (typeof BleAction)[keyof typeof BleAction];

export const BLE_ACTIONS: Partial<Record<ConfigAction, BleAction>> = {
  [ConfigAction.BLE]: BleAction.BIND_DEVICE,
  [ConfigAction.BLE_SWITCH_WIFI]: BleAction.SWITCH_WIFI,
  [ConfigAction.BLE_ADD_WIFI]: BleAction.ADD_WIFI,
  [ConfigAction.BLE_UPDATE_WIFI]: BleAction.UPDATE_WIFI,
  [ConfigAction.BLE_DELETE_WIFI]: BleAction.DELETE_WIFI,
  [ConfigAction.BLE_WIFI_LIST]: BleAction.WIFI_LIST,
};

/** Changes or reads the networks that a device has stored; 0 stands for a run without Bluetooth. */
export const isWifiAction = (bleAction: BleAction | 0): boolean => bleAction >= BleAction.SWITCH_WIFI;
