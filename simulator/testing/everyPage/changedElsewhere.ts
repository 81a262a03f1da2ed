import { findEntry } from '@/framework/entry/knownRoutes';
import { tellOthers } from '@/framework/loading/pageNews';
import type { SentRequest } from '../../server/SimulatedServer';
import { changeAppState, followAppState } from '../appState';
import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;

/** Any page that writes nothing itself. */
const ELSEWHERE = 'Example';

const MINUTES_AWAY_MS = 10 * 60_000;

type Change = (visitor: Visitor, written: readonly SentRequest[]) => Promise<void>;

/** On a page that covers this one. */
const changeAbove: Change = async (visitor, written) => {
  const { phone } = visitor.simulator;
  await settle(() => phone.openEntry(findEntry(ELSEWHERE)!, ELSEWHERE, {}));
  await visitor.sendElsewhere(written);
  await settle(() => tellOthers({ belongsTo: '' }, Promise.resolve()));
  await settle(() => phone.close());
};

/** By the other parent, while the phone lies in a bag. */
const changeWhileAway: Change = async (visitor, written) => {
  await settle(() => changeAppState('background'));
  await visitor.sendElsewhere(written);
  jest.setSystemTime(Date.now() + MINUTES_AWAY_MS);
  await settle(() => changeAppState('active'));
};

/**
 * What the page could change itself is changed otherwise. When it is seen again, it shows nothing of before, unless it
 * would have kept that when it had been changed there.
 */
async function findStale(visitor: Visitor, steps: Step[], change: Change): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written } of steps.filter((step) => step.written.length > 0)) {
    await visitor.open();
    const before = visitor.shown;
    await change(visitor, written);
    await wait(AFTERWARDS_MS);
    const shown = visitor.shown;
    await visitor.reopen();
    await wait(AFTERWARDS_MS);
    const fresh = visitor.shown;
    // What is gone can't be read anew: what was known of it stays.
    if (fresh.includes('重新加载')) continue;
    const old = shown.filter((part) => before.includes(part) && !fresh.includes(part));
    if (old.length === 0) continue;
    await visitor.open(way);
    await wait(AFTERWARDS_MS);
    const kept = visitor.shown;
    const stale = old.filter((part) => !kept.includes(part));
    if (stale.length > 0) problems.push(`${way.join(' > ')}: still ${stale.join(' | ').slice(0, 200)}`);
  }
  return problems;
}

export const changeElsewhere = (visitor: Visitor, steps: Step[]) => findStale(visitor, steps, changeAbove);

/** Who else likes a comment, and the wheels of a time, which begin with the present minute. */
const MAY_WAIT = /: still (点赞|\d+分)/;

export async function comeBackLater(visitor: Visitor, steps: Step[]): Promise<string[]> {
  followAppState();
  const problems = await findStale(visitor, steps, changeWhileAway);
  return problems.filter((problem) => !MAY_WAIT.test(problem));
}
