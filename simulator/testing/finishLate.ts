import type { HttpMethod } from '@/framework/host';
import type { Simulator } from '../createSimulator';

/**
 * The server does what the next request of this kind asks for only after so many milliseconds. After half a minute the host
 * has given the request up.
 *
 *     finishLate(simulator, 'POST', 33_000);
 */
export function finishLate({ server }: Pick<Simulator, 'server'>, method: HttpMethod, milliseconds: number): void {
  const request = server.request.bind(server);
  server.request = async (asked, url, body) => {
    if (asked === method) {
      server.request = request;
      await new Promise((resolve) => setTimeout(resolve, milliseconds));
    }
    return request(asked, url, body);
  };
}
