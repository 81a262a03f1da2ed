import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { Simulator } from '../../createSimulator';
import { loadExampleParams, loadExampleScenarios } from '../../phone/loadExampleParams';
import { chooseBaby } from '../../world/families';
import { openScreen, settle, wait } from '../openScreen';

type Element = typeof screen.container;

export interface Button {
  name: string;
  role: string;
  element: Element;
  isEnabled: boolean;
  isOn: boolean | undefined;
}

/** Taps that follow each other faster are one. */
const NEXT_TAP_MS = 500;
/** Dangerous answers can be given after a while only. */
const COUNTDOWN_MS = 11_000;
const MORNING = new Date(2027, 0, 6, 10, 30);
const LONGEST_TRUST_MS = 61_000;
const PRESSABLE = new Set(['button', 'switch', 'tab', 'checkbox', 'radio', 'link']);
/** Rows of one list do the same: a few of them are enough. */
const MOST_ALIKE = 3;

const roleOf = ({ props }: Element): string => String(props.role ?? props.accessibilityRole ?? '');

const isHidden = ({ props }: Element): boolean =>
  props['aria-hidden'] === true || props.inert === true || StyleSheet.flatten(props.style)?.display === 'none';

/** All that can be seen, from the back to the front. */
function* walk(element: Element): Generator<Element | string> {
  if (isHidden(element)) return;
  yield element;
  for (const child of element.children) {
    if (typeof child === 'string') yield child;
    else yield* walk(child);
  }
}

const textsOf = (element: Element): string[] => [...walk(element)].filter((node) => typeof node === 'string');

const nameOf = (element: Element): string => {
  const label = (element.props['aria-label'] ?? element.props.accessibilityLabel) as string | undefined;
  return (label ?? textsOf(element).join(' ')).replace(/\s+/g, ' ').trim().slice(0, 40) || '?';
};

/** The components around an element in a list's row; nothing elsewhere. */
function placeInList({ unstable_fiber: fiber }: Element): string | undefined {
  const around: unknown[] = [];
  for (let part = fiber; part; part = part.return) {
    const { name, displayName = name } = (part.type ?? {}) as { name?: string; displayName?: string };
    if (displayName === 'CellRenderer') return around.join('/');
    around.push(displayName ?? part.type);
  }
  return undefined;
}

/** What a parent would type there. */
function wordsFor({ props }: Element): string {
  if (props.keyboardType === 'phone-pad' || props.maxLength === 11) return '13900001111';
  return /num|pad/.test(String(props.keyboardType)) ? '12' : '小满的新名字'.slice(0, Number(props.maxLength ?? 6));
}

/** Somebody who uses one page after the other, as in the browser tour, but in the tests' own time. */
export class Visitor {
  simulator!: Simulator;
  private untouched = '';

  constructor(readonly routeName: string) {}

  /** Opens the page on a phone of its own and presses these buttons, one after the other. */
  async open(way: readonly string[] = [], babyId?: number): Promise<boolean> {
    await cleanup();
    // The same texts each time.
    jest.setSystemTime(MORNING);
    const params = (await loadExampleParams())[this.routeName];
    const scenario = (await loadExampleScenarios())[this.routeName];
    const prepare = ({ world }: Simulator) => babyId && chooseBaby(world, babyId);
    this.simulator = await openScreen(this.routeName, params, { scenario, prepare });
    this.untouched = this.look;
    return this.pressAll(way);
  }

  /** The same, on the page that is open if nothing was done there. */
  async go(way: readonly string[]): Promise<boolean> {
    return this.untouched && this.look === this.untouched ? this.pressAll(way) : this.open(way);
  }

  /** Opens the page once more in the same world, when nothing that was read before is trusted any longer. */
  async openAgain(): Promise<void> {
    const { phone } = this.simulator;
    const [layer] = phone.getScreen().layers;
    await settle(() => phone.change({ layers: [], wait: null, dialog: null }));
    await wait(LONGEST_TRUST_MS);
    if (layer?.kind !== 'entry') return;
    await settle(() => phone.openEntry(layer.entryName, this.routeName, layer.props.routeParams));
  }

  /** Those on top: under a dialog or a sheet nothing can be pressed. The same names are numbered. */
  get buttons(): Button[] {
    const named = new Map<string, Button>();
    const alike = new Map<string, number>();
    for (const element of walk(screen.container)) {
      if (typeof element === 'string' || !PRESSABLE.has(roleOf(element))) continue;
      const role = roleOf(element);
      const place = role === 'switch' ? undefined : placeInList(element);
      if (place) alike.set(place, (alike.get(place) ?? 0) + 1);
      if (place && alike.get(place)! > MOST_ALIKE) continue;
      const plain = nameOf(element);
      let name = plain;
      for (let number = 2; named.has(name); number++) name = `${plain} (${number})`;
      const { props } = element;
      const isEnabled = !(props['aria-disabled'] ?? props.accessibilityState?.disabled ?? props.disabled);
      const isOn = (props['aria-checked'] ?? props.accessibilityState?.checked) as boolean | undefined;
      named.set(name, { name, role, element, isEnabled, isOn });
    }
    return [...named.values()];
  }

  get texts(): string[] {
    return textsOf(screen.container);
  }

  /** All that tells whether something has happened since the page was opened. */
  get look(): string {
    const { world, server, device } = this.simulator;
    const states = this.buttons.map(({ name, isEnabled, isOn }) => [name, isEnabled, isOn]);
    const done = [world.currentBabyId, server.writes, device.commands.length, this.countPages(), this.hasOverlay];
    return JSON.stringify([done, states, this.texts]);
  }

  find(name: string): Button | undefined {
    return this.buttons.find((button) => button.name === name);
  }

  async pressAll(way: readonly string[]): Promise<boolean> {
    for (const name of way) if (!(await this.press(name))) return false;
    return true;
  }

  /**
   * Presses what bears the name, and waits until another press counts as the next one. Fields of a dialog that opens are
   * filled, and wheels turned.
   */
  async press(name: string, milliseconds = NEXT_TAP_MS): Promise<boolean> {
    if (this.hasOverlay && this.find(name)?.isEnabled === false) await wait(COUNTDOWN_MS);
    const button = this.find(name);
    if (!button?.isEnabled) return false;
    await settle(() => fireEvent.press(button.element), milliseconds);
    if (this.hasOverlay) await this.fillIn();
    return true;
  }

  /** Types into every field and turns every wheel. Answers whether there was one. */
  async fillIn(): Promise<boolean> {
    const elements = [...walk(screen.container)].filter((element) => typeof element !== 'string');
    const fields = elements.filter(({ type, props }) => type === 'TextInput' && props.editable !== false);
    const wheels = elements.filter((element) => roleOf(element) === 'slider' && element.props.accessibilityActions);
    const nativeEvent = { actionName: 'increment' };
    for (const field of fields) await settle(() => fireEvent.changeText(field, wordsFor(field)));
    for (const wheel of wheels) await settle(() => fireEvent(wheel, 'accessibilityAction', { nativeEvent }));
    if (wheels.length > 0) await wait(NEXT_TAP_MS);
    return fields.length + wheels.length > 0;
  }

  /** A dialog, a sheet or a picker stands over the page. */
  get hasOverlay(): boolean {
    return this.countPages() === 1 && screen.container.queryAll(({ props }) => props.inert === true).length > 0;
  }

  countPages(): number {
    const { layers } = this.simulator.phone.getScreen();
    return layers.reduce((count, layer) => count + (layer.kind === 'entry' ? Math.max(1, layer.routes.length) : 1), 0);
  }
}
