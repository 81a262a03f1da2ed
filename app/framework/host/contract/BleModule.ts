/** A device that the phone's Bluetooth sees; the host's other fields go back to it unchanged. */
export interface ScannedBleDevice {
  deviceName?: string;
  [field: string]: unknown;
}

/** One command over Bluetooth. `data` is a text, mostly JSON. */
export interface BlePacket {
  cmd: string;
  data?: string;
}

/**
 * The phone's Bluetooth LE. What happens later comes as host events: devices seen, packets received, and on
 * the error event also that the connection is up.
 */
export interface BleModule {
  initBle(): void;
  isBleEnable(callback: (isEnabled: boolean) => void): void;
  isBleConnect(callback: (isConnected: boolean) => void): void;
  startScan(): void;
  stopScan(): void;
  /** An empty error means that the phone tries to connect. */
  connect(device: ScannedBleDevice, callback: (error?: unknown) => void): void;
  cancelConnecting(): void;
  /** Code 0: the packet was sent. */
  sendData(packet: BlePacket, callback: (answer: { code: number }) => void): void;
  /** Android hosts. */
  release(): void;
  /** iOS hosts. */
  releaseBle(): void;
  gotoBleSetting(callback: (error?: unknown) => void): void;
}
