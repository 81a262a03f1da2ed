import { createWorld, currentDevice, type World } from './World';

/** Named situations; they change the world, never the app. */
const changes = {
  normal: () => {},
  'signed-out': (world) => {
    Object.assign(world, { user: null, family: null, babies: [], devices: [], currentBabyId: 0, currentDeviceId: 0 });
  },
  'no-baby': (world) => {
    Object.assign(world, { babies: [], devices: [], currentBabyId: 0, currentDeviceId: 0 });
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
} satisfies Record<string, (world: World) => void>;

export type Scenario = keyof typeof changes;

export const scenarios = Object.keys(changes) as Scenario[];

export function createScenario(scenario: Scenario = 'normal'): World {
  const world = createWorld();
  const change: (world: World) => void = changes[scenario];
  change(world);
  return world;
}
