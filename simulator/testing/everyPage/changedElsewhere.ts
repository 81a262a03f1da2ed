import { findEntry } from '@/framework/entry/knownRoutes';
import { tellOthers } from '@/framework/loading/pageNews';
import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;

/** Any page that writes nothing itself. */
const ELSEWHERE = 'Example';

/**
 * What the page could change itself is changed on one that covers it. When it is seen again, it shows nothing of before,
 * unless it would have kept that when it had been changed there.
 */
export async function changeElsewhere(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written } of steps.filter((step) => step.written.length > 0)) {
    await visitor.open();
    const before = visitor.shown;
    const { phone } = visitor.simulator;
    await settle(() => phone.openEntry(findEntry(ELSEWHERE)!, ELSEWHERE, {}));
    await visitor.sendElsewhere(written);
    await settle(() => tellOthers({ belongsTo: '' }, Promise.resolve()));
    await settle(() => phone.close());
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
