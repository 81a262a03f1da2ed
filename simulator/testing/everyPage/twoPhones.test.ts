/*
 * Turns each usable switch of a page by itself to learn its requests, then replays those of one
 * switch straight to the server while the page is open, and presses another switch there. When the
 * page has been opened again, both have to stand as they did when turned alone.
 */
import type { SentRequest } from '../../server/SimulatedServer';
import { settle, wait } from '../openScreen';
import { eachPage } from './eachPage';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 1000;
const MEANWHILE_MS = 5000;

interface Turned {
  name: string;
  isOn: boolean | undefined;
  requests: SentRequest[];
}

/** What turning a switch sends to the server, and how it stands afterwards. */
async function turnEach(visitor: Visitor): Promise<Turned[]> {
  await visitor.open();
  const turned: Turned[] = [];
  for (const { name, role, isEnabled, isOn: before } of visitor.buttons) {
    if (role !== 'switch' || !isEnabled) continue;
    await visitor.open();
    await visitor.press(name, AFTERWARDS_MS);
    // A copy, as the next switch starts from a page opened anew.
    const requests = [...visitor.simulator.server.written];
    const isOn = visitor.find(name)?.isOn;
    // A switch that writes nothing, or stands as before, can't show whether a change was kept.
    if (requests.length > 0 && isOn !== before) turned.push({ name, isOn, requests });
  }
  return turned;
}

/** The other parent turns one switch of the page that is open here, then this one turns another: both are turned. */
async function findProblems(visitor: Visitor): Promise<string[]> {
  const problems: string[] = [];
  const switches = await turnEach(visitor);
  if (switches.length < 2) return problems;
  for (const [index, theirs] of switches.entries()) {
    // The next one, and the first after the last: three switches give the pairs 1 and 2, 2 and 3,
    // 3 and 1. With a single switch it would be its own partner.
    const ours = switches[(index + 1) % switches.length]!;
    await visitor.open();
    const { server } = visitor.simulator;
    for (const { method, path, query, body } of theirs.requests) {
      await settle(() => server.request(method, `${path}?${new URLSearchParams(query)}`, body));
    }
    await wait(MEANWHILE_MS);
    await visitor.press(ours.name, AFTERWARDS_MS);
    await visitor.openAgain();
    for (const { name, isOn } of [theirs, ours]) {
      const shown = visitor.find(name)?.isOn;
      if (shown !== isOn) problems.push(`they ${theirs.name}, we ${ours.name}: ${name} shows ${shown}, not ${isOn}`);
    }
  }
  return problems;
}

eachPage(findProblems);
