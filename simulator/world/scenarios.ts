import { createMember, FATHER, reloadAccount, signIn } from './families';
import { setDevices } from '../areas/settings/firstSettings';
import { createWorld, currentDevice, type World } from './World';

/** Named situations; they change the world, never the app. */
const changes = {
  normal: () => {},
  'signed-out': (world) => {
    signIn(world, 0);
    world.devices = [];
  },
  'no-baby': (world) => {
    world.families = [];
    world.devices = [];
    reloadAccount(world);
  },
  'device-offline': (world) => {
    const device = currentDevice(world);
    if (device) device.isOnline = false;
  },
  'server-down': (world) => {
    world.isServerDown = true;
  },
  slow: (world) => {
    world.latency = 3000;
  },
  empty: (world) => {
    world.isEmpty = true;
  },

  /** The father has asked to join: the mother can agree. */
  'join-request': (world) => {
    world.families[0]!.members.push(createMember(FATHER, { isWho: '爸爸', status: 'apply' }));
  },
  /** The father's phone, before he belongs to any family. */
  'second-parent': (world) => signIn(world, FATHER),
  /** The father's phone, once the mother has agreed. */
  'ordinary-member': (world) => {
    world.families[0]!.members.push(createMember(FATHER, { isWho: '爸爸' }));
    signIn(world, FATHER);
  },

  'pairing-wrong-password': (world) => {
    world.networks[0]!.password = 'tangtang2021';
  },
  'pairing-5g-network': (world) => {
    world.phone.ssid = 'Tangtang-Home-5G';
  },
  'pairing-out-of-reach': (world) => {
    world.newDevice.leavesReachOn = 'wifiInfo';
  },
  'pairing-no-device': (world) => {
    world.newDevice.isInReach = false;
  },
  'pairing-already-bound': (world) => {
    world.newDevice.isBound = true;
  },
  'pairing-bluetooth-off': (world) => {
    world.phone.isBluetoothOn = false;
  },
  'pairing-permission-refused': (world) => {
    world.phone.arePermissionsRefused = true;
  },
  'upgrade-weak-network': (world) => {
    world.upgradeStallsAt = 35;
  },
  'upgrade-low-battery': (world) => {
    const device = currentDevice(world);
    if (device) device.battery = 12;
  },
} satisfies Record<string, (world: World) => void>;

export type Scenario = keyof typeof changes;

export const scenarios = Object.keys(changes) as Scenario[];

export function createScenario(scenario: Scenario = 'normal'): World {
  const world = createWorld();
  const change: (world: World) => void = changes[scenario];
  change(world);
  setDevices(world);
  return world;
}
