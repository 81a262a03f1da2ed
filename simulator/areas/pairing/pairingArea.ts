/*
 * Joins the answers and device commands of pairing into one area and adds scenarios and example
 * parameters for its pages. A scenario is a function that changes the world in place, and the
 * handlers and commands read the changed fields later, while they work. The two upgrade scenarios
 * concern a device that the family already has, the others the phone, the network or the new
 * device.
 */
import { currentDevice, type World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { answerPairing } from './binding';
import { addUpgradeCommands } from './upgradeCommands';

const scenarios = {
  'pairing-wrong-password': (world: World) => {
    // The first network has to exist here, as the assertion skips the check.
    world.networks[0]!.password = 'tangtang2021';
  },
  'pairing-5g-network': (world: World) => {
    world.phone.ssid = 'Tangtang-Home-5G';
  },
  'pairing-out-of-reach': (world: World) => {
    world.newDevice.leavesReachOn = 'wifiInfo';
  },
  'pairing-no-device': (world: World) => {
    world.newDevice.isInReach = false;
  },
  'pairing-already-bound': (world: World) => {
    // Makes isNewDeviceBound true whatever the families have, so a right code is answered with
    // 10020.
    world.newDevice.isBound = true;
  },
  'pairing-bluetooth-off': (world: World) => {
    world.phone.isBluetoothOn = false;
  },
  'pairing-permission-refused': (world: World) => {
    Object.assign(world.phone.permissions, { location: 'refusedForGood', bluetooth: 'refusedForGood' });
  },
  'upgrade-weak-network': (world: World) => {
    // The download reports 5, 20 and 35, then goes silent, because the next step, 50, is above
    // this limit.
    world.upgradeStallsAt = 35;
  },
  'upgrade-low-battery': (world: World) => {
    const device = currentDevice(world);
    if (device) device.battery = 12;
  },
};

export const pairingArea = {
  answers: [answerPairing],
  commands: [addUpgradeCommands],
  scenarios,
  exampleParams: {
    ConfigWifiConnect: { codeName: 'vlky1', babyId: '' },
    ConfigDeviceGuide: {
      action: 'bleBind',
      codeName: 'vlky1',
      wifiInfo: { ssid: 'Tangtang-Home', password: 'tangtang2021' },
    },
    ConfigPairing: { action: 'bleBind', wifiInfo: { ssid: 'Tangtang-Home', password: 'tangtang2021' } },
    ConfigX3Upgrade: { action: 'bleBind', codeName: 'vlkx3' },
    ConfigIntro: {
      action: 'upgrade',
      ext: JSON.stringify({ url: 'https://files.velko.example/y1/4.4.0.1.zip', version: '4.4.0.1', md5: 'a1b2' }),
    },
  },
} satisfies SimulatedArea;
