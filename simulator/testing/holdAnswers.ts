import type { HttpMethod } from '@/framework/host';
import type { Simulator } from '../createSimulator';
import { settle } from './openScreen';

/**
 * Keeps what the server answers to some requests back, as it was at that moment, until the test lets it arrive. So an
 * answer comes after what has changed since.
 *
 *     const reads = holdAnswers(simulator, familyPaths.GET_PARENTS_TIME);
 *     // The page asks, and somebody changes something.
 *     await reads.arrive();
 */
export function holdAnswers({ server }: Pick<Simulator, 'server'>, template: string, method?: HttpMethod) {
  const ending = template.split('}').at(-1)!;
  const request = server.request.bind(server);
  const held: (() => void)[] = [];
  server.request = async (asked, url, body) => {
    const answer = await request(asked, url, body);
    const { pathname } = new URL(url, 'https://server.simulated');
    if (pathname.endsWith(ending) && (!method || method === asked)) {
      await new Promise<void>((arrive) => held.push(arrive));
    }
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
