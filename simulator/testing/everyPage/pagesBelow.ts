import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;

const look = ({ texts, buttons }: Visitor): string[] => [
  ...texts,
  ...buttons.map(({ name, isOn }) => `${name} ${isOn}`),
];

/**
 * The host opens the page a second time over the first one, as from a notice, and something is changed there. The one below
 * then shows nothing of before, unless it would have kept that when it had been changed there.
 */
export async function changeAbove(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way } of steps.filter(({ written }) => written.length > 0)) {
    await visitor.open();
    const before = look(visitor);
    const { phone } = visitor.simulator;
    const [below] = phone.getScreen().layers;
    if (below?.kind !== 'entry') break;
    await settle(() => phone.openEntry(below.entryName, visitor.routeName, below.props.routeParams));
    await visitor.pressAll(way);
    await wait(AFTERWARDS_MS);
    while (phone.getScreen().layers.length > 1) await settle(() => phone.close());
    if (phone.getScreen().layers[0]?.tag !== below.tag) continue;
    await wait(AFTERWARDS_MS);
    const shown = look(visitor);
    await visitor.reopen();
    await wait(AFTERWARDS_MS);
    const fresh = look(visitor);
    const old = shown.filter((part) => before.includes(part) && !fresh.includes(part));
    if (old.length === 0) continue;
    await visitor.open(way);
    await wait(AFTERWARDS_MS);
    const kept = look(visitor);
    const stale = old.filter((part) => !kept.includes(part));
    if (stale.length > 0) problems.push(`${way.join(' > ')}: still ${stale.join(' | ').slice(0, 200)}`);
  }
  return problems;
}
