export interface TabFrame {
  left: number;
  right: number;
  width: number;
  height: number;
}

/** Where the underline is for a page position; between two pages it is between their tabs. */
export function underlineAt(
  frames: readonly (TabFrame | undefined)[],
  position: number,
): { left: number; width: number } | undefined {
  const from = frames[Math.floor(position)];
  const to = frames[Math.ceil(position)];
  if (!from || !to) return undefined;
  const part = position - Math.floor(position);
  return { left: from.left + (from.right - from.left) * part, width: from.width + (to.width - from.width) * part };
}

/** Where the row of tabs scrolls to, so that the active tab and its neighbours can be seen. */
export function scrollPlace(
  frames: readonly TabFrame[],
  active: number,
  scrolled: number,
  barWidth: number,
): number | 'end' | undefined {
  const tab = frames[active];
  const previous = frames[active - 1];
  const next = frames[active + 1];
  if (!tab) return undefined;
  if (!previous) return 0;
  if (!next) return 'end';
  if (tab.left - scrolled < previous.width) return previous.left;
  if (barWidth - (tab.right - scrolled) < next.width) return next.right - barWidth;
  return undefined;
}
