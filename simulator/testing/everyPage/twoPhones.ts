import { settle, wait } from '../openScreen';
import { findDifference, readAll } from './readAll';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const MEANWHILE_MS = 5000;
const MOST_PAIRS = 12;

/**
 * The other parent changes something while the page is open here, then this one changes something else: both hold, as if
 * the page had been opened afterwards.
 */
export async function changeOnTwoPhones(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  const changes = steps.filter(({ written }) => written.length > 0).slice(0, MOST_PAIRS);
  if (changes.length < 2) return problems;
  for (const [index, theirs] of changes.entries()) {
    const ours = changes[(index + 1) % changes.length]!;
    const changeBoth = async (opensAgain: boolean) => {
      await visitor.open();
      const { server } = visitor.simulator;
      for (const { method, path, query, body } of theirs.written) {
        await settle(() => server.request(method, `${path}?${new URLSearchParams(query)}`, body));
      }
      await wait(MEANWHILE_MS);
      if (opensAgain) await visitor.reopen();
      const shown = visitor.find(ours.way[0]!)?.isOn;
      await visitor.pressAll(ours.way);
      await wait(MEANWHILE_MS);
      return { wish: `${shown} ${visitor.written.length}`, known: await readAll(visitor.simulator, true) };
    };
    const later = await changeBoth(true);
    const before = await changeBoth(false);
    // Theirs has changed what ours would mean.
    if (later.wish !== before.wish) continue;
    const difference = findDifference(later.known, before.known);
    if (difference) problems.push(`they ${theirs.way.join(' > ')}, we ${ours.way.join(' > ')}: ${difference}`);
  }
  return problems;
}
