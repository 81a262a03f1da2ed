import { HWContext } from '@/framework';
import { drawnByScreen } from '../lists/KeptDrawing';
import { type ListContainer, ListViewClass, type ListViewProps } from '../lists/ListView';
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

  protected override firstRows(): Line[] {
    return this.props.datas ?? this.props.data ?? [];
  }

  protected override toLines(rows: Row[]): Line[] {
    const { columnCount = 3 } = this.props;
    if (columnCount <= 1) return super.toLines(rows);
    const lines = Array.from({ length: Math.ceil(rows.length / columnCount) }, (_, line) =>
      rows.slice(line * columnCount, (line + 1) * columnCount),
    );
    return lines as Line[];
  }

  protected override get defaultContainer(): ListContainer {
    return PageFlatList;
  }

  protected override showsEnd(): boolean {
    return true;
  }

  protected override get platformSettings() {
    return { directionalLockEnabled: true, automaticallyAdjustContentInsets: false };
  }
}

export const HFlatList = drawnByScreen(HFlatListClass);
export type HFlatList<Row = unknown, Line = Row[]> = HFlatListClass<Row, Line>;
