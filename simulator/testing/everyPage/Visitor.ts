import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { type HostPlatform, VLKNativePlugin } from '@/framework/host';
import type { Simulator } from '../../createSimulator';
import { emptyDatabases } from '../../jest/sqlite/ExpoSQLite';
import { loadExampleParams, loadExampleScenarios } from '../../phone/loadExampleParams';
import type { SentRequest } from '../../server/SimulatedServer';
import { chooseBaby } from '../../world/families';
import { currentDevice } from '../../world/World';
import { NEXT_TAP_MS, openScreen, settle, touch, wait } from '../openScreen';
import { type Element, findVisible, textsOf } from '../visible';

export interface Button {
  name: string;
  role: string;
  element: Element;
  isEnabled: boolean;
  isOn: boolean | undefined;
}

/** Stands among the names of buttons where the page's own fields are filled in. */
export const FILL_IN = '(fill in)';
/** The keyboard's own button. */
export const ENTER = '(enter)';
const LONGEST_CALL_MS = 3000;
/** Dangerous answers can be given after a while only. */
const COUNTDOWN_MS = 11_000;
const MORNING = new Date(2027, 0, 6, 10, 30);
const PRESSABLE = new Set(['button', 'switch', 'tab', 'checkbox', 'radio', 'link']);
/** Pages that have more to offer for another device than for the family's first one. */
const DEVICES: Record<string, string> = { DeviceBuyGuard: 'vlkk1', SettingBaiduNet: 'vlkk2max' };
/** Of what does the same, a few are enough. */
const MOST_ALIKE = 3;

const roleOf = ({ props }: Element): string => String(props.role ?? props.accessibilityRole ?? '');

const nameOf = (element: Element): string => {
  const label = (element.props['aria-label'] ?? element.props.accessibilityLabel) as string | undefined;
  return (label ?? textsOf(element).join(' ')).replace(/\s+/g, ' ').trim().slice(0, 40) || '?';
};

/** The same for what does the same: rows of a list, choices beside each other, days of a month. */
function kindOf(element: Element, name: string): string | undefined {
  const role = roleOf(element);
  if (role === 'switch') return undefined;
  const around: unknown[] = [];
  let isRow = role === 'radio' || role === 'tab';
  for (let part = element.unstable_fiber; part; part = part.return) {
    const { name: ownName, displayName = ownName } = (part.type ?? {}) as { name?: string; displayName?: string };
    if (displayName === 'CellRenderer') isRow = true;
    around.push(displayName ?? part.type);
  }
  const words = name.replace(/\d+/g, '');
  if (isRow) return around.join('/');
  return words === name ? undefined : words;
}

/** What a parent would type there. */
function wordsFor({ props }: Element): string {
  if (props.keyboardType === 'phone-pad' || props.maxLength === 11) return '13900001111';
  return /num|pad/.test(String(props.keyboardType)) ? '12' : '小满的新名字'.slice(0, Number(props.maxLength ?? 6));
}

/** Somebody who uses one page after the other, as in the browser tour, but in the tests' own time. */
export class Visitor {
  simulator!: Simulator;
  /** Changes the phone and its server before each opening. */
  prepare: ((simulator: Simulator) => void) | undefined;
  protected platform: HostPlatform | undefined;
  /** When each page is opened. */
  protected moment: Date | number = MORNING;
  private untouched = '';

  constructor(readonly routeName: string) {}

  /** Opens the page on a phone of its own and presses these buttons, one after the other. */
  async open(way: readonly string[] = [], babyId?: number): Promise<boolean> {
    await cleanup();
    // The same texts each time.
    jest.setSystemTime(this.moment);
    emptyDatabases();
    const params = (await loadExampleParams())[this.routeName];
    const scenario = (await loadExampleScenarios())[this.routeName];
    const prepare = (simulator: Simulator) => {
      const { world } = simulator;
      if (babyId) chooseBaby(world, babyId);
      const codeName = DEVICES[this.routeName];
      if (codeName) Object.assign(currentDevice(world)!, { codeName });
      this.prepare?.(simulator);
    };
    this.simulator = await openScreen(this.routeName, params, { scenario, prepare, platform: this.platform });
    this.untouched = this.look;
    return this.pressAll(way);
  }

  /** The same, on the page that is open if nothing was done there. */
  async go(way: readonly string[]): Promise<boolean> {
    if (!this.untouched) return this.open(way);
    if (this.countPages() > 1 || this.hasOverlay) await this.goBack();
    return this.isUntouched ? this.pressAll(way) : this.open(way);
  }

  protected async goBack(): Promise<void> {
    const { phone, backButton } = this.simulator;
    await settle(() => void (phone.getScreen().layers.length > 1 ? phone.close() : backButton.press()));
  }

