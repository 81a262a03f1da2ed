import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import type { Simulator } from '../createSimulator';
import { loadExampleParams, loadExampleScenarios } from '../phone/loadExampleParams';
import { NEXT_TAP_MS, type OpenOptions, openScreen, tap, touch, wait } from './openScreen';
import { moveBy, pickRow } from './pickRow';
import { type Element, findVisible } from './visible';

/*
 * What a parent comes to a page for, a row each: the page, what is done there, and what comes of it.
 *
 *     testErrands([
 *       ['BookSeriesSets', ['恐龙学校'], { opens: ['BookSeriesReal', { uid: 7302 }] }],
 *       ['SettingSearchApply', ['拒绝'], { sends: { status: 'REFUSE' } }],
 *       ['SettingBle', [turn('蓝牙开关')], { shows: '蓝牙开关' }, { scenario: 'device-offline' }],
 *     ]);
 */

/** The name of what is tapped, or one of the steps below. */
export type Step = string | { title: string; take: () => Promise<unknown> };

interface Outcome {
  /** Stands on the screen, as `readScreen` reads it. */
  shows?: string;
  hides?: string;
  /** The page that the parent then sees, the app's or the host's, and what it was opened with. */
  opens?: string | [page: string, params: object];
  /** What was written last: a part of its body, and of its address. Nothing was written where it is `null`. */
  sends?: object | null;
  to?: string;
  /** A part of the last command to the device. */
  tells?: object;
  toasts?: string[];
}

export interface ErrandOptions extends OpenOptions {
  /** In place of the example parameters, or beside them. */
  params?: Record<string, unknown>;
}

/** What the parent `opens` who closes the first page. */
export const CLOSED: [page: string, params: object] = ['', {}];

/** Who leaves with unsaved changes is asked, and goes on. */
export const STAY = ['返回', '继续'];

/** One setting of the device was written. */
export const sendsSetting = (id: string, value: unknown) => ({ sends: { data: [{ id, value }] } });

type Errand = [page: string, steps: Step[], outcome: Outcome, options?: ErrandOptions];

const step = (title: string, take: () => Promise<unknown>): Step => ({ title, take });

const pressOn = (element: Element) => touch(fireEvent.press(element), NEXT_TAP_MS);

/** One of several buttons of the same name; the first is 1. */
export const press = (name: string | RegExp, place = 1): Step =>
  step(`${name} ${place}`, () => pressOn(screen.getAllByRole('button', { name })[place - 1]!));
export const turn = (name: string): Step => step(name, () => pressOn(screen.getByRole('switch', { name })));
export const tick = (name: string): Step => step(name, () => pressOn(screen.getByRole('checkbox', { name })));
export const type = (field: string, text: string): Step =>
  step(`"${text}"`, () => touch(fireEvent.changeText(screen.getByLabelText(field), text)));
export const search = (field: string, text: string): Step =>
  step(`"${text}"`, async () => {
    await touch(fireEvent.changeText(screen.getByLabelText(field), text));
    await touch(fireEvent(screen.getByLabelText(field), 'submitEditing', { nativeEvent: { text } }), NEXT_TAP_MS);
  });
/** Turns a wheel, or moves a row of a list that is sorted, by so many places. */
export const move = (name: string, by = 1): Step => step(`${name} ${by}`, () => moveBy(name, by));
/** Opens the picker of a row and takes what stands so many places below. */
export const pick = (row: string, by: number, title = row): Step => step(`${row} ${by}`, () => pickRow(row, by, title));
export const later = (milliseconds: number): Step => step(`${milliseconds} ms`, () => wait(milliseconds));

/** Opens a page with its example parameters, and does there what a parent does. */
export async function walk(page: string, steps: Step[] = [], { params, ...options }: ErrandOptions = {}) {
  const [examples, scenarios] = await Promise.all([loadExampleParams(), loadExampleScenarios()]);
  const simulator = await openScreen(page, { ...examples[page], ...params }, { scenario: scenarios[page], ...options });
  for (const each of steps) await (typeof each === 'string' ? tap(each) : each.take());
  return simulator;
}

/** All that a parent reads, from the top down, also in fields; ✓ stands before what is ticked, chosen or on. */
export function readScreen(): string {
  const read = (part: Element | string): unknown[] => {
    if (typeof part === 'string') return [part];
    const { accessibilityState: state, ...props } = part.props;
    const isOn = props['aria-checked'] ?? props['aria-selected'] ?? state?.checked ?? state?.selected;
    return [isOn === true && '✓', part.type === 'TextInput' && (props.value ?? props.defaultValue)];
  };
  return findVisible(screen.container).flatMap(read).filter(Boolean).join(' ').replace(/\s+/g, ' ');
}

/** The page that a parent sees, the app's or the host's, and what it was opened with. */
export function topPage({ phone }: Simulator): [page: string, params: object] {
  const top = phone.getScreen().layers.at(-1);
  if (top?.kind === 'native') return [top.code, top.params];
  const { routeName = '' } = top?.routes.at(-1) ?? {};
  // The host isn't told all of them.
  const params = [...DApplication.getRouteMap().values()].at(-1)?.getParams() ?? {};
  return routeName ? [routeName, params] : CLOSED;
}

function expectOutcome(simulator: Simulator, outcome: Outcome): void {
  const { shows, hides, opens, sends, to, tells, toasts } = outcome;
  const { written } = simulator.server;
  if (opens) expect(topPage(simulator)).toMatchObject(typeof opens === 'string' ? [opens, {}] : opens);
  if (shows) expect(readScreen()).toContain(shows);
  if (hides) expect(readScreen()).not.toContain(hides);
  if (sends === null) expect(written).toEqual([]);
  else if (sends) expect(written.at(-1)?.body).toMatchObject(sends);
  if (to) expect(written.at(-1)?.path).toContain(to);
  if (tells) expect(simulator.device.commands.at(-1)).toMatchObject(tells);
  if (toasts) expect(simulator.phone.toasts).toEqual(toasts);
}

export function testErrands(errands: Errand[]): void {
  const titleOf = ([page, steps, outcome, options]: Errand) => {
    const way = [page, ...steps.map((each) => (typeof each === 'string' ? each : each.title))].join(' > ');
    const come = JSON.stringify(outcome, (_name, value) => value?.toAsymmetricMatcher?.() ?? value);
    return [way, come, options?.scenario].filter(Boolean).join(' ');
  };
  for (const errand of errands) {
    const [page, steps, outcome, options] = errand;
    test(titleOf(errand), async () => expectOutcome(await walk(page, steps, options), outcome));
  }
}
