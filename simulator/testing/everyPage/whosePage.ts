import type { SentRequest } from '../../server/SimulatedServer';
import { switchChild } from '../switchChild';
import { listenToDevice } from './listenToDevice';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

/** Another child with another device, in another family. */
const OTHER_BABY = 304;
const OTHER_IDS = /(?<![\d.])(304|704|203|502)(?![\d.])/;
const AFTERWARDS_MS = 1500;
const MOST_CHOICES = 5;
/** It asks for an address to upload to; what is uploaded counts when it is saved. */
const UPLOAD = /^\/uploads\//;

const describeRequest = ({ method, path, query, body }: SentRequest) =>
  `${method} ${path} ${JSON.stringify({ ...query, ...(body as object) })}`.slice(0, 220);

/** Presses a button, and answers what of it reaches the other child or its device. */
async function findReached({ simulator }: Visitor, press: () => Promise<unknown>): Promise<string[]> {
  const { written } = simulator.server;
  const before = written.length;
  const heard = listenToDevice(simulator);
  await press();
  const sent = written.slice(before).filter(({ path }) => !UPLOAD.test(path));
  return [...sent.map(describeRequest).filter((request) => OTHER_IDS.test(request)), ...heard];
}

/** Another child is chosen on a covering page while a question, a sheet or a picker stands open; then comes the answer. */
export async function answerLate(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, answers } of steps) {
    for (const answer of answers) {
      await visitor.go(way);
      await switchChild(visitor.simulator, OTHER_BABY);
      // It was closed with what it was about.
      if (!visitor.hasOverlay) break;
      const reached = await findReached(visitor, () => visitor.press(answer, AFTERWARDS_MS));
      if (reached.length > 0) problems.push(`${way.join(' > ')} > (switch) > ${answer}: ${reached.join(', ')}`);
    }
  }
  return problems;
}

/** After the switch a page shows what it would show when opened now. */
export async function findLeftovers(visitor: Visitor): Promise<string[]> {
  await visitor.open();
  const before = new Set(visitor.texts);
  await switchChild(visitor.simulator, OTHER_BABY);
  const after = visitor.texts;
  await visitor.open([], OTHER_BABY);
  const fresh = new Set(visitor.texts);
  const leftovers = [...new Set(after)].filter((text) => before.has(text) && !fresh.has(text));
  return leftovers.length > 0 ? [`still shows ${leftovers.join(' | ').slice(0, 300)}`] : [];
}

/** What was typed and chosen on the page, but not yet saved, belongs to the first child. */
export async function saveLate(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const choices = steps.filter(({ isDraft }) => isDraft).slice(0, MOST_CHOICES);
  const prepare = async (): Promise<boolean> => {
    await visitor.open();
    let hasDraft = await visitor.fillIn();
    for (const { way } of choices) hasDraft = (await visitor.pressAll(way)) || hasDraft;
    return hasDraft;
  };
  if (!(await prepare())) return [];
  const leadsOn = new Set(
    steps.flatMap(({ way, opensPage, answers }) => (opensPage || answers.length > 0 ? way[0] : [])),
  );
  const chosen = new Set(choices.map(({ way }) => way[0]));
  const problems: string[] = [];
  for (const { name, role } of visitor.buttons) {
    if (role !== 'button' || leadsOn.has(name) || chosen.has(name)) continue;
    await prepare();
    const prepared = visitor.find(name);
    await switchChild(visitor.simulator, OTHER_BABY);
    // The page was drawn anew.
    if (!prepared || visitor.find(name)?.element !== prepared.element) continue;
    const reached = await findReached(visitor, () => visitor.press(name, AFTERWARDS_MS));
    if (reached.length === 0) continue;
    await visitor.open([], OTHER_BABY);
    const usual = await findReached(visitor, () => visitor.press(name, AFTERWARDS_MS));
    if (`${usual}` !== `${reached}`) problems.push(`(draft) > (switch) > ${name}: ${reached.join(', ')}`);
  }
  return problems;
}
