import { type Failure, GONE } from '../http/Failure';
import { isSame } from './isSame';

type KeyOf<Row> = (row: Row) => string | number;

const findPlace = <Row>(rows: readonly Row[], entry: Row | undefined, keyOf: KeyOf<Row>): number =>
  entry === undefined ? -1 : rows.findIndex((row) => keyOf(row) === keyOf(entry));

/** Another parent has changed the entry that is edited, or taken it out: what they have done stays, and so does the page. */
export const ENTRY_GONE: Failure = { ...GONE };

/**
 * A whole list after one entry was edited, or a new one made. The list may be newer than the one that the editor was opened
 * with: the entry is found by its key. Where it is gone, that is a failure.
 */
export function replaceEntry<Row>(
  rows: readonly Row[],
  before: Row | undefined,
  edited: Row,
  keyOf: KeyOf<Row>,
): Row[] {
  if (before === undefined) return [...rows, edited];
  const place = findPlace(rows, before, keyOf);
  if (place < 0) throw ENTRY_GONE;
  return rows.with(place, edited);
}

/**
 * An entry as it is by now, with the fields that were changed in a copy: another parent may have changed others. What it
 * was `before` tells which they are; without that all are.
 */
export function mergeFields<Row>(now: Row, before: readonly Row[], edited: Row): Row {
  if (before.length === 0 || typeof edited !== 'object' || edited === null || Array.isArray(edited)) return edited;
  const known = before as readonly Record<string, unknown>[];
  const changes = Object.entries(edited).filter(([name, value]) => known.some((row) => !isSame(row[name], value)));
  const merged = Object.create(Object.getPrototypeOf(edited) as object) as Row & object;
  return Object.assign(merged, now, Object.fromEntries(changes));
}

/** The list without one entry, wherever it stands by now. */
export function removeEntry<Row>(rows: readonly Row[], entry: Row, keyOf: KeyOf<Row>): Row[] {
  const place = findPlace(rows, entry, keyOf);
  return rows.filter((_, index) => index !== place);
}

/**
 * The newest list with what was changed in a copy that may be older: the entries that were taken out there go, and those
 * that have come there join at the end.
 */
export function mergeEntries<Row>(
  rows: readonly Row[],
  before: readonly Row[],
  after: readonly Row[],
  keyOf: KeyOf<Row>,
): Row[] {
  const keysOf = (list: readonly Row[]) => new Set(list.map(keyOf));
  const known = keysOf(before);
  const current = keysOf(rows);
  // Nobody else has changed it: the entries stand where they were put.
  if (current.size === known.size && [...known].every((key) => current.has(key))) return [...after];
  const wanted = keysOf(after);
  const kept = rows.filter((row) => wanted.has(keyOf(row)) || !known.has(keyOf(row)));
  const added = after.filter((row) => !known.has(keyOf(row)) && !current.has(keyOf(row)));
  return [...kept, ...added];
}

/** The newest list in the order that an older copy was given. What has come since stands at the end. */
export function sortEntries<Row>(rows: readonly Row[], order: readonly Row[], keyOf: KeyOf<Row>): Row[] {
  const places = new Map(order.map((row, place) => [keyOf(row), place]));
  const placeOf = (row: Row): number => places.get(keyOf(row)) ?? order.length;
  return [...rows].sort((one, other) => placeOf(one) - placeOf(other));
}

/** The newest list after some of its entries were put into an order. What has come since keeps its place. */
export function arrangeEntries<Row>(
  rows: readonly Row[],
  order: readonly (string | number)[],
  keyOf: KeyOf<Row>,
): Row[] {
  const sorted = order.flatMap((key) => rows.filter((row) => keyOf(row) === key));
  return rows.map((row) => (order.includes(keyOf(row)) ? sorted.shift()! : row));
}
