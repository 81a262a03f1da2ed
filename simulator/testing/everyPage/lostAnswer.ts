import { loseAnswers } from '../loseAnswers';
import { wait } from '../openScreen';
import { findDifference, readAll } from './readAll';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 5000;

/** How things stand after the last button of a way. */
async function finish(visitor: Visitor, name: string) {
  await visitor.press(name, AFTERWARDS_MS);
  return {
    isOn: visitor.find(name)?.isOn,
    texts: visitor.texts,
    place: `${visitor.countPages()} ${visitor.hasOverlay}`,
  };
}

type End = Awaited<ReturnType<typeof finish>>;

/** What the page shows otherwise than it is. */
function compare(before: Set<string>, truth: End, shown: End): string | undefined {
  const isKnown = shown.isOn !== undefined && truth.isOn !== undefined;
  if (isKnown && shown.isOn !== truth.isOn) return `is ${truth.isOn ? 'on, shows off' : 'off, shows on'}`;
  const missing = truth.texts.filter((text) => !before.has(text) && !shown.texts.includes(text));
  const left = shown.texts.filter((text) => before.has(text) && !truth.texts.includes(text));
  const isSame = missing.length + left.length === 0;
  return isSame ? undefined : `shows "${left.join(' ')}", not "${missing.join(' ')}"`;
}

/** What a second try does on top of the first. */
async function tryAgain(visitor: Visitor, way: string[]): Promise<string | undefined> {
  const once = await readAll(visitor.simulator);
  if (!(await visitor.press(way.at(-1)!))) await visitor.pressAll(way);
  await wait(AFTERWARDS_MS);
  const difference = findDifference(once, await readAll(visitor.simulator));
  return difference && `is done twice, unless callOnce has a find: ${difference}`;
}

/**
 * The server has done it, but its answer is lost. The page then shows the same as if it had arrived. Where it still offers
 * to do it, a second try does nothing new.
 */
export async function loseEachAnswer(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written } of steps) {
    if (written.length === 0) continue;
    const last = way.at(-1)!;
    await visitor.go(way.slice(0, -1));
    const before = new Set(visitor.texts);
    const truth = await finish(visitor, last);
    await visitor.open(way.slice(0, -1));
    loseAnswers(visitor.simulator);
    const shown = await finish(visitor, last);
    const isElsewhere = shown.place !== truth.place;
    const found = [isElsewhere ? undefined : compare(before, truth, shown)];
    if (isElsewhere || (found[0] && shown.isOn === undefined)) found.push(await tryAgain(visitor, way));
    for (const problem of found) if (problem) problems.push(`${way.join(' > ')}: ${problem}`);
  }
  return problems;
}
