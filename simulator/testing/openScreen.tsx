import { act, render, screen, userEvent } from '@testing-library/react-native';
import { registerEntries } from '@/entries';
import { findEntry } from '@/framework/entry/knownRoutes';
import type { HostPlatform } from '@/framework/host';
import { connectHost } from '@/framework/host/Host';
import { inNameOf } from '@/framework/http/inNameOf';
import { getScreenMetrics } from '@/framework/style/ScreenMetrics';
import { createSimulator, type Simulator } from '../createSimulator';
import { Phone } from '../phone/Phone';
import { enterScenario, type Scenario } from '../world/scenarios';
import { followAppState } from './appState';
import { testServices } from './testServices';

/*
 * A test opens a screen by its route, on a simulated phone of its own, does what a parent does, and looks at what a
 * parent sees and at what leaves the app:
 *
 *     const { phone, server } = await openScreen('AccountVerify');
 *     await wait(60_000);
 *     await tap('重新发送');
 *     expect([phone.toasts.at(-1), server.requests.length]).toEqual(['验证码已发送！', 2]);
 *
 * Time is the test's own. It stands still, for timers, animations and `Date`, until the test lets it go on:
 *
 *     // Does something, lets what follows come to rest, and hands over what came of it.
 *     await settle(() => fireEvent.changeText(name, '小满'));
 *     const families = await settle(() => FamilyApi.getFamilyListNew());
 *     // Three seconds later; as soon as a text appears, within ten seconds; on another day.
 *     await wait(3000);
 *     await screen.findByText('设备绑定成功');
 *     jest.setSystemTime(new Date(2027, 1, 28, 23, 59));
 *
 * `holdAnswers` keeps the server's answers back, `loseAnswers` lets some never arrive, `pickRow` turns the wheels of a
 * picker.
 */

const MOMENT_MS = 20;
/** Taps that follow each other faster are one. */
export const NEXT_TAP_MS = 500;
const MOST_MOMENTS = 25;
const MOST_STEPS = 25;
const LONGEST_WORK_MS = 60_000;
const TURNS = 20;

export interface OpenOptions {
  scenario?: Scenario;
  platform?: HostPlatform;
  /** Changes the world before the screen opens. */
  prepare?: (simulator: Simulator) => void;
}

let current: Simulator | undefined;

/** A fresh phone, connected and without anything open. */
export function startSimulator({ scenario = 'normal', platform, prepare }: OpenOptions = {}): Simulator {
  followAppState();
  const simulator = createSimulator({ platform, services: testServices });
  simulator.world.latency = 0;
  enterScenario(simulator.world, scenario);
  // A real one is drawn in the machine's own time.
  simulator.native.VLKNativePlugin.url2QrcodeImageBase64 = async () => 'qr';
  current = simulator;
  prepare?.(simulator);
  connectHost(simulator.host);
  // Styles keep the sizes of the phone that the app was loaded on.
  Object.assign(globalThis, getScreenMetrics());
  registerEntries();
  return simulator;
}

/** Opens a screen as the host does, on a phone of its own, and waits until it has settled. */
export async function openScreen(
  routeName: string,
  params: Record<string, unknown> = {},
  options: OpenOptions = {},
): Promise<Simulator> {
  const simulator = startSimulator(options);
  simulator.phone.openEntry(findEntry(routeName) ?? '', routeName, params);
  await render(<Phone simulator={simulator} />);
  await settle();
  return simulator;
}

/** What takes no time still takes turns of the real event loop: the database, files, the server's answers. */
async function takeTurns(): Promise<void> {
  for (let turn = 0; turn < TURNS; turn++) await new Promise((resolve) => setImmediate(resolve));
}

/** Goes on in steps, so that nothing misses its time which begins after such turns. */
async function advance(milliseconds: number): Promise<void> {
  const step = Math.max(MOMENT_MS, Math.ceil(milliseconds / MOST_STEPS));
  for (let left = milliseconds; left > 0; left -= step) {
    await takeTurns();
    await jest.advanceTimersByTimeAsync(Math.min(step, left));
  }
  await takeTurns();
}

/** Lets time go on until the work has ended, however long its own timers take. */
async function finish<Result>(work: () => Result | Promise<Result>): Promise<Result> {
  // Nobody asks whose child a test means.
  const result = Promise.resolve(inNameOf({}, work));
  const ended = result.then(
    () => true,
    () => true,
  );
  await takeTurns();
  for (let passed = 0; !(await Promise.race([ended, Promise.resolve(false)])); passed += MOMENT_MS) {
    if (passed > LONGEST_WORK_MS) throw new Error('What the test waits for has not ended after a minute.');
    await advance(MOMENT_MS);
  }
  return result;
}

/** Lets requests, device replies and what follows from them come to rest; a test's own doing goes in here too. */
export function settle<Result = void>(work?: () => Result | Promise<Result>, milliseconds?: number): Promise<Result>;
export async function settle(work?: () => unknown, milliseconds = MOMENT_MS): Promise<unknown> {
  const countRequests = () => current?.server.requests.length;
  return act(async () => {
    let known = countRequests();
    const result = work && (await finish(work));
    await advance(milliseconds);
    // The page has settled when it asks for nothing more. Some never do.
    for (let moment = 0; moment < MOST_MOMENTS; moment++) {
      if (countRequests() === known && !current?.server.inFlight) break;
      known = countRequests();
      await advance(MOMENT_MS);
    }
    return result;
  });
}

/** Lets exactly so much time pass, whatever is still on its way then. */
export async function wait(milliseconds: number): Promise<void> {
  await act(() => advance(milliseconds));
}

/**
 * Taps what has this text or name, and lasts until another tap counts as the next one. The area beside an open sheet
 * can be tapped too, which screen readers don't see.
 */
export async function tap(name: string): Promise<void> {
  let named = screen.queryAllByRole('button', { name });
  if (named.length === 0) named = screen.queryAllByText(name);
  if (named.length === 0) named = screen.getAllByLabelText(name, { includeHiddenElements: true });
  const [target, ...others] = named;
  if (!target || others.length > 0) {
    const problem = new Error(`"${name}" can't be tapped: it is there ${named.length} times.`);
    // What is shown is the test's own line.
    Error.captureStackTrace(problem, tap);
    throw problem;
  }
  await userEvent.press(target);
  await settle(undefined, NEXT_TAP_MS);
}

/** Waits for what follows a finger's doing, which goes out in the page's own name; `settle` would do it in the test's. */
export async function touch(event: Promise<void>, milliseconds?: number): Promise<void> {
  await event;
  await settle(undefined, milliseconds);
}
