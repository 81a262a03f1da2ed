import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;
const MEANWHILE_MS = 5000;

/** The other parent turns one switch of the page that is open here, then this one turns another: both are turned. */
export async function turnOnTwoPhones(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  const names = steps.flatMap(({ way: [name = ''], turned }) => (turned ? name : []));
  const switches = [];
  for (const name of names) {
    await visitor.open();
    await visitor.press(name, AFTERWARDS_MS);
    const requests = [...visitor.simulator.server.written];
    if (requests.length > 0) switches.push({ name, isOn: visitor.find(name)?.isOn, requests });
  }
  if (switches.length < 2) return problems;
  for (const [index, theirs] of switches.entries()) {
    const ours = switches[(index + 1) % switches.length]!;
    await visitor.open();
    const { server } = visitor.simulator;
    for (const { method, path, query, body } of theirs.requests) {
      await settle(() => server.request(method, `${path}?${new URLSearchParams(query)}`, body));
    }
    await wait(MEANWHILE_MS);
    await visitor.press(ours.name, AFTERWARDS_MS);
    await visitor.openAgain();
    for (const { name, isOn } of [theirs, ours]) {
      const shown = visitor.find(name)?.isOn;
      if (shown !== isOn)
        problems.push(`they "${theirs.name}", we "${ours.name}": "${name}" is ${isOn ? 'off' : 'on'} again`);
    }
  }
  return problems;
}
