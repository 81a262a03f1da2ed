import { answerWithoutData } from '../answerWithoutData';
import { wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const FAILURE = /重新加载|加载失败|没有加载出来|没有读到|点击重试/;
const AFTERWARDS_MS = 3000;
/** Opened for an app that the device has: without its record that is a failure. */
const ABOUT_A_RECORD = new Set(['SettingAppTime']);
/** Opened for what stands in a list: without that there is nothing to change. */
const ABOUT_AN_ENTRY = new Set(['EdifyLesson', 'MemoryScreenCourse', 'BaiduSpaceManager']);

const findFailure = ({ texts, simulator }: Visitor): string | undefined =>
  [...texts, ...simulator.phone.toasts].find((text) => FAILURE.test(text));

/** Whether the way stores something, or leads on to what has to be chosen or set before. */
async function stores(visitor: Visitor, way: string[]): Promise<boolean> {
  if (!(await visitor.open(way))) return true;
  await wait(AFTERWARDS_MS);
  return visitor.written.length > 0 || visitor.countPages() > 1 || visitor.hasOverlay;
}

/**
 * A new family has no child, no course, no space, no rule, and the server says so by leaving it out. No page takes that
 * for a failure, and what a family can store it can store as its first, too.
 */
export async function beginWithNothing(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  if (ABOUT_A_RECORD.has(visitor.routeName)) return problems;
  const begin = (none?: null) => {
    visitor.prepare = (simulator) => answerWithoutData(simulator, none);
  };
  for (const none of [null, undefined]) {
    begin(none);
    await visitor.open();
    const failure = findFailure(visitor);
    if (failure) problems.push(`${none}: ${failure}`);
  }
  if (ABOUT_AN_ENTRY.has(visitor.routeName)) return problems;
  for (const { way, written } of steps) {
    if (written.length === 0) continue;
    begin();
    const isStored = await stores(visitor, way);
    const failure = findFailure(visitor);
    if (failure) problems.push(`${way.join(' > ')}: ${failure}`);
    if (isStored) continue;
    visitor.prepare = undefined;
    if (await stores(visitor, way))
      problems.push(`${way.join(' > ')}: stores nothing. An editor of an entry belongs into ABOUT_AN_ENTRY`);
  }
  return problems;
}
