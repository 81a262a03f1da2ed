import { act } from '@testing-library/react-native';
import { VLKNativePlugin } from '@/framework/host';
import { isOwnThing } from '@/framework/screen/ownThings';
import { loadExampleParams } from '../../phone/loadExampleParams';
import type { SentRequest } from '../../server/SimulatedServer';
import { settle, wait } from '../openScreen';
import { slowHost } from '../slowHost';
import { switchChild } from '../switchChild';
import { listenToDevice } from './listenToDevice';
import { OWN_PAGES } from './ownPages';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

/** Another child with another device, in another family. */
export const OTHER_BABY = 304;
const OTHER_IDS = /(?<![\d.])(304|704|203|502)(?![\d.])/;
const AFTERWARDS_MS = 1500;

const describeRequest = ({ method, path, query, body }: SentRequest) =>
  `${method} ${path} ${JSON.stringify({ ...query, ...(body as object) })}`.slice(0, 220);

/** Presses a button, and answers what of it reaches the other child or its device. */
async function findReached(visitor: Visitor, press: () => Promise<unknown>): Promise<string[]> {
  const before = visitor.written.length;
  const heard = listenToDevice(visitor.simulator);
  await press();
  const sent = visitor.written.slice(before).map(describeRequest);
  return [...sent.filter((request) => OTHER_IDS.test(request)), ...heard];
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

/** The page opens once more, and the child changes before the host has told who is in use. */
async function switchAsItOpens({ simulator, routeName }: Visitor): Promise<void> {
  const { phone } = simulator;
  const [layer] = phone.getScreen().layers;
  if (layer?.kind !== 'entry') return;
  await settle(() => phone.close(layer.tag));
  slowHost(simulator);
  await act(() => phone.openEntry(layer.entryName, routeName, layer.props.routeParams));
  await wait(20);
  VLKNativePlugin.setBabyId(OTHER_BABY);
  await wait(AFTERWARDS_MS);
  await wait(AFTERWARDS_MS);
}

/** Which pages close is written down, since a line too few in a page would change nothing else. */
async function findUnlisted(visitor: Visitor): Promise<string[]> {
  const { routeName } = visitor;
  const params = (await loadExampleParams())[routeName] ?? {};
  const isListed = OWN_PAGES.includes(routeName);
  const isClosed = visitor.countPages() === 0;
  if (isListed && !isClosed) return ["After the switch it still stands there, with what is the first child's own"];
  const isToList = isClosed && !isListed && !Object.entries(params).some(isOwnThing);
  return isToList ? ['It closes after a switch: add it to ownPages.ts, so that this stays so'] : [];
}

/** After the switch a page shows what it would show when opened now. */
export async function findLeftovers(visitor: Visitor): Promise<string[]> {
  await visitor.open();
  const before = new Set(visitor.texts);
  await switchChild(visitor.simulator, OTHER_BABY);
  const unlisted = await findUnlisted(visitor);
  const after = visitor.texts;
  await visitor.open();
  await switchAsItOpens(visitor);
  const afterOpening = visitor.texts;
  await visitor.open([], OTHER_BABY);
  const fresh = new Set(visitor.texts);
  const tell = (texts: string[], when: string) => {
    const leftovers = [...new Set(texts)].filter((text) => before.has(text) && !fresh.has(text));
    return leftovers.length > 0 ? [`${when} it still shows ${leftovers.join(' | ').slice(0, 300)}`] : [];
  };
  return [...unlisted, ...tell(after, 'After the switch'), ...tell(afterOpening, 'Opened during the switch')];
}

/** What was typed and chosen on the page, but not yet saved, belongs to the first child. */
export async function saveLate(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way } of steps.filter(({ savesDraft, written }) => savesDraft && written.length > 0)) {
    const draft = way.slice(0, -1);
    const save = way.at(-1)!;
    await visitor.open(draft);
    const prepared = visitor.findElement(save);
    await switchChild(visitor.simulator, OTHER_BABY);
    // The page was drawn anew.
    if (!prepared || visitor.findElement(save) !== prepared) continue;
    const reached = await findReached(visitor, () => visitor.press(save, AFTERWARDS_MS));
    if (reached.length > 0) problems.push(`${draft.join(' > ')} > (switch) > ${save}: ${reached.join(', ')}`);
  }
  return problems;
}
