import { act, render, screen, userEvent } from '@testing-library/react-native';
import { registerEntries } from '@/entries';
import { findEntry } from '@/framework/entry/knownRoutes';
import type { HostPlatform } from '@/framework/host';
import { connectHost } from '@/framework/host/Host';
import { createSimulator, type Simulator } from '../createSimulator';
import { Phone } from '../phone/Phone';
import { enterScenario, type Scenario } from '../world/scenarios';
import { testServices } from './testServices';

const SHORTEST_WAIT = 20;
const MOST_ROUNDS = 25;

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

interface OpenOptions {
  scenario?: Scenario;
  platform?: HostPlatform;
  /** Changes the world before the screen opens. */
  prepare?: (simulator: Simulator) => void;
}

let current: Simulator | undefined;

/** A fresh phone, connected and without anything open. */
export function startSimulator({ scenario = 'normal', platform, prepare }: OpenOptions = {}): Simulator {
  const simulator = createSimulator({ platform, services: testServices });
  enterScenario(simulator.world, scenario);
  current = simulator;
  simulator.world.latency = 0;
  prepare?.(simulator);
  connectHost(simulator.host);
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

/** Lets requests, device replies and what follows from them come to rest; a test's own doing goes in here too. */
export async function settle(work?: () => unknown, milliseconds = SHORTEST_WAIT): Promise<void> {
  const countRequests = () => current?.server.requests.length;
  let known = countRequests();
  await act(async () => {
    await work?.();
    await sleep(milliseconds);
    // A busy machine takes longer: the page has settled when it asks for nothing more. Some never do.
    for (let round = 0; round < MOST_ROUNDS; round++) {
      if (countRequests() === known && !current?.server.inFlight) break;
      known = countRequests();
      await sleep(SHORTEST_WAIT);
    }
  });
}

/** Taps what has this text or name. The area beside an open sheet counts too, which screen readers don't see. */
export async function tap(name: string): Promise<void> {
  const target =
    screen.queryByRole('button', { name }) ??
    screen.queryByText(name) ??
    screen.getByLabelText(name, { includeHiddenElements: true });
  await userEvent.press(target);
  await settle();
}
