import { format } from 'node:util';
import { runInThisContext } from 'node:vm';
import { screen } from '@testing-library/react-native';
import { isAppInFront } from '@/framework/application/inFront';
import { findEntry } from '@/framework/entry/knownRoutes';
import { type HostPlatform, VLKNativePlugin } from '@/framework/host';
import type { Simulator } from '../../createSimulator';
import { loadExampleParams } from '../../phone/loadExampleParams';
import { currentDevice } from '../../world/World';
import { changeAppState, followAppState } from '../appState';
import { forgetRun } from '../killApp';
import { settle, wait } from '../openScreen';
import { countSounds, interruptSounds } from '../testServices';
import type { Element } from '../visible';
import { takeCensus } from './census';
import { ENTER, FILL_IN, Visitor } from './Visitor';
import { OTHER_BABY } from './whosePage';

export const BACK = '(back)';
/** From the host's home, where nothing is open. */
export const openingOf = (routeName: string): string => `(open ${routeName})`;
export const OPENING = /^\(open (\w+)\)$/;
const FIRST_BABY = 301;
/** Pages that the host opens over others by itself, as for a notification. */
const HOST_PAGES = ['ChitChatMessage', 'AccountFamilyCircle', 'ParentGuardHome'];

const MOST_REQUESTS = 40;
const LATE_MS = 4000;
const SLOW_MS = 1200;
const CALL_MS = 5000;
/** Longer than any call or command may take. */
const LONGEST_WAIT_MS = 40_000;
/** By then a container has closed, and another press of the key counts. */
const CLOSES_IN_MS = 1100;
/** What has ended takes its last sound, answer and message along. */
const ENDS_IN_MS = 40_000;
/** With a slow host. */
const OPENS_IN_MS = 2000;
const MOST_BACKS = 60;
/** What a missing value looks like. */
const NO_TEXT = /undefined|NaN|\[object|Invalid|\bnull\b|Infinity/;

type Events = Record<string, (walker: Walker) => void>;

const openByHost = (routeName: string) => [
  `(the host opens ${routeName})`,
  ({ simulator }: Walker) => simulator.phone.openEntry(findEntry(routeName)!, routeName),
];

/** What happens while the parent uses the app. */
export const events: Events = {
  '(another child)': ({ simulator: { world } }) =>
    VLKNativePlugin.setBabyId(world.currentBabyId === OTHER_BABY ? FIRST_BABY : OTHER_BABY),
  '(late answers)': (walker) => void (walker.answers = 'late'),
  '(lost answers)': (walker) => void (walker.answers = 'lost'),
  '(network)': ({ simulator }) => {
    simulator.world.isPhoneOnline = !simulator.world.isPhoneOnline;
    simulator.events.emit('netInfoChange', { type: simulator.world.isPhoneOnline ? 'wifi' : 'none' });
  },
  '(device)': ({ simulator }) => simulator.life.setOnline(!currentDevice(simulator.world)?.isOnline),
  '(next morning)': () => {
    changeAppState('background');
    const morning = new Date();
    morning.setDate(morning.getDate() + 1);
    jest.setSystemTime(morning);
    changeAppState('active');
  },
  '(a call)': () => {
    interruptSounds();
    changeAppState('background');
  },
  '(full phone)': ({ simulator: { world } }) => (world.phone.isFull = true),
  '(slow server)': ({ simulator: { world } }) => (world.latency = SLOW_MS),
  '(slow host)': ({ simulator: { world } }) => (world.hostLatency = 40),
  ...Object.fromEntries(HOST_PAGES.map(openByHost)),
};

/** The test's own process is a copy, which hears of nothing. */
const machine = runInThisContext('process') as NodeJS.Process;
const UNCAUGHT = ['unhandledRejection', 'uncaughtException'] as const;

const isCovered = ({ props, children }: Element): boolean =>
  props.inert === true ||
  (props['aria-hidden'] !== true && children.some((child) => typeof child !== 'string' && isCovered(child)));

/** Walks through the app as a parent does, and notes what goes wrong on the way. */
export class Walker extends Visitor {
  /** What becomes of those to the next press. */
  answers: 'late' | 'lost' | undefined;
  problem: string | undefined;
  protected override platform: HostPlatform = 'android';
  private restore = (): void => {};

  note(problem: string): void {
    this.problem ??= problem.slice(0, 600);
  }

  /** Until `end` whatever is thrown or complained of is noted. */
  begin(): void {
    const spies = (['warn', 'error'] as const).map((level) =>
      jest.spyOn(console, level).mockImplementation((...words) => this.note(`complains: ${format(...words)}`)),
    );
    const others = UNCAUGHT.map((name) => [name, machine.rawListeners(name as 'exit')] as const);
    for (const name of UNCAUGHT) machine.removeAllListeners(name).on(name as 'uncaughtException', this.noteFailure);
    this.restore = () => {
      for (const spy of spies) spy.mockRestore();
      for (const [name, listeners] of others) {
        machine.removeAllListeners(name);
        for (const listener of listeners) machine.on(name, listener as () => void);
      }
    };
    followAppState();
    forgetRun();
    this.prepare = (simulator) => this.meddle(simulator);
  }

  private noteFailure = (failure: unknown): void => this.note(`throws: ${format(failure)}`);

  end(): void {
    this.restore();
  }

  private meddle(simulator: Simulator): void {
    const { server } = simulator;
    const request = server.request.bind(server);
    server.request = async (method, url, body) => {
      const { answers } = this;
      const answer = await request(method, url, body);
      if (answers === 'late') await new Promise((arrive) => setTimeout(arrive, LATE_MS));
      return answers === 'lost' ? { error: 408 } : answer;
    };
  }

  /** What lies on top: a dialog of the host, its guide, or the newest container. */
  protected override get front(): Element {
    const { dialog, guide } = this.simulator.phone.getScreen();
    const shell = screen.container.children[0] as Element;
    const layers = shell.children[0] as Element;
    const place = dialog ? shell.children.at(-1) : guide ? shell.children[2] : (layers.children.at(-1) ?? layers);
    return place as Element;
  }

  override get hasOverlay(): boolean {
    return isCovered(this.front);
  }

  get isAtHome(): boolean {
    return this.simulator.phone.getScreen().layers.length === 0;
  }

  /** Web pages, videos and pictures don't load in the tests: those stand there without a word. */
  private get isWaiting(): boolean {
    const isLoading = ({ type, props }: Element) =>
      props.accessibilityLabel === '加载中' && type !== 'ActivityIndicator';
    const isOutside = ({ type }: Element) => /WebView|Video/.test(type);
    const { visible } = this;
    const isPageLoading = visible.some(isLoading) && !visible.some(isOutside) && this.texts.length > 0;
    return this.simulator.phone.getScreen().wait !== null || isPageLoading;
  }

  /** What a parent could do next. */
  get choices(): string[] {
    return this.buttons.filter(({ isEnabled }) => isEnabled).map(({ name }) => name);
  }

  /** Does one step, if it is possible by now, and looks at what comes of it. */
  async take(step: string): Promise<void> {
    const [, routeName] = OPENING.exec(step) ?? [];
    if (this.isAtHome !== (routeName !== undefined)) return;
    const event = events[step];
    try {
      if (routeName) await this.openFromHome(routeName);
      else if (event) await this.happen(event);
      else await this.act(step);
      await this.judge();
    } catch (failure) {
      this.noteFailure(failure);
    }
  }

  /** In no name but those of the pages that hear of it. */
  private async happen(event: Events[string]): Promise<void> {
    const before = this.simulator.phone.getScreen().layers;
    event(this);
    await settle();
    if (!isAppInFront()) {
      await wait(CALL_MS);
      if (countSounds() > 0) this.note('plays while nobody is there');
      changeAppState('active');
      await settle();
    }
    const { length } = this.simulator.phone.getScreen().layers;
    // The host's own player plays on.
    const music = Number(this.simulator.player.isPlaying);
    if (length > before.length && before.every(({ kind }) => kind === 'entry') && countSounds() > music)
      this.note('plays on under another page');
  }

  private async openFromHome(routeName: string): Promise<void> {
    const params = (await loadExampleParams())[routeName];
    await settle(() => this.simulator.phone.openEntry(findEntry(routeName)!, routeName, params));
  }

  private async act(step: string): Promise<void> {
    if (this.simulator.phone.getScreen().wait !== null && step !== BACK) await this.rest();
    const { requests } = this.simulator.server;
    const { length } = requests;
    if (step === BACK) await this.pressBack();
    else await this.press(step);
    this.answers = undefined;
    const count = requests.length - length;
    if (count > MOST_REQUESTS) this.note(`asks ${count} times, at last for ${requests.at(-1)?.path}`);
  }

  private async pressBack(): Promise<void> {
    this.simulator.backButton.press();
    await settle();
  }

  private get isBlank(): boolean {
    const isPicture = ({ type }: Element) => /Image|Video|WebView/.test(type);
    return !this.isAtHome && this.texts.length === 0 && !this.visible.some(isPicture);
  }

  private get isMeantToBeEmpty(): boolean {
    const top = this.simulator.phone.getScreen().layers.at(-1);
    return top?.kind === 'entry' && top.routes.at(-1)?.routeName === 'CommonEmpty';
  }

  async judge(): Promise<void> {
    if (this.isBlank) await wait(OPENS_IN_MS);
    if (this.isBlank && !this.isWaiting && !this.isMeantToBeEmpty) this.note('shows a blank page');
    if (this.isAtHome) return;
    const { texts } = this;
    if (texts.includes('页面打开失败')) this.note('can’t open a page');
    const odd = texts.find((text) => NO_TEXT.test(text));
    if (odd) this.note(`shows "${odd}"`);
  }

  private async rest(): Promise<void> {
    for (let passed = 0; this.isWaiting && passed < LONGEST_WAIT_MS; passed += 1000) await wait(1000);
    if (this.isWaiting)
      this.note(`waits without end: ${this.simulator.phone.getScreen().wait ?? this.texts.join(' ')}`);
  }

  /** With the back key alone, but for what is asked on the way. Nothing is left there. */
  async goHome(): Promise<void> {
    await this.rest();
    let questions = 0;
    for (let count = 0; !this.isAtHome && count < MOST_BACKS; count++) {
      const pages = this.countPages();
      const { dialog } = this.simulator.phone.getScreen();
      await this.pressBack();
      await wait(CLOSES_IN_MS);
      const hasAsked = !dialog && this.countPages() === pages && this.hasOverlay;
      // Whoever leaves the question with the key stays: one of the answers leads on.
      const { choices } = this;
      if (hasAsked) await this.press(choices[questions++ % choices.length] ?? '');
    }
    // The same way can be gone once more.
    this.simulator.world.phone.isFull = false;
    if (!this.isAtHome) {
      this.note(`the back key doesn’t lead home: ${this.texts.join(' ').slice(0, 200)}`);
      return;
    }
    await wait(ENDS_IN_MS);
    const { requests } = this.simulator.server;
    const { length } = requests;
    await wait(ENDS_IN_MS);
    if (requests.length > length) this.note(`goes on asking for ${requests.at(-1)?.path}`);
  }

  /**
   * What stays each time. The app keeps some things from their first use on, so the same way is gone once more on the same
   * phone.
   */
  async findLeftovers(steps: readonly string[]): Promise<void> {
    const first = takeCensus(this.simulator);
    if ([...first].every(([name, count]) => count <= (usual.get(name) ?? 0))) return;
    for (const step of [openingOf(this.routeName), ...steps]) await this.take(step);
    await this.goHome();
    const more = [...takeCensus(this.simulator)].filter(([name, count]) => count > (first.get(name) ?? 0));
    if (more.length > 0) this.note(`leaves ${more.map(([name]) => name).join(', ')}`);
    else for (const [name, count] of first) usual.set(name, Math.max(count, usual.get(name) ?? 0));
  }
}

/** What has stayed once and didn't become more. */
const usual = new Map<string, number>();

export const typing = [FILL_IN, ENTER];
