import { type ComponentType, memo, type ReactNode } from 'react';

interface KeptDrawingProps {
  draw: () => ReactNode;
  /** What is drawn: a row, a tab. */
  item: unknown;
  index: number;
  /** The last drawing of the list or tab view by its screen. */
  drawnBy: object | undefined;
  /** All that the list was handed last. */
  rows?: unknown;
}

function isSame(before: KeptDrawingProps, after: KeptDrawingProps): boolean {
  return (
    before.item === after.item &&
    before.index === after.index &&
    before.drawnBy === after.drawnBy &&
    before.rows === after.rows
  );
}

/**
 * Rows and tab pages are drawn when their screen draws or hands over something new, and not while the list scrolls
 * or changes its own state. So rows that were changed in place show their change, and scrolling stays fast.
 */
export const KeptDrawing = memo(function KeptDrawing({ draw }: KeptDrawingProps) {
  return draw();
}, isSame);

export interface DrawnByScreen {
  /** Set by `drawnByScreen`. */
  drawnBy?: object;
}

/**
 * Tells a class when its screen draws it. The class can't see that itself: it gets a new `props` record for changes of
 * its own state too.
 */
export function drawnByScreen<List>(list: List): List {
  const ListClass = list as ComponentType<DrawnByScreen>;
  const Drawn = (props: object) => <ListClass {...props} drawnBy={props} />;
  return Drawn as List;
}
