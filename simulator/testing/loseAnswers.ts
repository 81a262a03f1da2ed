import type { Simulator } from '../createSimulator';

/**
 * The server does what the next write asks for, but its answer never arrives. Neither do those to some requests that
 * follow.
 *
 *     loseAnswers(simulator);
 *     await tap('确定激活');
 */
export function loseAnswers({ server }: Pick<Simulator, 'server'>, following = 0): void {
  const request = server.request.bind(server);
  let left = following;
  let isLost = false;
  server.request = async (method, url, body) => {
    if (isLost && left-- > 0) return { error: 408 };
    const { writes } = server;
    const answer = await request(method, url, body);
    // Some only read with a POST.
    if (server.writes === writes || isLost) return answer;
    isLost = true;
    return { error: 408 };
  };
}
