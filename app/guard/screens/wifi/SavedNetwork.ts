import { plainFields } from '@/framework/utils/records';

/** A network that the device has stored, as the device sends it. */
export interface SavedNetwork {
  id?: number;
  ssid: string;
  password?: string;
  /** A place in `SECURITY_NAMES`. */
  security?: string | number;
  /** The device has joined it. */
  connect?: boolean;
}

/** A network as the device has sent it. One without a name can neither be shown nor joined. */
export function readNetwork(sent: unknown): SavedNetwork | undefined {
  const { ssid = '', password, ...others } = plainFields(sent);
  if (ssid === '') return undefined;
  return { ...others, ssid: String(ssid), ...(password !== undefined && { password: String(password) }) };
}

/** What is sent of a new or changed network. */
export type NetworkChange = Partial<Omit<SavedNetwork, 'connect'>>;

export const SECURITY_NAMES = ['无', 'WEP', 'WPA/WPA2 PSK', '802.1x EAP'];

/** Whether the device could lose its connection by a change: either source may know it. */
export const isInUse = ({ ssid, connect }: SavedNetwork, currentWifi = ''): boolean =>
  connect === true || (currentWifi !== '' && ssid === currentWifi);
