/**
 * Where the pairing page stands. The ranges count: below `DEVICE_CONNECTING` the phone looks for a device, from
 * `RESULT_STATUES` on the run has ended, from `SUCCESS_STATUES` on well and from `FAILURE_STATUES` on badly.
 */
export const PairingStatus = {
  DEVICE_UPGRADE: -5,
  CODE_INPUT: -4,
  LOCATION_DISABLE: -3,
  BLE_PERMISSION_DENY: -2,
  BLE_UNABLE: -1,
  /** Before anything has happened. */
  NONE: 0,
  DEVICE_SCANING: 1,
  DEVICE_NOT_FOUND: 2,
  DEVICE_FOUND: 3,
  DEVICE_CONNECTING: 4,
  DEVICE_PAIRING: 7,
  DEVICE_TRACING: 8,
  DEVICE_WIFI_SETTING_RUNNING: 9,
  RESULT_STATUES: 10,
  SUCCESS_STATUES: 20,
  DEVICE_TRACE_SUCCESS: 21,
  DEVICE_PAIRED_SUCCESS: 22,
  DEVICE_WIFI_SETTING_SUCCESS: 23,
  DEVICE_UPGRADE_SUCCESS: 24,
  DEVICE_UPGRADE_IS_NEWER: 25,
  FAILURE_STATUES: 30,
  DEVICE_TRACE_FAIL: 31,
  DEVICE_PAIRED_FAIL: 32,
  DEVICE_PAIRED_FAIL_ALREAY_BOUND: 33,
  DEVICE_WIFI_SETTING_FAIL: 34,
  DEVICE_UPGRADE_FAIL: 35,
} as const;
export type PairingStatus = (typeof PairingStatus)[keyof typeof PairingStatus];

const PROGRESS: readonly PairingStatus[] = [
  PairingStatus.DEVICE_CONNECTING,
  PairingStatus.DEVICE_PAIRING,
  PairingStatus.DEVICE_PAIRED_SUCCESS,
  PairingStatus.DEVICE_PAIRED_FAIL,
  PairingStatus.DEVICE_PAIRED_FAIL_ALREAY_BOUND,
  PairingStatus.DEVICE_WIFI_SETTING_RUNNING,
  PairingStatus.DEVICE_WIFI_SETTING_SUCCESS,
  PairingStatus.DEVICE_WIFI_SETTING_FAIL,
  PairingStatus.DEVICE_UPGRADE,
  PairingStatus.DEVICE_UPGRADE_SUCCESS,
  PairingStatus.DEVICE_UPGRADE_FAIL,
];

const RUNNING: readonly PairingStatus[] = [
  PairingStatus.DEVICE_SCANING,
  PairingStatus.DEVICE_CONNECTING,
  PairingStatus.DEVICE_PAIRING,
  PairingStatus.DEVICE_WIFI_SETTING_RUNNING,
  PairingStatus.DEVICE_UPGRADE,
];

/** Phone and device are at work, and the user only has to wait. */
export const isRunning = (status: PairingStatus): boolean => RUNNING.includes(status);

/** The rows are the steps of the run; before that they are devices to choose from. */
export const showsProgress = (status: PairingStatus): boolean => PROGRESS.includes(status);
