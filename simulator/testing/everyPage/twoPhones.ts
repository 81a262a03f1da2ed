import type { SentRequest } from '../../server/SimulatedServer';
import { wait } from '../openScreen';
import { addEntry } from './addEntry';
import { findDifference, readAll } from './readAll';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const MEANWHILE_MS = 5000;
const MOST_PAIRS = 12;
const NUMBERED = / \(\d+\)$/;
const LIST_OF_ENTRIES = /.\[[[{]/;

interface Change {
  name: string;
  requests: SentRequest[];
}

const nameOf = ({ way }: Step): string => way.join(' > ');

/** Where a list is written as a whole: what the other phone sends when an entry is added there, and nothing else changed. */
async function findAddition(visitor: Visitor, { way }: Step): Promise<Change | undefined> {
  await visitor.open(way);
  const isSwitch = visitor.find(way[0]!)?.role === 'switch';
  await wait(MEANWHILE_MS);
  if (isSwitch) await visitor.press(way[0]!, MEANWHILE_MS);
  const request = structuredClone(visitor.written.at(-1));
  return request && addEntry(request.body) ? { name: 'add an entry', requests: [request] } : undefined;
}

/** Both change something while the page is open here, or before this one opens it once more. */
async function changeBoth(visitor: Visitor, theirs: Change, ours: Step, opensAgain: boolean) {
  await visitor.open();
  await visitor.sendElsewhere(theirs.requests);
  await wait(MEANWHILE_MS);
  if (opensAgain) await visitor.reopen();
  const [first = ''] = ours.way;
  // After an entry has gone the second of several buttons is another one's.
  const shown = NUMBERED.test(first) ? visitor.textsBeside(first) : visitor.find(first)?.isOn;
  await visitor.pressAll(ours.way);
  await wait(MEANWHILE_MS);
  return { wish: `${shown} ${visitor.written.length}`, known: await readAll(visitor.simulator, true) };
}

/**
 * The other parent changes something while the page is open here, then this one changes something else: both hold, as if
 * the page had been opened afterwards.
 */
export async function changeOnTwoPhones(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  const changes = steps.filter(({ written }) => written.length > 0).slice(0, MOST_PAIRS);
  for (const [index, ours] of changes.entries()) {
    const other = changes.at(index - 1)!;
    const all = [
      other !== ours && { name: nameOf(other), requests: other.written },
      LIST_OF_ENTRIES.test(JSON.stringify(ours.written.map(({ body }) => body))) && (await findAddition(visitor, ours)),
    ];
    for (const theirs of all) {
      if (!theirs) continue;
      const later = await changeBoth(visitor, theirs, ours, true);
      const before = await changeBoth(visitor, theirs, ours, false);
      // Theirs has changed what ours would mean.
      if (later.wish !== before.wish) continue;
      const difference = findDifference(later.known, before.known);
      if (difference) problems.push(`they ${theirs.name}, we ${nameOf(ours)}: ${difference}`);
    }
  }
  return problems;
}
