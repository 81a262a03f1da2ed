import { HWContext } from '@/framework';
import { drawnByScreen } from '../lists/KeptDrawing';
import type { ListContainer } from '../lists/ListCore';
import { ListViewClass, type ListViewProps } from '../lists/ListView';
import { PageFlatList } from './tabPages';

interface HFlatListProps<Line, Row = Line> extends ListViewProps<Line, Row> {
  /** What is shown at first. */
  datas?: Line[];
  /** So many rows stand side by side in a line. */
  columnCount?: number;
}

/**
 * The `ListView` for pages of a tab view. It draws lines of several rows; with a `columnCount` of 1 a line is the row
 * itself: `HFlatList<Album, Album>`.
 */
class HFlatListClass<Row = unknown, Line = Row[]> extends ListViewClass<Row, Line, HFlatListProps<Line, Row>> {
  static override contextType = HWContext;

  protected override readonly container: ListContainer = PageFlatList;
  protected override readonly endsAlways = true;
  protected override readonly platformSettings = {
    directionalLockEnabled: true,
    automaticallyAdjustContentInsets: false,
  };

  private known: { rows?: Row[]; lines: Line[] } = { lines: [] };

  /** These are lines already. */
  protected override firstRows(): Row[] {
    return (this.props.datas ?? this.props.data ?? []) as unknown[] as Row[];
  }

  protected override toLines(rows: Row[]): Line[] {
    const { columnCount = 3 } = this.props;
    const isFirst = !this.props.paged && this.state.told.status === 'waiting';
    if (columnCount <= 1 || isFirst) return super.toLines(rows);
    // The same rows make the same lines, so that they aren't drawn again.
    if (rows !== this.known.rows) {
      const lines = Array.from({ length: Math.ceil(rows.length / columnCount) }, (_, line) =>
        rows.slice(line * columnCount, (line + 1) * columnCount),
      );
      this.known = { rows, lines: lines as Line[] };
    }
    return this.known.lines;
  }
}

export const HFlatList = drawnByScreen(HFlatListClass);
export type HFlatList<Row = unknown, Line = Row[]> = HFlatListClass<Row, Line>;
