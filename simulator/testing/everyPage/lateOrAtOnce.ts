import { getScreenLoader, rememberRoutes } from '@/framework/entry/knownRoutes';
import type { Simulator } from '../../createSimulator';
import { showDifference } from './showDifference';
import type { Visitor } from './Visitor';

/** Each opening has others. */
const NUMBERS = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}|(?<="key":")[^"]+/g;

/** Its hint belongs to the app's own start: a page that comes later goes without. */
const HINTS_AT_START = ['CloudSpaceDetail'];

/** Takes down what the host is told and asked. */
function listen({ native }: Simulator): string[] {
  const calls: string[] = [];
  const module = native.VLKNativePlugin as unknown as Record<string, unknown>;
  for (const [name, call] of Object.entries(module)) {
    if (typeof call !== 'function') continue;
    module[name] = (...args: unknown[]) => {
      calls.push(`${name} ${JSON.stringify(args)}`.replace(NUMBERS, ''));
      return (call as (...all: unknown[]) => unknown).apply(module, args);
    };
  }
  return calls;
}

/** The page's code has to be loaded first, as when it is opened for the first time. */
function forgetCode({ phone }: Simulator): void {
  const openEntry = phone.openEntry.bind(phone);
  phone.openEntry = (entryName, routeName, params) => {
    const load = getScreenLoader(routeName);
    rememberRoutes(entryName, { [routeName]: () => load() });
    openEntry(entryName, routeName, params);
  };
}

async function open(visitor: Visitor, isFirst: boolean): Promise<Record<string, string>> {
  let calls: string[] = [];
  visitor.prepare = (simulator) => {
    calls = listen(simulator);
    if (isFirst) forgetCode(simulator);
  };
  await visitor.open();
  const { requests } = visitor.simulator.server;
  const last = new Map(calls.map((call) => [call.split(' ')[0], call]));
  return {
    shows: visitor.shown.join(' | '),
    'asks the server': requests
      .map(({ method, path, query }) => `${method} ${path} ${JSON.stringify(query)}`)
      .sort()
      .join(' '),
    'asks the host': [...new Set(calls)].sort().join(' '),
    'tells the host last': [...last.values()].sort().join(' '),
  };
}

/** Code that was loaded before draws its page at once: other things then happen first. In the end all is the same. */
export async function openAtOnce(visitor: Visitor): Promise<string[]> {
  if (HINTS_AT_START.includes(visitor.routeName)) return [];
  const late = await open(visitor, true);
  const atOnce = await open(visitor, false);
  return Object.entries(late)
    .filter(([what, before]) => before !== atOnce[what])
    .map(([what, before]) => `Late and at once it ${what} ${showDifference(before, atOnce[what]!).join(' <> ')}`);
}
