/** A download that the current device is asked for. */
export interface DownloadTask {
  priority?: number;
  biz: string;
  type: string;
  albumId?: string | number;
  traceId?: string | number;
  ext?: Record<string, unknown>;
}

/** What the host passes on to the current device. None of it answers: what the device does comes as host events. */
export interface DeviceCalls {
  /** Publishes a command to the current device; the device's messages come back as host events. */
  sendMqttPublic(messageId: string, command: string, data: unknown, reply: boolean): void;
  sendBleData(first: unknown, second: unknown, third: unknown): void;

  /** The battery level of the current device in percent. */
  getDevicePower(): Promise<number>;
  /** 1 while the current device is being charged. */
  getDeviceIsCharge(): Promise<number | boolean>;
  /** Wakes the device up. */
  doDevicePower(): void;
  /** Starts the host's polling of a voice box. */
  startVBoxPoll(): void;
  /** Only for old devices; they report the change as an event. */
  sendChildlock(isOn: boolean): void;

  /** Answered by the event `NOTIFY_GET_WIFI_SIGNAL`. */
  sendGetWifiSignalToDevice(): void;
  /** The networks that the device sees: answered by `NOTIFY_GET_DEVICE_ACTIVITIES_WIFI`. */
  getDeviceActivitiesWiFi(): void;

  sendUpgradeToDevice(version: string, address: string, md5: string): void;
  /** `extra` comes back with each report of the progress, `Notification_UPDATE_DEVICE_APP_EVENT`. */
  sendAppUpgradeToDevice(packageName: string, version: string, extra: object): void;
  /** Reports its progress as `Notification_UNINSTALL_DEVICE_APP_EVENT`. */
  sendUnInstallToDevice(packageName: string): void;

  /** The user's access to the net disk, for the device. */
  sendUpgradeBaiduCloudToken(record: { token: string }): void;
  /** Answered by `Notification_ADD_DOWN_LOAD_APP_EVENT`. */
  sendAddDownloadTask(record: { datas: DownloadTask[] }): void;
  /** The device reports its downloads to the server again, then `Notification_REFRESH_DOWN_LIST_EVENT` comes. */
  sendSynchroDownloadTask(record: { biz: string; ext: Record<string, unknown> }): void;
  sendDeleteDownloadTask(record: { datas: DownloadTask[] }): void;
}
