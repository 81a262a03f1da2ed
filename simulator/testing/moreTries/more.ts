/*
 * Tries the buttons of a page in haste: tapped twice, left with the back key while they work, and
 * the page itself left while it loads. tryMore takes a share of the routes and surveys each page
 * once; the first two tries use the steps found there, the third needs none. Each try opens the
 * page itself, compares what stateOf tells at two moments and returns its problems as lines, of
 * which the tests expect none.
 */
import { fireEvent } from '@testing-library/react-native';
import { entries } from '@/entries';
import type { Simulator } from '../../createSimulator';
import { findDifference, readAll } from '../everyPage/readAll';
import { type Step, surveyPage } from '../everyPage/survey';
import { Visitor } from '../everyPage/Visitor';
import { settle, wait } from '../openScreen';

const LONG = 5000;

/** Holds every answer until it is let go. */
function holdAll({ server }: Simulator, fails = false) {
  const request = server.request.bind(server);
  let isHeld = true;
  const held: (() => void)[] = [];
  server.request = async (method, url, body) => {
    // The server does its work at once and only the answer waits, so a held write is already
    // stored.
    const answer = await request(method, url, body);
    // Remembered before the wait, since isHeld is false by the time the answer goes on; without it
    // a held request could not fail.
    const wasHeld = isHeld;
    if (isHeld) await new Promise<void>((go) => held.push(go));
    return fails && wasHeld ? { error: 408 } : answer;
  };
  return () => {
    // Cleared before the answers go, so that requests which follow from them are not held in turn.
    isHeld = false;
    return settle(() => held.splice(0).forEach((go) => go()), 100);
  };
}

const stateOf = (v: Visitor) => {
  const { layers, wait: waiting } = v.simulator.phone.getScreen();
  return {
    pages: v.countPages(),
    top: layers.map((l) => (l.kind === 'entry' ? l.routes.map((r) => r.routeName) : l.code)).join(),
    waiting,
  };
};

async function doubleTap(v: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written, opensPage, answers } of steps) {
    // A button that writes nothing, opens no page and asks nothing has nothing to do twice.
    if (written.length === 0 && !opensPage && answers.length === 0) continue;
    const name = way.at(-1)!;
    await v.open(way.slice(0, -1));
    // A second tap on a switch is a change of its own, so switches are left out.
    if (v.find(name)?.role === 'switch' || !v.findElement(name)) continue;
    await v.press(name, LONG);
    // One tap on its own is the measure for both kinds of double tap below.
    const once = {
      ...stateOf(v),
      count: v.written.length,
      known: written.length > 0 ? await readAll(v.simulator) : undefined,
    };
    // With 0 both taps fall into one settle and no answer is held. With 700 the first tap's
    // answers are held and the second comes later than NEXT_TAP_MS, so it doesn't count as the
    // same tap.
    for (const gap of [0, 700]) {
      await v.open(way.slice(0, -1));
      const button = v.find(name);
      if (!button?.isEnabled) continue;
      const release = gap ? holdAll(v.simulator) : undefined;
      await settle(async () => {
        await fireEvent.press(button.element);
        if (!gap) await fireEvent.press(button.element);
      });
      if (gap) {
        await wait(gap);
        // Looked up again, because the page may have been drawn anew; only the very same button on
        // the same single page is tapped.
        const again = v.find(name);
        // The wait indicator takes the taps.
        if (v.countPages() === 1 && again?.element === button.element && v.simulator.phone.getScreen().wait === null)
          await settle(() => fireEvent.press(again.element));
        await release?.();
      }
      await wait(LONG);
      const twice = stateOf(v);
      const kind = gap ? 'tapped again while it runs' : 'double tap';
      if (twice.top !== once.top && twice.pages > once.pages)
        problems.push(`${way.join(' > ')}: ${kind}: opens ${twice.top}, not ${once.top}`);
      if (twice.waiting !== once.waiting) problems.push(`${way.join(' > ')}: ${kind}: wait ${twice.waiting}`);
      // One write more is a problem even if the server ends up the same; the difference is added
      // to tell the two cases apart.
      if (v.written.length > once.count) {
        const difference = once.known && findDifference(once.known, await readAll(v.simulator));
        problems.push(
          `${way.join(' > ')}: ${kind}: ${v.written.length} writes, not ${once.count} (${v.written.at(-1)?.path}); ${difference ?? 'server the same'}`,
        );
      }
    }
  }
  return problems;
}

