/*
 * Presses each enabled switch twice on a newly opened page, first with answers and then with them
 * lost, and compares where the switch ends up.
 */
import { loseAnswers } from '../loseAnswers';
import { eachPage } from './eachPage';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 5000;

const switchesOf = (visitor: Visitor) =>
  visitor.buttons.filter(({ role, isEnabled }) => role === 'switch' && isEnabled).map(({ name }) => name);

/** What the server has done shows, whether its answer arrives or not. */
async function findProblems(visitor: Visitor): Promise<string[]> {
  const problems: string[] = [];
  await visitor.open();
  for (const name of switchesOf(visitor)) {
    await visitor.open();
    const { written } = visitor.simulator.server;
    const before = visitor.find(name)?.isOn;
    await visitor.press(name, AFTERWARDS_MS);
    const truth = visitor.find(name)?.isOn;
    // The list was taken before the press, so this relies on the server adding to that same array.
    // A switch that wrote nothing or ended as it began has nothing to compare.
    if (written.length === 0 || truth === before) continue;
    await visitor.open();
    loseAnswers(visitor.simulator);
    await visitor.press(name, AFTERWARDS_MS);
    const shown = visitor.find(name)?.isOn;
    if (shown !== truth) problems.push(`${name}: is ${truth ? 'on' : 'off'}, shows ${shown}`);
  }
  return problems;
}

eachPage(findProblems);
