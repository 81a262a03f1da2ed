interface PhonePermission {
  /** Android's own name. */
  permission: string;
  /** What the dialogs call it. */
  name: string;
  /** Where the phone's settings have it. */
  setting?: string;
  /** Which explanation the host shows while the system asks. */
  remark?: string;
  /** The first Android version that knows it; older ones need no permission. */
  requireApi?: number;
  /** The last Android version that grants it; newer ones always refuse, and the app needs none for its own files. */
  lastApi?: number;
  /** Android 12 and later ignore a request for this one that doesn't ask for the other, too. */
  askedWith?: string;
}

export const permissions = {
  READ: { permission: 'READ_EXTERNAL_STORAGE', name: '读取储存', remark: 'external_storage', lastApi: 32 },
  WRITE: { permission: 'WRITE_EXTERNAL_STORAGE', name: '写入储存', remark: 'external_storage', lastApi: 32 },
  RECORD_AUDIO: { permission: 'RECORD_AUDIO', name: '录音', remark: 'record_audio' },
  ACCESS_FINE_LOCATION: {
    permission: 'ACCESS_FINE_LOCATION',
    name: '精准定位',
    setting: '“位置信息”（确切位置）',
    remark: 'location',
    askedWith: 'ACCESS_COARSE_LOCATION',
  },
  ACCESS_WIFI_STATE: { permission: 'ACCESS_WIFI_STATE', name: 'Wi-Fi信息', remark: 'wifi_state' },
  BLUETOOTH_SCAN: {
    permission: 'BLUETOOTH_SCAN',
    name: '附近设备',
    setting: '“附近的设备”',
    remark: 'bluetooth_scan',
    requireApi: 31,
  },
  BLUETOOTH_CONNECT: {
    permission: 'BLUETOOTH_CONNECT',
    name: '连接设备',
    setting: '“附近的设备”',
    remark: 'bluetooth_scan',
    requireApi: 31,
  },
  ACCESS_COARSE_LOCATION: { permission: 'ACCESS_COARSE_LOCATION', name: '粗略定位' },
} satisfies Record<string, PhonePermission>;

export type PermissionKey = keyof typeof permissions;

export const findPermission = (key: PermissionKey): PhonePermission => permissions[key];
