import { tellPages } from '@/framework/loading/pageNews';
import { settle, wait } from '../openScreen';
import { showDifference } from './showDifference';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

/** The host takes so long to get ready for another child. */
const READ_MS = 3500;
/** What counts seconds shows it in this time. With the reads it is shorter than a track, which would end meanwhile. */
const QUIET_MS = 2000;
/** Opened with some of the entries that the server has. */
const OPENED_WITH_LESS = new Set(['BaiduSpaceManager']);

const describe = ({ texts, buttons }: Visitor): string =>
  [...texts, ...buttons.map(({ name, isEnabled, isOn }) => `${name} ${isEnabled} ${isOn}`)]
    .join('|')
    // The hours left.
    .replace(/\d+天\d+小时/g, '…');

/** What a page reads again by itself, and is the same, leaves everything as it is: choices, words and places. */
export async function readAgain(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  if (OPENED_WITH_LESS.has(visitor.routeName)) return [];
  // What is pushed to the device is played there, and counted.
  const looks = steps.filter(
    ({ way, written, opensPage }) => written.length === 0 && !opensPage && !way.some((name) => name.startsWith('推送')),
  );
  for (const way of [[], ...looks.map((step) => step.way)]) {
    if (!(await visitor.open(way)) || visitor.countPages() !== 1) continue;
    await wait(READ_MS);
    const before = describe(visitor);
    await wait(QUIET_MS);
    // Some count seconds, or still wait for an answer.
    if (describe(visitor) !== before || visitor.simulator.phone.getScreen().wait !== null) continue;
    await settle(() => tellPages('doubt'));
    await wait(READ_MS);
    const after = describe(visitor);
    if (after !== before)
      problems.push(`${way.join(' > ')}: "${showDifference(before, after).join('" has become "')}"`);
  }
  return problems;
}
