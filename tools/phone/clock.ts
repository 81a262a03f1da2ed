import { mock } from 'node:test';

export const MOMENT_MS = 20;
/** What takes no time still takes turns of the event loop: the database, files, the server's answers. */
const TURNS = 20;
/** A Wednesday morning. */
const NOW = new Date(2027, 0, 6, 10, 30).getTime();

/**
 * From here on time only passes when the tool lets it: no page has to hurry on a busy machine, and none is waited for.
 */
export const stopClock = (): void => mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: NOW });

async function takeTurns(): Promise<void> {
  for (let turn = 0; turn < TURNS; turn++) await new Promise((resolve) => setImmediate(resolve));
}

export async function passMoment(): Promise<void> {
  await takeTurns();
  mock.timers.tick(MOMENT_MS);
  await takeTurns();
}

/** Lets time go on until the work has ended. */
export async function finish<Result>(work: Promise<Result>): Promise<Result> {
  const ended = work.then(() => true);
  while (!(await Promise.race([ended, Promise.resolve(false)]))) await passMoment();
  return work;
}
