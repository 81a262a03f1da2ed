import { DeviceStatus } from '@/framework/device/DeviceStatus';
import type { BabyInfo, DeviceInfo, UserInfo } from '@/framework/host';
import { createSurroundings, type Surroundings } from './surroundings';

export interface SimulatedDeviceInfo extends DeviceInfo {
  isOnline: boolean;
  battery: number;
}

/** The family, its devices and its phone: everything that the simulated server, host and devices remember. */
export interface World extends Surroundings {
  user: UserInfo | null;
  family: { uid: number; name: string } | null;
  babies: BabyInfo[];
  currentBabyId: number;
  devices: SimulatedDeviceInfo[];
  currentDeviceId: number;
  isServerDown: boolean;
  isPhoneOnline: boolean;
  /** How long the server takes to answer, in milliseconds. */
  latency: number;
  /** Lists that the family has not filled yet are empty. */
  isEmpty: boolean;
}

export function createWorld(): World {
  return {
    user: { uid: 1001, name: '糖糖妈妈', avatarUrl: '', phoneNumber: '13800001001', vipType: 1 },
    family: { uid: 501, name: '糖糖的家' },
    babies: [
      { uid: 301, name: '糖糖', birthday: '2021-05-16 00:00:00', sex: 2, familyId: 501, familyCnt: 1 },
      { uid: 302, name: '豆豆', birthday: '2023-09-02 00:00:00', sex: 1, familyId: 501, familyCnt: 1 },
    ],
    currentBabyId: 301,
    devices: [
      { uid: 701, codeName: 'vlkk1w', swVer: '4.3.2.1', deviceName: '糖糖的故事机', isOnline: true, battery: 82 },
      { uid: 702, codeName: 'vlkx3', swVer: '1.2.0.5', deviceName: '糖糖的手表', isOnline: true, battery: 46 },
    ],
    currentDeviceId: 701,
    isServerDown: false,
    isPhoneOnline: true,
    latency: 120,
    isEmpty: false,
    ...createSurroundings(),
  };
}

export const currentBaby = (world: World): BabyInfo | undefined =>
  world.babies.find(({ uid }) => uid === world.currentBabyId);

export const currentDevice = (world: World): SimulatedDeviceInfo | undefined =>
  world.devices.find(({ uid }) => uid === world.currentDeviceId);

export function deviceStatus(world: World): { status: number; desc: string } {
  const device = currentDevice(world);
  if (!currentBaby(world)) return { status: DeviceStatus.Login, desc: '还没有添加宝贝' };
  if (!device) return { status: DeviceStatus.BabyCreated, desc: '还没有绑定设备' };
  return device.isOnline
    ? { status: DeviceStatus.DeviceOnline, desc: '设备在线' }
    : { status: DeviceStatus.DeviceBound, desc: '设备离线' };
}
