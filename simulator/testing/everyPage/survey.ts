import type { SentRequest } from '../../server/SimulatedServer';
import { wait } from '../openScreen';
import { ENTER, FILL_IN, type Visitor } from './Visitor';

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
  isChoice: boolean;
  /** The last button saves what was chosen and typed before it. */
  savesDraft: boolean;
}

/** Some wait whether more is chosen before they write. */
const MORE_MS = 2500;
/** A button, its question, the answer, and what is asked after that. */
const DEEPEST = 4;
const MOST_CHOICES = 4;

/** Presses these buttons, and those of what opens over the page, each after what was prepared. */
async function pressEach(visitor: Visitor, names: string[], prepared: string[] = []): Promise<Step[]> {
  const steps: Step[] = [];
  const ways = names.map((name) => [...prepared, name]);
  for (const way of ways) {
    if (!(await visitor.go(way.slice(0, -1)))) continue;
    const role = visitor.find(way.at(-1)!)?.role;
    const asked = visitor.hasOverlay ? visitor.buttons : [];
    const { requests } = visitor.simulator.server;
    const before = { written: visitor.written.length, requests: requests.length };
    if (!(await visitor.press(way.at(-1)!))) continue;
    const answers = visitor.hasOverlay ? visitor.buttons.map(({ name }) => name) : [];
    const opensPage = visitor.countPages() > 1;
    const isChanged = visitor.countPages() === 1 && !visitor.hasOverlay && !visitor.isUntouched;
    // What loads anew at once is a filter and nothing to save.
    const isChoice = isChanged && (requests.length === before.requests || role === 'switch');
    if (isChoice) await wait(MORE_MS);
    const written = visitor.written.slice(before.written);
    const savesDraft = prepared.length > 0 && way.length === prepared.length + 1;
    steps.push({ way, written, answers, opensPage, isChoice: isChoice && written.length === 0, savesDraft });
    // An answer can leave its sheet open, with others that weren't there before.
    const isSameSheet = asked.some(({ name, element }) => visitor.find(name)?.element === element);
    const next = isSameSheet ? answers.filter((answer) => !asked.some(({ name }) => name === answer)) : answers;
    if (way.length < prepared.length + DEEPEST) ways.push(...next.map((answer) => [...way, answer]));
  }
  return steps;
}

/** Presses every button of the page; then fills the page in, and presses those that might save it. */
export async function surveyPage(visitor: Visitor): Promise<Step[]> {
  await visitor.open();
  const steps = await pressEach(
    visitor,
    visitor.buttons.filter(({ isEnabled }) => isEnabled).map(({ name }) => name),
  );
  await visitor.open();
  const prepared: string[] = [];
  for (const { way } of steps.filter(({ isChoice }) => isChoice).slice(0, MOST_CHOICES)) {
    if (await visitor.pressAll(way)) prepared.push(...way);
  }
  if (await visitor.fillIn()) prepared.push(FILL_IN);
  if (prepared.length === 0) return steps;
  const otherwise = new Set(
    steps.flatMap((step) => (step.opensPage || step.answers.length + step.written.length > 0 ? step.way[0] : [])),
  );
  const savers = visitor.buttons.filter(({ name, role }) => role === 'button' && !otherwise.has(name));
  const names = savers.map(({ name }) => name).filter((name) => !prepared.includes(name));
  return [...steps, ...(await pressEach(visitor, [...names, ENTER], prepared))];
}
