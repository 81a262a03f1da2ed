import { loseAnswers } from '../loseAnswers';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 5000;

/** The server has done it, but its answer is lost: the page shows the same as if it had arrived. */
export async function loseEachAnswer(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written } of steps) {
    if (written.length === 0) continue;
    const last = way.at(-1)!;
    const press = async () => {
      await visitor.press(last, AFTERWARDS_MS);
      return { isOn: visitor.find(last)?.isOn, texts: visitor.texts, pages: visitor.countPages() };
    };
    await visitor.go(way.slice(0, -1));
    const before = new Set(visitor.texts);
    const truth = await press();
    await visitor.open(way.slice(0, -1));
    loseAnswers(visitor.simulator);
    const shown = await press();
    const note = (problem: string) => problems.push(`${way.join(' > ')}: ${problem}`);
    // Some are called otherwise once they were chosen.
    const isKnown = shown.isOn !== undefined && truth.isOn !== undefined;
    if (isKnown && shown.isOn !== truth.isOn)
      note(`is ${truth.isOn ? 'on' : 'off'} and shows ${shown.isOn ? 'on' : 'off'}`);
    else if (shown.pages === truth.pages) {
      const missing = truth.texts.filter((text) => !before.has(text) && !shown.texts.includes(text));
      const left = shown.texts.filter((text) => before.has(text) && !truth.texts.includes(text));
      if (missing.length + left.length > 0) note(`still shows "${left.join(' ')}", not "${missing.join(' ')}"`);
    }
  }
  return problems;
}
