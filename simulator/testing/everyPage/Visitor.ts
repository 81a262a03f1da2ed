import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { Simulator } from '../../createSimulator';
import { loadExampleParams, loadExampleScenarios } from '../../phone/loadExampleParams';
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
const LONGEST_TRUST_MS = 61_000;
const PRESSABLE = new Set(['button', 'switch', 'tab', 'checkbox', 'radio', 'link']);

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

/** Somebody who uses one page after the other, as in the browser tour, but in the tests' own time. */
export class Visitor {
  simulator!: Simulator;

  constructor(readonly routeName: string) {}

  /** Opens the page on a phone of its own and takes these buttons, one after the other. */
  async open(way: readonly string[] = []): Promise<boolean> {
    await cleanup();
    const params = (await loadExampleParams())[this.routeName];
    const scenario = (await loadExampleScenarios())[this.routeName];
    this.simulator = await openScreen(this.routeName, params, { scenario });
    for (const name of way) if (!(await this.press(name))) return false;
    return true;
  }

  /** Opens the page once more in the same world, when nothing that was read before is trusted any longer. */
  async openAgain(): Promise<void> {
    const { phone } = this.simulator;
    const [layer] = phone.getScreen().layers;
    if (layer?.kind !== 'entry') return;
    await settle(() => phone.change({ layers: [], wait: null, dialog: null }));
    await wait(LONGEST_TRUST_MS);
    await settle(() => phone.openEntry(layer.entryName, this.routeName, layer.props.routeParams));
  }

  /** Those on top: under a dialog or a sheet nothing can be pressed. The same names are numbered. */
  get buttons(): Button[] {
    const named = new Map<string, Button>();
    for (const element of walk(screen.container)) {
      if (typeof element === 'string' || !PRESSABLE.has(roleOf(element))) continue;
      const plain = nameOf(element);
      let name = plain;
      for (let number = 2; named.has(name); number++) name = `${plain} (${number})`;
      const { props } = element;
      const isEnabled = !(props['aria-disabled'] ?? props.accessibilityState?.disabled ?? props.disabled);
      const isOn = (props['aria-checked'] ?? props.accessibilityState?.checked) as boolean | undefined;
      named.set(name, { name, role: roleOf(element), element, isEnabled, isOn });
    }
    return [...named.values()];
  }

  get texts(): string[] {
    return textsOf(screen.container);
  }

  find(name: string): Button | undefined {
    return this.buttons.find((button) => button.name === name);
  }

  /** Presses what bears the name, and waits until another press counts as the next one. */
  async press(name: string, milliseconds = NEXT_TAP_MS): Promise<boolean> {
    const button = this.find(name);
    if (!button?.isEnabled) return false;
    await settle(() => fireEvent.press(button.element), milliseconds);
    return true;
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
