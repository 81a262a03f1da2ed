import type { HttpMethod, ServerCalls, TransportCallback } from '@/framework/host/HostModules';
import { type Simulation, speak } from './Simulation';

/** Requests to the maker's server and to others. */
export function createServerCalls(simulation: Simulation): ServerCalls {
  async function send(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): Promise<void> {
    const { error, answer } = await simulation.server.request(method, url, body);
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
