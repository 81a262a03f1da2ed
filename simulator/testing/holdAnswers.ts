import type { HttpMethod } from '@/framework/host';
import type { Simulator } from '../createSimulator';
import { settle } from './openScreen';

type IsHeld = (method: HttpMethod, url: string, isWrite: boolean) => boolean;

function hold({ server }: Pick<Simulator, 'server'>, isHeld: IsHeld) {
  const request = server.request.bind(server);
  const held: (() => void)[] = [];
  server.request = async (method, url, body) => {
    const { writes } = server;
    const answer = await request(method, url, body);
    if (isHeld(method, url, server.writes > writes)) await new Promise<void>((arrive) => held.push(arrive));
    return answer;
  };
  return {
    get count(): number {
      return held.length;
    },
    /** Those that are held now, the oldest first; later ones are held again. */
    arrive: () => settle(() => held.splice(0).forEach((arrive) => arrive())),
    /** From now on answers come as usual. */
    end: () => {
      server.request = request;
      return settle(() => held.splice(0).forEach((arrive) => arrive()));
    },
  };
}

/**
 * Keeps what the server answers to some requests back, as it was at that moment, until the test lets it arrive. So an
 * answer comes after what has changed since.
 *
 *     const reads = holdAnswers(simulator, familyPaths.GET_PARENTS_TIME);
 *     // The page asks, and somebody changes something.
 *     await reads.arrive();
 */
export function holdAnswers(simulator: Pick<Simulator, 'server'>, template: string, method?: HttpMethod) {
  const ending = template.split('}').at(-1)!;
  return hold(
    simulator,
    (asked, url) => (!method || method === asked) && new URL(url, 'https://server.simulated').pathname.endsWith(ending),
  );
}

/** The same for the answers to all that changes something. */
export const holdWrites = (simulator: Pick<Simulator, 'server'>) =>
  hold(simulator, (_method, _url, isWrite) => isWrite);
