import { Entity } from '@/framework/records/Entity';

/** The network that the device is in, as it answers itself. */
export class DeviceNetwork extends Entity {
  /** Empty when it isn't in a Wi-Fi. */
  ssid = '';
  /** 0: its SIM card, 1: its built-in one. */
  slot = -1;
  /** Names of the carriers, or "unknown". */
  sim1 = '';
  sim2 = '';
}
