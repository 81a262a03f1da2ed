/*
 * Turns the network record into a text and an icon for the header. The first match wins: offline,
 * then Wi-Fi, then the SIM card in use, and last a general online text.
 */
import type { ImageName } from '@/resources/images';
import type { DeviceNetwork } from '../records/DeviceNetwork';

const UNKNOWN_CARRIER = 'unknown';

/**
 * The carrier's name may be a number, so it is turned into a string for display.
 */
const nameCarrier = (carrier: string | number, fallback: string) =>
  carrier === UNKNOWN_CARRIER ? fallback : String(carrier);

/** How the device is connected, as the header tells it. */
export function networkStatus(isOnline: boolean, network: Partial<DeviceNetwork>): { text: string; icon: ImageName } {
  const { ssid, slot, sim1, sim2 } = network;
  if (!isOnline) return { text: '已断开连接', icon: 'baby_wifi_off.png' };
  if (ssid) return { text: String(ssid), icon: 'baby_device_wifi.png' };
  // The slot alone isn't enough: with slot 0 and an empty `sim1` the general online text is used.
  if (slot === 0 && sim1) return { text: nameCarrier(sim1, 'sim卡'), icon: 'baby_device_sim.png' };
  if (slot === 1 && sim2) return { text: nameCarrier(sim2, '王卡'), icon: 'baby_signal_esim.png' };
  return { text: '状态:在线', icon: 'baby_device_wifi.png' };
}
