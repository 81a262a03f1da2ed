type KeyOf<Row> = (row: Row) => string | number;

const findPlace = <Row>(rows: readonly Row[], entry: Row | undefined, keyOf: KeyOf<Row>): number =>
  entry === undefined ? -1 : rows.findIndex((row) => keyOf(row) === keyOf(entry));

/**
 * A whole list after one entry was edited. The list may be newer than the one that the editor was opened with: the entry
 * is found by its key, and where it is gone, or was never there, the edited one joins at the end.
 */
export function replaceEntry<Row>(
  rows: readonly Row[],
  before: Row | undefined,
  edited: Row,
  keyOf: KeyOf<Row>,
): Row[] {
  const place = findPlace(rows, before, keyOf);
  return place < 0 ? [...rows, edited] : rows.with(place, edited);
}

/** The list without one entry, wherever it stands by now. */
export function removeEntry<Row>(rows: readonly Row[], entry: Row, keyOf: KeyOf<Row>): Row[] {
  const place = findPlace(rows, entry, keyOf);
  return rows.filter((_, index) => index !== place);
}
