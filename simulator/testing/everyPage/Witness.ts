import { appendFileSync } from 'node:fs';
import { format } from 'node:util';
import type { HostPlatform } from '@/framework/host';
import type { Simulator } from '../../createSimulator';
import type { SentRequest } from '../../server/SimulatedServer';
import { enterScenario, type Scenario } from '../../world/scenarios';
import { createWorld } from '../../world/World';
import { topPage } from '../errands';
import { wait } from '../openScreen';
import { type Element, textsOf } from '../visible';
import { surveyPage } from './survey';
import { type Button, Visitor } from './Visitor';

/** What has come of a press, by the words that `npm run compare` has for it. */
export interface Seen {
  opened: string[];
  /** What the opened page was given. */
  given: string[];
  /** What the page shows, unless another one lies over it. */
  was: string[];
  /** Its buttons. */
  offered: string[];
  said: string[];
  sent: string[];
  /** In the console. */
  complained: string[];
}

export interface PageReport {
  /** How many there are. */
  pages: number;
  page: string;
  /** By the buttons that were pressed one after the other. */
  ways: Record<string, Seen>;
}

/** What `npm run compare` asks for. */
const { scenario, host, file } = JSON.parse(process.env.WITNESS ?? '{}') as {
  scenario: Scenario;
  host: HostPlatform;
  file: string;
};

/** By then slow answers have come, and what waits whether more is chosen is sent. */
const AFTERWARDS_MS = 7000;
/** Parameters that the framework adds. */
const OF_ANY_PAGE = new Set(['bundleName', 'isMain', 'opener', 'prePage', 'pusher', 'size', 'traceId']);

const describeParams = (params: unknown): string =>
  JSON.stringify(params, (name, value: unknown) => (OF_ANY_PAGE.has(name) ? undefined : value)) ?? '';

const describeRequest = ({ method, path, query, body }: SentRequest): string =>
  [method, path, body && JSON.stringify(body), new URLSearchParams(query)].filter(Boolean).join(' ');

const describeButton = ({ name, isOn, isEnabled }: Button): string =>
  `${name}${isOn === undefined ? '' : isOn ? ' (on)' : ' (off)'}${isEnabled ? '' : ' (disabled)'}`;

/** What an element shows beside texts: its icon, by its name, its value, its picture. */
function signsOf(element: Element): string[] {
  const { props } = element;
  const [picture] = [props.source].flat() as [{ uri?: string; testUri?: string } | undefined];
  const address = picture?.uri ?? picture?.testUri;
  return [
    textsOf(element).length > 0 ? undefined : (props['aria-label'] ?? props.accessibilityLabel),
    props['aria-valuetext'],
    props.value,
    address && decodeURI(address.replace(/.*\//, '')),
  ].filter((sign) => typeof sign === 'string');
}

/** Takes down what comes of each press. */
class Witness extends Visitor {
  readonly ways: Record<string, Seen> = {};
  readonly complaints: string[] = [];
  override prepare = ({ world }: Simulator): void => enterScenario(world, scenario);
  protected override platform = host;
  private way: string[] = [];

  override async open(way: readonly string[] = []): Promise<boolean> {
    this.way = [this.routeName];
    await super.open();
    await this.takeDown([0, 0, 0, 0]);
    return this.pressAll(way);
  }

  override go(way: readonly string[]): Promise<boolean> {
    this.way = [this.routeName];
    return super.go(way);
  }

  override async press(name: string): Promise<boolean> {
    const { server, device, phone } = this.simulator;
    const before = [server.requests, server.written, device.commands, phone.toasts].map(({ length }) => length);
    if (!(await super.press(name))) return false;
    this.way.push(name);
    await this.takeDown(before);
    return true;
  }

  /** Another page lies over this one, or is there in its place. */
  private get isElsewhere(): boolean {
    return this.countPages() !== 1 || topPage(this.simulator)[0] !== this.routeName;
  }

  /** What other pages show, read and complain of is told where they are opened by themselves. */
  private get signs(): string[] {
    return this.isElsewhere ? [] : [...this.texts, ...this.visible.flatMap(signsOf)];
  }

  /** Where the same way is gone once more, the first time counts. */
  private async takeDown([requests, written, commands, toasts]: number[]): Promise<void> {
    // A wait indicator has gone afterwards.
    const soon = this.signs;
    await wait(AFTERWARDS_MS);
    const { signs, isElsewhere } = this;
    const { server, device, phone } = this.simulator;
    const [page, params] = topPage(this.simulator);
    const failure = this.texts.find((text) => text === '页面打开失败');
    const complained = this.complaints.splice(0);
    const sent = isElsewhere ? server.written.slice(written) : server.requests.slice(requests);
    this.ways[this.way.join(' > ')] ??= {
      opened: isElsewhere ? [failure ?? (page || 'the page below')] : [],
      given: isElsewhere ? [describeParams(params)] : [],
      was: [...signs, ...soon.filter((sign) => !signs.includes(sign))],
      offered: isElsewhere ? [] : this.buttons.map(describeButton),
      said: phone.toasts.slice(toasts),
      sent: [
        ...sent.map(describeRequest),
        ...device.commands.slice(commands).map(({ cmd, data }) => `${cmd} ${JSON.stringify(data)}`),
      ],
      complained: isElsewhere ? [] : complained,
    };
  }
}

/** Presses every button of the page, and writes down what comes of it. */
export async function witnessPage(page: string, pages: number): Promise<void> {
  // An unknown one is complained of, and the test fails.
  enterScenario(createWorld(), scenario);
  const witness = new Witness(page);
  const { ways, complaints } = witness;
  for (const level of ['warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation((...words) => complaints.push(format(...words).split('\n')[0]!));
  try {
    await surveyPage(witness);
  } catch (failure) {
    ways[page] = { opened: [], given: [], was: [], offered: [], said: [], sent: [], complained: [String(failure)] };
  }
  const report: PageReport = { pages, page, ways };
  appendFileSync(file, `${JSON.stringify(report)}\n`);
}
