import { DeviceStatus } from '@/framework/device/DeviceStatus';
import type { DeviceInfo, UserInfo } from '@/framework/host';
import { createFamilies, createPeople, currentBaby, type Family, MOTHER } from './families';
import { createPlays, type Play } from './plays';
import { SettingValues } from './SettingValues';
import { createSurroundings, type Surroundings } from './surroundings';

export interface SimulatedDeviceInfo extends DeviceInfo {
  isOnline: boolean;
  /** When it last reported before it left or joined the network. */
  lastSeen?: number;
  battery: number;
  isCharging?: boolean;
}

/** The family, its devices and its phone: everything that the simulated server, host and devices remember. */
export interface World extends Surroundings {
  user: UserInfo | null;
  /** Everybody who can sign in. */
  people: UserInfo[];
  /** All families that the server knows, also those of others. */
  families: Family[];
  /** The family and the baby that the user has chosen last. */
  family: { uid: number; name: string } | null;
  currentBabyId: number;
  devices: SimulatedDeviceInfo[];
  currentDeviceId: number;
  plays: Play[];
  /** How long the devices have lived since the world began. */
  secondsPassed: number;
  /** What the parents have set for each device, by the names of the settings. */
  settingValues: SettingValues;
  isServerDown: boolean;
  /** The server answers what is read, and refuses to change anything. */
  areWritesRefused: boolean;
  /** Of a list, each page after the first fails when it is asked for the first time. */
  doNextPagesFail: boolean;
  /** Every second answer of an address comes so many milliseconds later than usual, and after newer ones. */
  lateBy: number;
  /** After something was changed, each address can't be read when it is first asked again. */
  doReadsFailAfterWrites: boolean;
  isPhoneOnline: boolean;
  /** How long the server takes to answer, in milliseconds. */
  latency: number;
  /** How long the host takes to answer a call. */
  hostLatency: number;
  /** Nobody has shown the user the app yet: novice guides are due. */
  isNewUser: boolean;
  /** Lists that the family has not filled yet are empty. */
  isEmpty: boolean;
  /** What is new in the account gets the next one. */
  lastId: number;
  /** What the areas remember hangs on this. */
  memories: object;
}

export function createWorld(): World {
  const people = createPeople();
  const now = Date.now();
  // They are many, and few pages ask for them.
  let plays: Play[] | undefined;
  return {
    user: people.find(({ uid }) => uid === MOTHER) ?? null,
    people,
    families: createFamilies(),
    family: { uid: 501, name: '糖糖' },
    currentBabyId: 301,
    devices: [
      { uid: 701, codeName: 'vlkk1w', swVer: '4.3.2.1', deviceName: '糖糖的手表', isOnline: true, battery: 82 },
      { uid: 702, codeName: 'vlkk1s', swVer: '4.3.1.0', deviceName: '糖糖的故事机', isOnline: true, battery: 46 },
      { uid: 704, codeName: 'vlkd1s', swVer: '4.1.0.2', deviceName: '乐乐的读书机', isOnline: true, battery: 64 },
    ],
    currentDeviceId: 701,
    get plays() {
      return (plays ??= [701, 702, 704].flatMap((deviceId, index) => createPlays(deviceId, index * 4, now)));
    },
    set plays(played) {
      plays = played;
    },
    secondsPassed: 0,
    settingValues: new SettingValues(),
    isServerDown: false,
    areWritesRefused: false,
    doNextPagesFail: false,
    lateBy: 0,
    doReadsFailAfterWrites: false,
    isPhoneOnline: true,
    latency: 120,
    hostLatency: 0,
    isNewUser: false,
    isEmpty: false,
    lastId: 900,
    memories: {},
    ...createSurroundings(),
  };
}

/** Everything is as on the first day. */
export function startAnew(world: World): void {
  const { first } = world.settingValues;
  Object.assign(world, createWorld());
  Object.assign(world.settingValues.first, first);
}

export { currentBaby };

export const currentDevice = (world: World): SimulatedDeviceInfo | undefined =>
  world.devices.find(({ uid }) => uid === world.currentDeviceId);

export function deviceStatus(world: World): { status: number; desc: string } {
  const device = currentDevice(world);
  if (!currentBaby(world)) return { status: DeviceStatus.Login, desc: '还没有添加宝贝' };
  if (!device) return { status: DeviceStatus.BabyCreated, desc: '还没有绑定设备' };
  return device.isOnline
    ? { status: DeviceStatus.DeviceOnline, desc: '在线' }
    : { status: DeviceStatus.DeviceBound, desc: '设备离线' };
}
