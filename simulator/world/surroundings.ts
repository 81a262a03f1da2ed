/** What phones ask their user about, each by itself. */
export type Permission = 'location' | 'bluetooth' | 'microphone' | 'camera' | 'photos' | 'contacts' | 'notifications';

export type Grant =
  | 'allowed'
  /** The location only roughly, or only some of the contacts. */
  | 'partly'
  /** Until the user has been away for a while. */
  | 'once'
  /** The phone asks as soon as the app needs it. */
  | 'unasked'
  /** Android asks a second time. */
  | 'refused'
  /** Only the phone's settings can change it. */
  | 'refusedForGood';

interface WifiNetwork {
  ssid: string;
  /** In MHz. Devices only know the band around 2400. */
  frequency: number;
  /** Without one any password is right. */
  password?: string;
}

/** One network that a device has stored, as the device sends it. */
export interface StoredNetwork {
  id: number;
  ssid: string;
  password?: string;
  security: string;
  connect: boolean;
}

/** What surrounds the app when a device is paired: the phone's switches, the home's Wi-Fi, the new device. */
export interface Surroundings {
  phone: {
    isBluetoothOn: boolean;
    isLocationOn: boolean;
    isWifiOn: boolean;
    /** The network that the phone has joined; empty for none. */
    ssid: string;
    permissions: Record<Permission, Grant>;
    /** No file finds room on it any more. */
    isFull: boolean;
    /** Its app store allows no comments of users; only Android phones have such stores. */
    forbidsComments: boolean;
  };
  networks: WifiNetwork[];
  newDevice: {
    uid: number;
    codeName: string;
    isInReach: boolean;
    /** The command with which the parent carries the device away. */
    leavesReachOn?: string;
    /** Another family has the device. */
    isBound: boolean;
  };
  /** The networks that the current device has stored. */
  storedNetworks: StoredNetwork[];
  /** How far an upgrade comes, in percent, before the device falls silent. */
  upgradeStallsAt?: number;
}

export const createSurroundings = (): Surroundings => ({
  phone: {
    isBluetoothOn: true,
    isLocationOn: true,
    isWifiOn: true,
    ssid: 'Tangtang-Home',
    permissions: {
      location: 'allowed',
      bluetooth: 'allowed',
      microphone: 'allowed',
      camera: 'allowed',
      photos: 'allowed',
      contacts: 'allowed',
      notifications: 'allowed',
    },
    isFull: false,
    forbidsComments: false,
  },
  networks: [
    { ssid: 'Tangtang-Home', frequency: 2437 },
    { ssid: 'Tangtang-Home-5G', frequency: 5180 },
  ],
  newDevice: { uid: 703, codeName: 'vlkk1s', isInReach: true, isBound: false },
  storedNetworks: [
    { id: 1, ssid: 'Tangtang-Home', password: 'tangtang2021', security: '2', connect: true },
    { id: 2, ssid: '外婆家', password: 'waipojia88', security: '2', connect: false },
  ],
});
