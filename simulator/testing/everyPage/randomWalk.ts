/*
 * Walks through the app by seeded random steps, or replays given ones, and reports the first
 * problem with a short way to it. Dice choose from what the walker offers at that moment, and the
 * names of the steps taken are kept. With those names alone the walk is repeated, without dice,
 * while steps are left out.
 */
import { entries } from '@/entries';
import { BACK, events, OPENING, openingOf, typing, Walker } from './Walker';

/** A page, and the steps that follow. */
export type Way = [routeName: string, ...steps: string[]];

const STEPS = 40;
const MOST_TRIES = 60;

/** The same numbers for the same seed. */
function createDice(seed: number) {
  let state = seed;
  const roll = (): number => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The shift by zero makes it unsigned, so the result is at least 0 and below 1, and pick stays
    // inside a list that isn't empty.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return { roll, pick: <Item>(items: readonly Item[]): Item => items[Math.floor(roll() * items.length)]! };
}

type Dice = ReturnType<typeof createDice>;

/** The example shows also what never ends. */
const findRoutes = (): string[] =>
  Object.values(entries).flatMap((routeTable) => Object.keys(routeTable).filter((name) => name !== 'Example'));

function chooseStep(walker: Walker, { roll, pick }: Dice): string {
  if (walker.isAtHome) return openingOf(pick(findRoutes()));
  const kind = roll();
  const { choices } = walker;
  // Of 100 rolls about 8 go back, 17 bring an event, 5 type and 70 take a choice. Without choices
  // it goes back whatever was rolled.
  if (kind < 0.08 || choices.length === 0) return BACK;
  if (kind < 0.25) return pick(Object.keys(events));
  return kind < 0.3 ? pick(typing) : pick(choices);
}

async function walk([routeName, ...steps]: Way, chooseNext?: (walker: Walker) => string) {
  const walker = new Walker(routeName);
  const taken: string[] = [];
  walker.begin();
  try {
    await walker.open();
    await walker.judge();
    for (let count = 0; count < (chooseNext ? STEPS : steps.length) && !walker.problem; count++) {
      const step = chooseNext?.(walker) ?? steps[count]!;
      // Noted before it is taken, so that a step that goes wrong is part of the way.
      taken.push(step);
      await walker.take(step);
    }
    if (!walker.problem) await walker.goHome();
    if (!walker.problem) await walker.findLeftovers(taken);
  } finally {
    walker.end();
  }
  return { way: [routeName, ...taken] satisfies Way, problem: walker.problem };
}

/**
 * Numbers may differ between two walks: without digits, the first 40 characters decide whether the
 * problem is the same.
 */
const kindOf = (problem?: string) => problem?.replace(/\d+/g, '').slice(0, 40);

/** Leaves out whatever isn't needed for the same to go wrong. */
async function shorten(way: Way, problem: string): Promise<Way> {
  const isSame = async (shorter: Way) => kindOf((await walk(shorter)).problem) === kindOf(problem);
  let [routeName, ...steps] = way;
  let tries = 0;
  const opening = steps.findLastIndex((step) => OPENING.test(step));
  // Tries to begin at the page opened last, which drops all steps up to there at once.
  const last: Way = [OPENING.exec(steps[opening] ?? '')?.[1] ?? routeName, ...steps.slice(opening + 1)];
  if (opening >= 0 && (await isSame(last))) [routeName, ...steps] = last;
  // Ten steps are cut in blocks of 5, 3, 2 and 1. Half of 1 rounds up to 1 again, so 0 has to end
  // it.
  for (let size = Math.ceil(steps.length / 2); size >= 1; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    // From the end, so that a cut doesn't move the steps still to be tried. A negative start is
    // the rest at the front: of 5 steps, size 3 cuts the last 3, then the first 2.
    for (let start = steps.length - size; start > -size && tries < MOST_TRIES; start -= size) {
      const fewer = steps.toSpliced(Math.max(0, start), size + Math.min(0, start));
      tries++;
      if (await isSame([routeName, ...fewer])) steps = fewer;
    }
  }
  return [routeName, ...steps];
}

/** Answers what goes wrong on a way, and the shortest one there. */
export async function tryWay(way: Way, chooseNext?: (walker: Walker) => string): Promise<string | undefined> {
  const { problem, way: gone } = await walk(way, chooseNext);
  return problem && `${(await shorten(gone, problem)).join(' > ')}: ${problem}`;
}

/** Seeds that follow each other begin on different pages. */
export function tryWalk(seed: number): Promise<string | undefined> {
  const routeNames = findRoutes();
  const dice = createDice(seed);
  return tryWay([routeNames[(seed * 97) % routeNames.length]!], (walker) => chooseStep(walker, dice));
}
