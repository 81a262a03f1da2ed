import { newestToken, renewToken } from './diskTokens';
import type { PlatformAnswer } from './platformAnswers';
import { type AccessQuery, platformCalls } from './platformCalls';

/** The net disk doesn't know the token, or no longer. */
const TOKEN_REFUSED = [-6, 110];

type Call = (query: AccessQuery, body?: object) => Promise<PlatformAnswer>;

const withNewestToken =
  (call: Call): Call =>
  async (query, ...body) => {
    const token = newestToken(query.access_token);
    const answer = await call({ ...query, access_token: token }, ...body);
    const isRefused = token !== '' && TOKEN_REFUSED.includes(answer.errno ?? 0);
    const newest = isRefused && (await renewToken(token));
    return newest ? call({ ...query, access_token: newest }, ...body) : answer;
  };

/** The net disk's open platform for pages, which can be open for longer than their token is taken. */
export const DiskPlatform = Object.fromEntries(
  Object.entries(platformCalls).map(([name, call]) => [name, withNewestToken(call as Call)]),
) as unknown as typeof platformCalls;
