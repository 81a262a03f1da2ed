import type { ScannedBleDevice } from '@/framework/host/HostModules';
import { uptime } from '@/framework/utils/uptime';

const LIFETIME_MS = 10_000;

/** A device that the phone has seen over Bluetooth. */
export class FoundBleDevice {
  static readonly STATUS_DISCONNECT = 0;
  static readonly STATUS_CONNECTING = 1;
  static readonly STATUS_CONNECTED = 2;
  static readonly STATUS_CONNECT_ERROR = 3;
  static readonly STATUS_DEVICE_CLOSE = 4;

  isSeleted = false;
  status: number = FoundBleDevice.STATUS_DISCONNECT;
  errorMsg = '';
  updateTime = uptime();

  constructor(public device: ScannedBleDevice) {}

  /** Seen again; the host may have new data for its connection. */
  refresh(device: ScannedBleDevice): void {
    this.device = device;
    this.updateTime = uptime();
  }

  /** Not seen for so long that it has probably gone. */
  isExpired(now = uptime()): boolean {
    return now - this.updateTime > LIFETIME_MS;
  }
}
