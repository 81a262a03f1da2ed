/** The network that the device is in, as it answers itself. */
export interface DeviceNetwork {
  /** Empty when it isn't in a Wi-Fi. */
  ssid?: string;
  /** 0: its SIM card, 1: its built-in one. */
  slot?: number;
  /** Names of the carriers, or "unknown". */
  sim1?: string;
  sim2?: string;
}
