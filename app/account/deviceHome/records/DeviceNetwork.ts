import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** The network that the device is in, as it answers itself. A name of digits may come as a number. */
export class DeviceNetwork extends Entity {
  /** Empty when it isn't in a Wi-Fi. */
  ssid: Id = '';
  /** 0: its SIM card, 1: its built-in one. */
  slot = -1;
  /** Names of the carriers, or "unknown". */
  sim1: string | number = '';
  sim2: string | number = '';
}
