import { changeAppState, followAppState } from '../appState';
import { settle, wait } from '../openScreen';
import type { Visitor } from './Visitor';

const READ_MS = 3500;
const MINUTES_AWAY_MS = 10 * 60_000;

/** The parent comes back to the page where there is no network: what was shown stays. */
export async function readInVain(visitor: Visitor): Promise<string[]> {
  const problems: string[] = [];
  followAppState();
  await visitor.open();
  const tabs = visitor.buttons.filter(({ role }) => role === 'tab').map(({ name }) => [name]);
  for (const way of [[], ...tabs]) {
    if (!(await visitor.open(way)) || visitor.countPages() !== 1) continue;
    await wait(READ_MS);
    const before = visitor.texts;
    visitor.simulator.world.isServerDown = true;
    await settle(() => changeAppState('background'));
    jest.setSystemTime(Date.now() + MINUTES_AWAY_MS);
    await settle(() => changeAppState('active'));
    await wait(READ_MS);
    const after = visitor.texts;
    const lost = before.filter((text) => !after.includes(text));
    const come = after.filter((text) => !before.includes(text));
    if (lost.length > 0)
      problems.push(
        `${way.join()}: lost ${lost.join(' | ').slice(0, 200)}; has come ${come.join(' | ').slice(0, 100)}`,
      );
  }
  return problems;
}
