import { wait } from '../openScreen';
import { travelTo } from '../travelTo';
import { showDifference } from './showDifference';
import type { Step } from './survey';
import { Visitor } from './Visitor';

/** At the device a year has just begun, on a Saturday. No full second passes while the page opens. */
const NEW_YEAR = Date.parse('2028-01-01T00:30:00.100+08:00');
const HOME = 'Asia/Shanghai';
/** There it is still Friday, and last year. */
const ABROAD = 'America/New_York';
/** What parents write to their child has the time of their own phone. */
const OWN_TIME = new Set(['ChitChatMessage']);
const ZONE = 'time.zone';
const SETTLES_MS = 500;
const MOST_WAYS = 3;

class Traveller extends Visitor {
  protected override moment = NEW_YEAR;
}

/** What the parent sees there, and what goes to the server, by the buttons that were pressed. */
async function lookFrom(zone: string, routeName: string, ways: readonly string[][]): Promise<[string, string][]> {
  travelTo(zone);
  const looks: [string, string][] = [];
  for (const way of [[], ...ways]) {
    const traveller = new Traveller(routeName);
    await traveller.open();
    // Abroad the page asks for the device's time zone first.
    await wait(SETTLES_MS);
    if (!(await traveller.pressAll(way))) continue;
    const { requests } = traveller.simulator.server;
    const asked = requests.map(({ method, path, query, body }) => JSON.stringify([method, path, query, body]));
    const sent = [...new Set(asked)].filter((request) => !request.includes(ZONE)).sort();
    looks.push([way.join(' > '), [...traveller.texts, ...sent].join('\n')]);
  }
  return looks;
}

/** A parent is abroad: the page shows and sends the same day and hours as at home. */
export async function lookFromAbroad({ routeName }: Visitor, steps: Step[]): Promise<string[]> {
  if (OWN_TIME.has(routeName)) return [];
  const writing = steps.filter(({ written }) => written.length > 0);
  const ways = writing.slice(0, MOST_WAYS).map(({ way }) => way);
  const atHome = new Map(await lookFrom(HOME, routeName, ways));
  const abroad = await lookFrom(ABROAD, routeName, ways);
  return abroad.flatMap(([way, look]) => {
    const known = atHome.get(way);
    if (known === look || known === undefined) return [];
    const [one, other] = showDifference(known, look);
    return `${way}: abroad it is "${other}", not "${one}"`;
  });
}
