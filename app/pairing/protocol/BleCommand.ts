/** The commands between app and device. Each packet has one, and mostly a record as JSON text. */
export const BleCommand = {
  SEND_VERTIFY: 'verify',
  REPLAY_VERTIFY: 'replyVerify',
  SEND_WIFI: 'wifiInfo',
  REPLAY_WIFI: 'replyWifiInfo',
  REPLAY_BIND: 'bindInfo',
  SEND_BIND: 'replyBindInfo',
  SEND_BOUND: 'bindDevice',
  REPLAY_BOUND: 'replyBindDevice',
  REPLY_DEVICE_STATUS: 'replyDeviceStatus',
  REPLY_DEVICE_DETAIL: 'replyDeviceDetailStatus',

  SWTICH_WIFI: 'switchWifi',
  ADD_WIFI: 'addWifi',
  DELETE_WIFI: 'deleteWifi',
  UPDATE_WIFI: 'updateWifi',
  WIFI_LIST: 'wifiList',
} as const;
export type BleCommand = (typeof BleCommand)[keyof typeof BleCommand];
