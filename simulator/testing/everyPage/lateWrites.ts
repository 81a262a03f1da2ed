import { VLKNativePlugin } from '@/framework/host';
import { tellPages } from '@/framework/loading/pageNews';
import { holdWrites } from '../holdAnswers';
import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';
import { OTHER_BABY } from './whosePage';

const AFTERWARDS_MS = 1500;

/**
 * Another child is chosen while the page still waits for the answer to a write: on the way back to it, or by the host. What
 * the page shows of that child stays as it is when the answer comes.
 */
export async function switchWhileSaving(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way } of steps.filter(({ written }) => written.length > 0)) {
    for (const opensAgain of [true, false]) {
      await visitor.open(way.slice(0, -1));
      const { simulator } = visitor;
      const writes = holdWrites(simulator);
      await visitor.press(way.at(-1)!);
      if (writes.count === 0) break;
      if (opensAgain) await visitor.reopen(OTHER_BABY);
      else await settle(() => VLKNativePlugin.setBabyId(OTHER_BABY));
      await wait(AFTERWARDS_MS);
      // By then the page has read anew what it was opened with.
      await settle(() => tellPages('doubt'));
      const before = visitor.shown;
      await writes.end();
      await wait(AFTERWARDS_MS);
      // What goes on elsewhere names whom it is for.
      if (visitor.countPages() > 1) continue;
      const { wait: waitText } = simulator.phone.getScreen();
      const news = visitor.shown.filter((part) => !before.includes(part) && part !== waitText);
      const name = `${way.join(' > ')} > (switch${opensAgain ? ', open again' : ''})`;
      if (news.length > 0) problems.push(`${name}: ${news.join(' | ').slice(0, 200)}`);
    }
  }
  return problems;
}
