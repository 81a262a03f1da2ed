import type { World } from '../world/World';

/** What an area knows to stand behind a call of the host; without one the device plays the content itself. */
export async function findPushed(world: World, call: string, content: object): Promise<readonly object[]> {
  const { areas } = await import('../areas/areas');
  for (const { pushes } of areas) {
    const tracks = pushes?.[call]?.(content as never, world) ?? [];
    if (tracks.length > 0) return tracks;
  }
  return [(content as { content?: object }).content ?? content];
}
