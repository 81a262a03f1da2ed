import { findEntry } from '@/framework/entry/knownRoutes';
import { tellPages } from '@/framework/loading/pageNews';
import { changeAppState, followAppState } from '../appState';
import { settle, wait } from '../openScreen';
import type { Visitor } from './Visitor';

const READ_MS = 3500;
const MINUTES_AWAY_MS = 10 * 60_000;

type IsLost = (path: string) => boolean;
type Leave = (visitor: Visitor) => Promise<void>;

const pathOf = (url: string): string => url.replace(/^https?:\/\/[^/]*\/|\?.*/g, '');

/** An empty list has nothing to lose. */
const NOTHING_THERE = /木有找到/;

/** Any page that reads nothing itself. */
const ELSEWHERE = 'Example';

async function leaveForMinutes(): Promise<void> {
  await settle(() => changeAppState('background'));
  jest.setSystemTime(Date.now() + MINUTES_AWAY_MS);
  await settle(() => changeAppState('active'));
}

async function visitAnotherPage({ simulator: { phone } }: Visitor): Promise<void> {
  await settle(() => phone.openEntry(findEntry(ELSEWHERE)!, ELSEWHERE, {}));
  await settle(() => tellPages('doubt'));
  await settle(() => phone.close());
}

/** Comes back when nobody answers these. Tells which texts have gone. */
async function comeBack(visitor: Visitor, leave: Leave, isLost: IsLost): Promise<string[]> {
  await wait(READ_MS);
  const before = visitor.texts;
  const { server } = visitor.simulator;
  const request = server.request.bind(server);
  server.request = async (method, url, body) => (isLost(pathOf(url)) ? { error: 408 } : request(method, url, body));
  await leave(visitor);
  await wait(READ_MS);
  const after = visitor.texts;
  return before.filter((text) => !after.includes(text) && !NOTHING_THERE.test(text));
}

/** What is read again by itself, and in vain, leaves what was shown: all of it, or one part beside the others. */
export async function readInVain(visitor: Visitor): Promise<string[]> {
  followAppState();
  const problems: string[] = [];
  const look = async (name: string, way: string[], isLost: IsLost, leave: Leave = leaveForMinutes): Promise<void> => {
    if (!(await visitor.open(way)) || visitor.countPages() !== 1) return;
    const gone = await comeBack(visitor, leave, isLost);
    if (gone.length > 0) problems.push(`${[...way, name].join(' > ')}: lost ${gone.join(' | ').slice(0, 200)}`);
  };
  const paths = new Set<string>();
  await look('with everything', [], (path) => !paths.add(path));
  // What changes by itself, such as the time left, goes in any case.
  if (problems.length > 0) return [];
  const tabs = visitor.buttons.filter(({ role }) => role === 'tab').map(({ name }) => [name]);
  for (const way of [[], ...tabs]) await look('without a network', way, () => true);
  await look('without a network after another page', [], () => true, visitAnotherPage);
  for (const path of paths) await look(`without ${path}`, [], (asked) => asked === path);
  return problems;
}
