import type { SentRequest } from '../../server/SimulatedServer';
import type { Visitor } from './Visitor';

/** What came of pressing some buttons one after the other. */
export interface Step {
  /** Their names. */
  way: string[];
  /** What the last of them has written. */
  written: SentRequest[];
  /** The buttons of the dialog, sheet or picker that it has opened. */
  answers: string[];
  opensPage: boolean;
  /** The page shows what was chosen, and has written nothing yet. */
  isDraft: boolean;
  /** A switch of the page itself was turned. */
  turned: boolean;
}

/** A button, its question, the answer, and what is asked after that. */
const DEEPEST = 4;

/** Presses every button of the page, and those of what opens over it. */
export async function surveyPage(visitor: Visitor): Promise<Step[]> {
  const steps: Step[] = [];
  await visitor.open();
  const ways = visitor.buttons.filter(({ isEnabled }) => isEnabled).map(({ name }) => [name]);
  for (const way of ways) {
    if (!(await visitor.go(way.slice(0, -1)))) continue;
    const { written } = visitor.simulator.server;
    const before = written.length;
    const shown = visitor.look;
    const name = way.at(-1)!;
    const wasOn = visitor.find(name)?.isOn;
    if (!(await visitor.press(name))) continue;
    const answers = visitor.hasOverlay ? visitor.buttons.map(({ name }) => name) : [];
    const opensPage = visitor.countPages() > 1;
    const isDraft = !opensPage && !visitor.hasOverlay && written.length === before && visitor.look !== shown;
    const { role, isOn } = visitor.find(name) ?? {};
    const turned = way.length === 1 && role === 'switch' && isOn !== wasOn;
    steps.push({ way, written: written.slice(before), answers, opensPage, isDraft, turned });
    // An answer that leaves its sheet open leads nowhere new.
    const asked = steps.find((step) => `${step.way}` === `${way.slice(0, -1)}`);
    if (way.length < DEEPEST && `${asked?.answers}` !== `${answers}`)
      ways.push(...answers.map((answer) => [...way, answer]));
  }
  return steps;
}
