import { allBabies } from './families';
import type { World } from './World';

/** What an area remembers of a world: it comes into being when somebody first asks for it. */
export function remember<Memory>(create: (world: World) => Memory): (world: World) => Memory {
  const memories = new WeakMap<object, { memory: Memory }>();
  return (world) => {
    const known = memories.get(world.memories) ?? { memory: create(world) };
    memories.set(world.memories, known);
    return known.memory;
  };
}

type Create<Memory> = (world: World, deviceId: string) => Memory;

/** The same for each of the world's devices, or children. */
export function rememberByDevice<Memory>(
  create: Create<Memory>,
  ownerOf = (_world: World, deviceId: string): string => deviceId,
): (world: World, deviceId?: string | number) => Memory {
  const memoriesOf = remember(() => new Map<string, Memory>());
  return (world, deviceId = '') => {
    const memories = memoriesOf(world);
    const owner = ownerOf(world, String(deviceId));
    const known = memories.get(owner) ?? create(world, String(deviceId));
    memories.set(owner, known);
    return known;
  };
}

/** What is the child's and not its device's: the next device goes on with it. Without one the current child is meant. */
export const rememberByChild = <Memory>(create: Create<Memory>) =>
  rememberByDevice(create, ({ families, currentBabyId }, deviceId) => {
    const owner = allBabies(families).find(({ baby }) => baby.deviceId && String(baby.deviceId) === deviceId);
    return String(owner?.baby.babyId ?? currentBabyId);
  });