  /** Closes the page and opens it once more on the same phone, also for another child. */
  async reopen(babyId?: number): Promise<void> {
    const { phone } = this.simulator;
    const [layer] = phone.getScreen().layers;
    if (layer?.kind !== 'entry') return;
    await settle(() => phone.close(layer.tag));
    if (babyId) await settle(() => VLKNativePlugin.setBabyId(babyId));
    await settle(() => phone.openEntry(layer.entryName, this.routeName, layer.props.routeParams));
  }

  /** The other parent's phone sends these. */
  async sendElsewhere(requests: readonly SentRequest[]): Promise<void> {
    const { server } = this.simulator;
    for (const { method, path, query, body } of requests) {
      await settle(() => server.request(method, `${path}?${new URLSearchParams(query)}`, body));
    }
  }

  /** What is looked at and pressed. */
  protected get front(): Element {
    return screen.container;
  }

  protected get visible(): Element[] {
    return findVisible(this.front).filter((node) => typeof node !== 'string');
  }

  /** What was changed on the server since the page was opened. What is uploaded counts when it is saved. */
  get written(): SentRequest[] {
    return this.simulator.server.written.filter(({ path }) => !path.startsWith('/uploads/'));
  }

  /** Those on top: under a dialog or a sheet nothing can be pressed. The same names are numbered. */
  get buttons(): Button[] {
    const named = new Map<string, Button>();
    const alike = new Map<string, number>();
    for (const element of this.visible) {
      if (!PRESSABLE.has(roleOf(element))) continue;
      const role = roleOf(element);
      const plain = nameOf(element);
      const kind = kindOf(element, plain);
      if (kind) alike.set(kind, (alike.get(kind) ?? 0) + 1);
      if (kind && alike.get(kind)! > MOST_ALIKE) continue;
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
    return textsOf(this.front);
  }

  /** The texts, and which switches are on. */
  get shown(): string[] {
    return [...this.texts, ...this.buttons.map(({ name, isOn }) => `${name} ${isOn}`)];
  }

  /** All that tells whether something has happened since the page was opened. */
  private get look(): string {
    const { world, device } = this.simulator;
    const states = this.buttons.map(({ name, isEnabled, isOn }) => [name, isEnabled, isOn]);
    const done = [world.currentBabyId, this.written.length, device.commands.length, this.countPages(), this.hasOverlay];
    return JSON.stringify([done, states, this.texts]);
  }

  /** Since the page was opened nothing has happened that can be seen. */
  get isUntouched(): boolean {
    return this.untouched !== '' && this.look === this.untouched;
  }

  find(name: string): Button | undefined {
    return this.buttons.find((button) => button.name === name);
  }

  /** What stands in the same row as a button, which tells it from its likes. */
  textsBeside(name: string): string {
    let part: Element | null | undefined = this.find(name)?.element;
    const own = part && textsOf(part).join();
    while (part && textsOf(part).join() === own) part = part.parent;
    return part ? textsOf(part).join() : '';
  }

  /** Where a button is drawn, or the field that the keyboard belongs to. */
  findElement(name: string): Element | undefined {
    return name === ENTER ? this.fields.at(-1) : this.find(name)?.element;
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
    if (name === FILL_IN) return this.fillIn();
    if (name === ENTER) return this.enter();
    // The wait indicator takes all taps.
    if (this.simulator.phone.getScreen().wait !== null) await wait(LONGEST_CALL_MS);
    if (this.hasOverlay && this.find(name)?.isEnabled === false) await wait(COUNTDOWN_MS);
    const button = this.find(name);
    if (!button?.isEnabled) return false;
    await touch(fireEvent.press(button.element), milliseconds);
    if (this.hasOverlay) await this.fillIn();
    return true;
  }

  private get fields(): Element[] {
    return this.visible.filter(({ type, props }) => type === 'TextInput' && props.editable !== false);
  }

  private async enter(): Promise<boolean> {
    const field = this.fields.at(-1);
    const nativeEvent = { text: field?.props.value as unknown };
    if (field?.props.onSubmitEditing) await touch(fireEvent(field, 'submitEditing', { nativeEvent }), NEXT_TAP_MS);
    return field?.props.onSubmitEditing !== undefined;
  }

  /** Types into every field and turns every wheel. Answers whether there was one. */
  async fillIn(): Promise<boolean> {
    const { fields } = this;
    const wheels = this.visible.filter(
      (element) => roleOf(element) === 'adjustable' && element.props['aria-valuetext'] !== undefined,
    );
    for (const field of fields) await touch(fireEvent.changeText(field, wordsFor(field)));
    for (const wheel of wheels) {
      const before = wheel.props['aria-valuetext'] as string;
      for (const actionName of ['increment', 'decrement']) {
        if (wheel.props['aria-valuetext'] !== before) break;
        await touch(fireEvent(wheel, 'accessibilityAction', { nativeEvent: { actionName } }));
      }
    }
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
