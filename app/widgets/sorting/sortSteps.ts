/** The row from one place put at another. Rows that keep their place are passed. */
export function moveRow<Row>(
  rows: readonly Row[],
  from: number,
  to: number,
  isFixed: (row: Row) => boolean = () => false,
): Row[] {
  const places = [...rows.keys()].filter((place) => !isFixed(rows[place] as Row));
  const moved = places.map((place) => rows[place] as Row);
  moved.splice(places.indexOf(to), 0, ...moved.splice(places.indexOf(from), 1));
  return rows.map((row) => (isFixed(row) ? row : (moved.shift() as Row)));
}

/** What a handle tells a screen reader: whoever can't drag a row moves it by one place at a time. */
export const sortSteps = (name: string, move: (by: number) => void) => ({
  accessible: true,
  accessibilityRole: 'adjustable' as const,
  accessibilityLabel: `${name} 排序`,
  accessibilityActions: [
    { name: 'increment', label: '下移' },
    { name: 'decrement', label: '上移' },
  ],
  onAccessibilityAction: ({ nativeEvent: { actionName } }: { nativeEvent: { actionName: string } }) =>
    move(actionName === 'increment' ? 1 : -1),
});
