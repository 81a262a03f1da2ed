import type { Id } from '@/framework/records/Id';
import { plainFields, toText } from '@/framework/utils/records';

interface PacketFields {
  code?: number | string;
  msg?: string;
  ext?: number | string;
  deviceId?: Id;
  /** The version of the firmware that runs on it. */
  ver?: string;
}

/** One packet that the device has sent. */
export class DevicePacket {
  private constructor(
    readonly cmd: string,
    /** Mostly a record; the answer to a Wi-Fi command may be a bare number. */
    readonly data: unknown,
  ) {}

  /** Nothing when the packet is damaged. */
  static parse(text: string): DevicePacket | null {
    try {
      const { cmd, data } = JSON.parse(text) as { cmd?: unknown; data?: unknown };
      if (typeof cmd === 'string')
        return new DevicePacket(cmd, typeof data === 'string' && data ? JSON.parse(data) : data);
    } catch {
      // Falls through to the log line: what the packet held may be the password of the home Wi-Fi.
    }
    Logger.info('A damaged Bluetooth packet was ignored.');
    return null;
  }

  get fields(): PacketFields {
    const { msg, ver, ...ids } = plainFields(this.data);
    return { ...ids, msg: toText(msg), ver: toText(ver) };
  }

  /** The state that the device reports; 0 for none. */
  get state(): number {
    return Number.parseInt(String(this.fields.ext), 10) || 0;
  }

  get isWifiFailure(): boolean {
    return this.data === -1 || this.data === '-1';
  }
}
