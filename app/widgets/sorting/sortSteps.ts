/** The row from one place put at another. */
export function moveRow<Row>(rows: readonly Row[], from: number, to: number): Row[] {
  const moved = [...rows];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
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