async function backWhileRunning(v: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way, written } of steps) {
    if (written.length === 0) continue;
    const name = way.at(-1)!;
    await v.open(way.slice(0, -1));
    await v.press(name, LONG);
    // What the server holds after the step ran undisturbed, to compare with the run that is left
    // early.
    const known = await readAll(v.simulator);
    for (const fails of [false, true]) {
      await v.open(way.slice(0, -1));
      const release = holdAll(v.simulator, fails);
      const toasts = v.simulator.phone.toasts.length;
      await v.press(name, 300);
      await settle(() => void v.simulator.backButton.press());
      await wait(500);
      await settle(() => void v.simulator.backButton.press());
      // Taken before the answers are let go, so whatever opens afterwards was opened by a late
      // answer.
      const left = stateOf(v);
      await release();
      await wait(LONG);
      const after = stateOf(v);
      const note = (text: string) =>
        problems.push(`${way.join(' > ')}: back while it runs${fails ? ', which fails' : ''}: ${text}`);
      if (after.waiting !== null) note('the wait indicator stays');
      if (after.pages > left.pages) note(`${after.top} opens by itself over ${left.top}`);
      const said = v.simulator.phone.toasts.slice(toasts);
      // A failure may go without a toast as long as a page is still open; once all are closed, it
      // has to be said.
      if (fails && said.length === 0 && left.pages === 0) note('nothing is said');
      if (!fails) {
        // Leaving must not cut a step short: with answers that succeed, the server has to end up
        // as it did without the back key.
        const difference = findDifference(known, await readAll(v.simulator));
        if (difference) note(`half done: ${difference}`);
      }
    }
  }
  return problems;
}

async function lateAfterLeaving(v: Visitor): Promise<string[]> {
  const problems: string[] = [];
  for (const fails of [false, true]) {
    await v.open();
    const { phone } = v.simulator;
    const [layer] = phone.getScreen().layers;
    if (layer?.kind !== 'entry') return [];
    // The page is closed and opened again, because only then can holdAll catch the requests of its
    // opening.
    await settle(() => phone.close(layer.tag));
    const release = holdAll(v.simulator, fails);
    const toasts = phone.toasts.length;
    await settle(() => phone.openEntry(layer.entryName, v.routeName, layer.props.routeParams));
    await wait(300);
    await settle(() => void v.simulator.backButton.press());
    const left = stateOf(v);
    await release();
    await wait(LONG);
    const after = stateOf(v);
    const note = (text: string) => problems.push(`left while it loads${fails ? ', which fails' : ''}: ${text}`);
    if (after.waiting !== null) note('the wait indicator stays');
    if (left.pages > 0) note(`back doesn't close it: ${left.top}`);
    else if (after.pages > left.pages) note(`${after.top} opens by itself`);
    const said = phone.toasts.slice(toasts);
    // The reverse of backWhileRunning: here the parent has asked for nothing but the page, so a
    // toast after it is gone is a problem.
    if (said.length > 0 && left.pages === 0) note(`says ${said}`);
  }
  return problems;
}

const PAGE = process.env.PAGES as string | undefined;

export function tryMore(part: number, parts: number): void {
  const routeNames = Object.values(entries).flatMap((routeTable) => Object.keys(routeTable));
  // Parts count from 1: tryMore(3, 8) takes the routes at 2, 10, 18 and so on. With PAGES set,
  // every part runs all the pages named there.
  const own = PAGE ? PAGE.split(',') : routeNames.filter((_, index) => index % parts === part - 1);
  describe.each(own)('%s', (routeName) => {
    // Filled by beforeAll and read only inside the tests, since it is still empty while they are
    // being declared.
    let steps: Step[];
    beforeAll(async () => {
      steps = await surveyPage(new Visitor(routeName));
    }, 120_000);
    test('double tap', async () => expect(await doubleTap(new Visitor(routeName), steps)).toEqual([]), 120_000);
    test('back key', async () => expect(await backWhileRunning(new Visitor(routeName), steps)).toEqual([]), 120_000);
    test('left early', async () => expect(await lateAfterLeaving(new Visitor(routeName))).toEqual([]), 120_000);
  });
}
