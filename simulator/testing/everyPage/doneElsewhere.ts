import { wait } from '../openScreen';
import type { Step } from './survey';
import { FILL_IN, type Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;
/** Shows all families, and only closes since the app starts anew after its own device was unbound. */
const SHOWS_MORE = 'AccountFamilyCircle';

/**
 * What ends a page, such as deleting what it is about, the other parent has done before. The page doesn't stay open as if it
 * were still there.
 */
export async function finishElsewhere(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  if (visitor.routeName === SHOWS_MORE) return problems;
  // What was typed stays, although somebody has written the same.
  const ends = steps.filter(({ way, written }) => written.length > 0 && !way.includes(FILL_IN));
  for (const { way, written } of ends) {
    const last = way.at(-1)!;
    await visitor.open();
    const untouched = visitor.texts;
    await visitor.pressAll(way.slice(0, -1));
    const before = new Set([...untouched, ...visitor.texts]);
    await visitor.press(last, AFTERWARDS_MS);
    if (visitor.countPages() > 0) continue;
    await visitor.open(way.slice(0, -1));
    await visitor.sendElsewhere(written);
    await visitor.press(last);
    await wait(AFTERWARDS_MS);
    const isAsBefore = visitor.texts.every((text) => before.has(text));
    if (visitor.countPages() === 0 || !isAsBefore) continue;
    // It may only want to be confirmed once more.
    await visitor.pressAll(way);
    await wait(AFTERWARDS_MS);
    if (visitor.countPages() > 0) problems.push(`${way.join(' > ')}: stays open with what is gone`);
  }
  return problems;
}
