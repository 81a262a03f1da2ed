/** What the host reports on its Bluetooth error event, which is also how it says that the connection is up. */
export class BleError {
  static readonly ERROR_APP_SCAN_FAIL = -1;
  static readonly EROOR_APP_CONNECT_TIMEOUT = -5;
  static readonly ERROR_APP_CONNECT_FAIL = -6;
  static readonly ERROR_APP_CONNECT_SUCCESS = -16;
  static readonly ERROR_APP_BLE_CLOSE = -100;

  constructor(
    readonly error = 0,
    /** Tells the user what went wrong. */
    readonly msg = '',
  ) {}
}
