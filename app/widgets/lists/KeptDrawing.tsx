import { Component, type ComponentType, type ReactNode } from 'react';
import { keepDrawing } from './keepDrawing';

interface KeptDrawingProps {
  draw: () => ReactNode;
  /** What is drawn: a row, a tab. */
  item: unknown;
  index: number;
  /** The last drawing of the list or tab view by its screen. */
  drawnBy: object | undefined;
  /** All that the list was handed last. */
  rows?: unknown;
  /** The rows come from a `PagedList`: a changed one is another record. Others may have been changed in place. */
  isPaged?: boolean;
}

/**
 * Rows and tab pages are drawn when their screen draws or hands over something new, and not while the list scrolls
 * or changes its own state. A list that loads by pages draws its screen several times a page, with all rows but the new
 * ones as they were: only what looks different is drawn then.
 */
export class KeptDrawing extends Component<KeptDrawingProps> {
  private drawn: ReactNode;
  private drawnItem: unknown;

  override shouldComponentUpdate({ item, index, drawnBy, rows }: KeptDrawingProps): boolean {
    const { props } = this;
    return item !== props.item || index !== props.index || drawnBy !== props.drawnBy || rows !== props.rows;
  }

  override render(): ReactNode {
    const { draw, item, isPaged } = this.props;
    if (!isPaged) return draw();
    // Who is tapped hands over the record that is in the list now, not an equal one.
    this.drawn = keepDrawing(this.drawnItem === item ? this.drawn : undefined, draw());
    this.drawnItem = item;
    return this.drawn;
  }
}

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
