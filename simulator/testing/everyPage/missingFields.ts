import type { Simulator } from '../../createSimulator';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

/** Without these it is no answer, or one that tells of a failure. */
const ENVELOPE = /^(code|errCode|err|message|msg|data)$/;
/** What a page is opened with tells what it is about. */
const OF_A_JUMP = /jump\./i;
const FAULT = /undefined|null|NaN|Invalid Date|\[object|页面打开失败/;
/** React tells of rows without ids of their own, which no parent sees. */
const ABOUT_KEYS = /unique "key"|same key/;
/** So many are left out at once, and fewer where that shows a fault. */
const GROUP_SIZE = 8;

const MOST_WAYS = 12;

interface Field {
  /** Its place in the answers, such as "albums/latest.data.albums[].title". */
  place: string;
  value: unknown;
}

type IsLeftOut = (field: Field) => boolean;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

function without(value: unknown, place: string, isLeftOut: IsLeftOut, none?: null): unknown {
  if (Array.isArray(value)) return value.map((row) => without(row, `${place}[]`, isLeftOut, none));
  if (!isObject(value)) return value;
  const fields = Object.entries(value).map(([name, field]) => {
    const own = `${place}.${name}`;
    const isEnvelope = !place.includes('.') && ENVELOPE.test(name);
    const isGone = !isEnvelope && isLeftOut({ place: own, value: field });
    return [name, isGone ? none : without(field, own, isLeftOut, none)];
  });
  return Object.fromEntries(fields);
}

function leaveOutFields({ server }: Pick<Simulator, 'server'>, isLeftOut: IsLeftOut, none?: null): void {
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    const path = url.replace(/^https?:\/\/[^/]*\/|\?.*/g, '').replaceAll('.', '_');
    return { ...reply, answer: without(reply.answer, path, isLeftOut, none) };
  };
}

/** What a parent would see or hear of it. */
async function findFault(
  visitor: Visitor,
  isLeftOut: IsLeftOut,
  none?: null,
  way: readonly string[] = [],
): Promise<string | undefined> {
  visitor.prepare = (simulator) => leaveOutFields(simulator, isLeftOut, none);
  const complain = jest.spyOn(console, 'error').mockImplementation();
  await visitor.open(way);
  const complaints = complain.mock.calls.map((words) => words.join(' ')).filter((text) => !ABOUT_KEYS.test(text));
  complain.mockRestore();
  const { texts, buttons, simulator } = visitor;
  const names = buttons.map(({ name }) => name);
  return [...complaints, ...texts, ...names, ...simulator.phone.toasts].find((text) => FAULT.test(text));
}

/**
 * The server leaves out one field or the other, or sends null for it: the page shows all else, and nothing odd. Neither
 * does what opens over it.
 */
export async function leaveOutFieldsInTurn(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const fields = new Map<string, boolean>();
  await findFault(visitor, ({ place, value }) => {
    fields.set(place, isObject(value) || fields.get(place) === true);
    return false;
  });

  const findFields = async (places: string[], none?: null, way: readonly string[] = []): Promise<string[]> => {
    const fault = await findFault(visitor, ({ place }) => places.includes(place), none, way);
    const describe = () => `${[...way, ''].join(' > ')}without ${places.join(', ')}: ${fault?.slice(0, 200)}`;
    if (!fault || places.length === 1) return fault ? [describe()] : [];
    const middle = places.length >> 1;
    const found = [
      ...(await findFields(places.slice(0, middle), none, way)),
      ...(await findFields(places.slice(middle), none, way)),
    ];
    return found.length > 0 ? found : [describe()];
  };

  const places = [...fields.keys()].filter((place) => !OF_A_JUMP.test(place));
  const single = places.filter((place) => !fields.get(place));
  const count = Math.ceil(single.length / GROUP_SIZE);
  // Neighbours belong to one row, and would hide each other; so would a record its fields.
  const groups = Array.from({ length: count }, (_, group) => single.filter((_, index) => index % count === group));
  groups.push(...places.filter((place) => fields.get(place)).map((place) => [place]));
  const problems: string[] = [];
  for (const [index, group] of groups.entries()) {
    problems.push(...(await findFields(group, index % 2 === 0 ? undefined : null)));
  }
  const further = steps.filter(({ written, answers, opensPage }) => !written.length && (answers.length || opensPage));
  for (const [index, { way }] of further.slice(0, MOST_WAYS).entries()) {
    const group = single.filter((_, place) => place % 2 === index % 2);
    problems.push(...(await findFields(group, undefined, way)));
  }
  return problems;
}
