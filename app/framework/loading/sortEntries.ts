type Key = string | number;

/**
 * A list in the order that some of its entries were put into. It may be newer than the one that was sorted: what has come
 * since keeps its place.
 */
export function sortEntries<Row>(rows: readonly Row[], order: readonly Key[], keyOf: (row: Row) => Key): Row[] {
  const sorted = order.flatMap((key) => rows.filter((row) => keyOf(row) === key));
  return rows.map((row) => (order.includes(keyOf(row)) ? sorted.shift()! : row));
}
