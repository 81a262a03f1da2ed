import type { Simulator } from '../../createSimulator';
import type { SentRequest } from '../../server/SimulatedServer';
import { settle } from '../openScreen';
import { showDifference } from './showDifference';

/** Who asks: the mother, about her first child. */
const IDS: Record<string, string> = { userId: '1001', deviceId: '701', babyId: '301', familyId: '501' };
/** Each answer there has ids of its own. */
const ALWAYS_NEW = /^\/?stores\/service\/detail/;
const EVENING = new Date(2027, 0, 6, 20, 0);
/** Moments, the ids that the server gives to what is new, and what the device has yet to apply. */
const PASSING = /\b1[78]\d{11}\b|\d{4}-\d\d-\d\d \d\d:\d\d:\d\d|(?<=Id":|uid":)9\d\d\b|(?<="waiting":)\w+/g;

type Answers = Map<string, string>;

/** What the server answers to all that the page has asked, and otherwise to whatever names nobody else. */
export const readAll = ({ server }: Simulator, isOnlyAsked = false): Promise<Answers> =>
  settle(async () => {
    const now = Date.now();
    // What is told about the last days is the same at every moment.
    jest.setSystemTime(EVENING);
    const answers: Answers = new Map();
    const ask = async ({ method, path, query, body }: SentRequest) => {
      const name = [method, path, query, body].map((part) => JSON.stringify(part)).join(' ');
      if (answers.has(name)) return;
      const answer = await server.request(method, `${path}?${new URLSearchParams(query)}`, body);
      answers.set(name, JSON.stringify(answer).replace(PASSING, '…'));
    };
    const writes = new Set(server.written.map(({ method, path }) => `${method} ${path}`));
    // Files go to another server.
    const isRead = ({ method, path }: SentRequest) => path.startsWith('/') && !writes.has(`${method} ${path}`);
    const asked = server.requests.filter(isRead);
    for (const request of asked) await ask(request);
    for (const template of isOnlyAsked ? [] : server.readable) {
      const path = template.replace(/:(\w+)/g, (placeholder, name: string) => IDS[name] ?? placeholder);
      if (!path.includes(':') && !ALWAYS_NEW.test(path))
        await ask({ method: 'GET', path, query: IDS, body: undefined });
    }
    jest.setSystemTime(now);
    return answers;
  });

/** The first thing that the server knows otherwise; nothing when all is the same. */
export function findDifference(expected: Answers, known: Answers): string | undefined {
  for (const [address, answer] of expected) {
    const other = known.get(address);
    if (other === undefined || other === answer) continue;
    const [wanted, found] = showDifference(answer, other);
    return `${address.split('"')[3]} has "${found}", not "${wanted}"`;
  }
  return undefined;
}
