/*
 * Keeps a table of named changes, each a function that alters a World in place, and applies one of
 * them by its name. The common ones stand here, an area may bring its own, and both are flattened
 * into one map when the module loads.
 */
import { type AreaScenario, areas } from '../areas/areas';
import { reloadAccount, signIn } from './families';
import { currentDevice, type World } from './World';

type Change = (world: World) => void;

/** Named situations that matter to every area; they change the world, never the app. */
const common = {
  normal: () => {},
  'signed-out': (world) => {
    signIn(world, 0);
  },
  'no-baby': (world) => {
    world.families = [];
    world.devices = [];
    // Comes after both lists are emptied, so that it works on a world that already has no family.
    reloadAccount(world);
  },
  'device-offline': (world) => {
    const device = currentDevice(world);
    if (device) device.isOnline = false;
  },
  'server-down': (world) => {
    world.isServerDown = true;
  },
  'writes-refused': (world) => {
    world.areWritesRefused = true;
  },
  'next-page-fails': (world) => {
    world.doNextPagesFail = true;
  },
  'late-answers': (world) => {
    world.lateBy = 1500;
  },
  'reads-fail-after-writes': (world) => {
    world.doReadsFailAfterWrites = true;
  },
  'novice-guides': (world) => {
    world.isNewUser = true;
  },
  slow: (world) => {
    world.latency = 3000;
  },
  'slow-host': (world) => {
    world.hostLatency = 40;
  },
  'phone-full': (world) => {
    world.phone.isFull = true;
  },
  empty: (world) => {
    world.isEmpty = true;
  },
} satisfies Record<string, Change>;

export type Scenario = keyof typeof common | AreaScenario;

/**
 * The areas' entries follow the common ones, so an area that reuses a name replaces the common
 * change, and of two areas the later one wins.
 */
const scenarios = new Map<string, Change>(
  [common, ...areas.map((area) => area.scenarios ?? {})].flatMap((changes) => Object.entries(changes)),
);

export function enterScenario(world: World, scenario: Scenario): void {
  const change = scenarios.get(scenario);
  // A name that is not in the map is logged with the known ones, and the world stays as it is.
  if (!change) console.error(`There is no scenario ${scenario}: ${[...scenarios.keys()].join(', ')}`);
  change?.(world);
}
