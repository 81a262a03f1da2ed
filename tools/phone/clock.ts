/** A Wednesday morning. */
const BEGIN = new Date(2027, 0, 6, 10, 30).getTime();
export const MOMENT_MS = 20;
/** What takes no time still takes turns of the event loop: the database, files, the server's answers. */
const TURNS = 20;

interface Timer {
  at: number;
  run: () => void;
  /** Again and again. */
  every?: number;
}

const timers = new Map<number, Timer>();
let now = BEGIN;
let lastId = 0;

const start =
  (repeats: boolean) =>
  (run: (...args: unknown[]) => void, delay = 0, ...args: unknown[]): number => {
    const after = Math.max(1, delay);
    timers.set(++lastId, { at: now + after, run: () => run(...args), every: repeats ? after : undefined });
    return lastId;
  };
const stop = (id: number): void => void timers.delete(id);

/**
 * From here on time only passes when the tool lets it: no page has to hurry on a busy machine, and none is waited for.
 */
export function stopClock(): void {
  const RealDate = Date;
  RealDate.now = () => now;
  Object.assign(globalThis, {
    Date: new Proxy(RealDate, {
      construct: (target, parts, newTarget) =>
        Reflect.construct(target, parts.length > 0 ? parts : [now], newTarget) as Date,
    }),
    setTimeout: start(false),
    setInterval: start(true),
    clearTimeout: stop,
    clearInterval: stop,
  });
}

async function takeTurns(): Promise<void> {
  for (let turn = 0; turn < TURNS; turn++) await new Promise((resolve) => setImmediate(resolve));
}

/** Of two at the same time the older one. */
function findNext(until: number): [id: number, timer: Timer] | undefined {
  let next: [number, Timer] | undefined;
  for (const entry of timers) if (entry[1].at <= until && entry[1].at < (next?.[1].at ?? Infinity)) next = entry;
  return next;
}

export async function passMoment(): Promise<void> {
  await takeTurns();
  const end = now + MOMENT_MS;
  for (let next = findNext(end); next; next = findNext(end)) {
    const [id, timer] = next;
    now = timer.at;
    if (timer.every) timer.at += timer.every;
    else timers.delete(id);
    try {
      timer.run();
    } catch (error) {
      // As it would be without this clock.
      setImmediate(() => {
        throw error;
      });
    }
  }
  now = end;
  await takeTurns();
}

/** Lets time go on until the work has ended. */
export async function finish<Result>(work: Promise<Result>): Promise<Result> {
  const ended = work.then(() => true);
  while (!(await Promise.race([ended, Promise.resolve(false)]))) await passMoment();
  return work;
}
