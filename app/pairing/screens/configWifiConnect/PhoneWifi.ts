/** The network that the phone has joined, with what the user has typed over it. */
export interface PhoneWifi {
  /** The phone's Wi-Fi is switched on. */
  enable: boolean;
  connected: boolean;
  ssid: string;
  /** Missing until the user types one. */
  password?: string;
  encrypted: boolean;
  /** In MHz; 0 when it isn't known. */
  frequency: number;
}

export const NO_WIFI: PhoneWifi = {
  enable: false,
  connected: false,
  ssid: '',
  encrypted: true,
  frequency: 0,
};

/** New devices only know the band around 2.4 GHz. */
export const is5GHz = ({ ssid, frequency }: Pick<PhoneWifi, 'ssid' | 'frequency'>): boolean =>
  /5g/i.test(ssid) || (frequency >= 5000 && frequency <= 6000);
