import type { HttpMethod, ServerCalls, TransportCallback } from '@/framework/host/HostModules';
import { type Simulation, speak } from './Simulation';

/** Then the host gives up. The server, which knows nothing of that, may still do what it was asked for. */
const PATIENCE_MS = 30_000;

/** Requests to the maker's server and to others. */
export function createServerCalls(simulation: Simulation): ServerCalls {
  async function send(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): Promise<void> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const silence = new Promise<{ error: number; answer?: unknown }>((resolve) => {
      timer = setTimeout(() => resolve({ error: 408 }), PATIENCE_MS);
    });
    const { error, answer } = await Promise.race([simulation.server.request(method, url, body), silence]);
    clearTimeout(timer);
    callback(error, speak(simulation, answer));
  }
  const toMaker = (method: HttpMethod, url: string, body: unknown, callback: TransportCallback) =>
    void send(method, url, body, callback);
  const toOthers = (method: HttpMethod, url: string, _host: string, body: unknown, callback: TransportCallback) =>
    void send(method, url, body, callback);
  return {
    httpRequest: toMaker,
    netApiRequest: toMaker,
    netOutApiRequest: toOthers,
    netOutMultipartRequest: toOthers,
    isDemo: async () => false,
  };
}
