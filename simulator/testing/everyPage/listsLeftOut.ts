/*
 * Tries whether a write still comes out right when one list is missing from one earlier answer. A
 * normal run of the buttons notes each list by address, place and turn. Then the same buttons are
 * pressed again for each of them, with that list taken out. What the server knows afterwards is
 * compared with the normal run, and with a run that stops before the last button.
 */
import type { Simulator } from '../../createSimulator';
import { findDifference, readAll } from './readAll';
import { showDifference } from './showDifference';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 3000;

/** A list that one answer lacks. */
export interface Gap {
  address: string;
  /** Such as ".data[].weekdays". */
  place: string;
  /** Which of the answers of this address it is. */
  turn: number;
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const hasList = (value: unknown): boolean =>
  Array.isArray(value) || (isObject(value) && Object.values(value).some(hasList));

function findLists(value: unknown, place = ''): string[] {
  if (!isObject(value)) return [];
  if (!Array.isArray(value)) {
    return Object.entries(value).flatMap(([name, field]) => findLists(field, `${place}.${name}`));
  }
  // Rows share one place: {data: [{weekdays: [1]}, {weekdays: [2]}]} gives ".data" once and
  // ".data[].weekdays" twice, so the caller removes duplicates. Empty lists are not named.
  return value.length > 0 ? [place, ...value.flatMap((row) => findLists(row, `${place}[]`))] : [];
}

/**
 * Has to build places exactly as findLists does, or nothing matches. The field goes from every row
 * at that place, not from one alone.
 */
function without(value: unknown, wanted: string, place = ''): unknown {
  if (Array.isArray(value)) return value.map((row) => without(row, wanted, `${place}[]`));
  if (!isObject(value)) return value;
  const fields = Object.entries(value).map(([name, field]) => [name, `${place}.${name}`, field] as const);
  const left = fields.filter(([, own]) => own !== wanted);
  return Object.fromEntries(left.map(([name, own, field]) => [name, without(field, wanted, own)]));
}

/** Answers the lists that came before the first write. */
export function leaveOutList({ server }: Simulator, gap?: Gap): Gap[] {
  const request = server.request.bind(server);
  const turns = new Map<string, number>();
  const lists: Gap[] = [];
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    // Host and query are cut off, so requests that differ only in their query share one count of
    // turns.
    const address = `${method} ${url.replace(/^https?:\/\/[^/]*|\?.*/g, '')}`;
    const turn = (turns.get(address) ?? 0) + 1;
    turns.set(address, turn);
    if (server.writes === 0) for (const place of new Set(findLists(reply.answer))) lists.push({ address, place, turn });
    const isMeant = gap?.address === address && gap.turn === turn;
    return isMeant ? { ...reply, answer: without(reply.answer, gap.place) } : reply;
  };
  return lists;
}

/**
 * The server leaves a list out of a single answer before the page writes one. What the parent wants happens all the same, or
 * nothing does. Where the page has shown that there is no such list, that is what it goes by.
 */
export async function leaveOutLists(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  const run = async (way: readonly string[], last?: string, gap?: Gap) => {
    let lists: Gap[] = [];
    visitor.prepare = (simulator) => {
      lists = leaveOutList(simulator, gap);
    };
    await visitor.open(way);
    const before = visitor.shown.join('|');
    if (last !== undefined) await visitor.press(last, AFTERWARDS_MS);
    return { lists, before, after: visitor.shown.join('|'), known: await readAll(visitor.simulator, true) };
  };
  for (const { way } of steps.filter(({ written }) => written.some(({ body }) => hasList(body)))) {
    const opening = way.slice(0, -1);
    const untouched = await run(opening);
    const truth = await run(opening, way.at(-1));
    for (const gap of truth.lists) {
      const { before, after, known } = await run(opening, way.at(-1), gap);
      if (before !== truth.before) continue;
      const name = `${way.join(' > ')}, without ${gap.place} of ${gap.address} (${gap.turn})`;
      const difference = findDifference(truth.known, known);
      // A difference from the normal run is fine as long as the server stands as if the last
      // button had not been pressed. Only a state unlike both is a problem.
      if (difference && findDifference(untouched.known, known)) problems.push(`${name}: ${difference}`);
      const [wanted, found] = showDifference(truth.after, after);
      // The screens are compared only where the server ended up the same, since a write that was
      // held back may well look different.
      if (!difference && wanted !== found) problems.push(`${name}: shows "${found}", not "${wanted}"`);
    }
  }
  return problems;
}
