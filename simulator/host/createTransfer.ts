import type { TransferClient } from '@/framework/host';
import type { SimulatedServer } from '../server/SimulatedServer';
import { pause } from '../world/pause';
import type { MemoryFiles } from './MemoryFiles';

const STEPS = 5;

/** Takes as long as the network does and reports the progress on the way. */
async function travel(server: SimulatedServer, size: number, onProgress?: (done: number, total: number) => void) {
  for (let step = 1; step <= STEPS; step++) {
    await pause(server.world.latency / STEPS);
    onProgress?.(Math.round((size * step) / STEPS), size);
  }
}

const isOffline = ({ world }: SimulatedServer): boolean => world.isServerDown || !world.isPhoneOnline;

/** Object storage and media addresses: any file can be fetched, and an upload is answered with its key. */
export function createTransfer(server: SimulatedServer, files: MemoryFiles): TransferClient {
  return {
    async download({ url, path, onProgress }) {
      if (isOffline(server)) throw new Error('offline');
      const content = await server.readMedia(url);
      await travel(server, content.size, onProgress);
      if (!path) return { status: 200, text: await content.text() };
      files.store(path, content);
      return { status: 200, path };
    },

    async upload({ url, form, onProgress, signal }) {
      if (isOffline(server)) throw new Error('offline');
      await travel(server, 200_000, onProgress);
      if (signal?.aborted) throw new Error('aborted');
      const { uri } = Object.values(form).find((part) => typeof part === 'object') ?? { uri: '' };
      server.requests.push({ method: 'POST', path: url, query: {}, body: form });
      if (!form.token) return { status: 401, text: JSON.stringify({ error: 'bad token' }) };
      const key = typeof form.key === 'string' ? form.key : `upload-${Date.now()}-${server.requests.length}`;
      // What was picked in a browser is no file.
      const content = uri.startsWith('file:') ? files.open(uri) : await server.readMedia(uri);
      if (content) server.uploads.set(key, content);
      return { status: 200, text: JSON.stringify({ key, hash: `hash-${key}` }) };
    },
  };
}
