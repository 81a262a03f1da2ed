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

/** The same for each of the world's devices, or children. */
export function rememberByDevice<Memory>(
  create: (world: World, deviceId: string) => Memory,
): (world: World, deviceId?: string | number) => Memory {
  const devicesOf = remember(() => new Map<string, Memory>());
  return (world, deviceId = '') => {
    const devices = devicesOf(world);
    const id = String(deviceId);
    const known = devices.get(id) ?? create(world, id);
    devices.set(id, known);
    return known;
  };
}
