type KeyOf<Row> = (row: Row) => string | number;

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
  const place = before === undefined ? -1 : rows.findIndex((row) => keyOf(row) === keyOf(before));
  return place < 0 ? [...rows, edited] : rows.with(place, edited);
}

export const removeEntry = <Row>(rows: readonly Row[], entry: Row, keyOf: KeyOf<Row>): Row[] =>
  rows.filter((row) => keyOf(row) !== keyOf(entry));
