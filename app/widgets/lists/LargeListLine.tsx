/*
 * Draws one laid-out line of the large list: its section header if it has one, then either its
 * rows placed in columns or its single row. Heights and places come from the layout, and nothing
 * is measured here.
 */
import { memo, type ReactNode } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';
import type { IndexPath, Line, PlacedRow } from './largeListLayout';

interface LineSettings<Row> {
  renderIndexPath?: (path: IndexPath<Row>) => ReactNode;
  renderSection?: (section: number) => ReactNode;
  numColumns?: number;
}

interface LargeListLineProps<Row> {
  line: Line<Row>;
  settings: LineSettings<Row>;
}

function place({ height, column = 0, top }: PlacedRow<unknown>, columns: number): ViewStyle {
  // With 4 columns, a row in column 2 starts at 50% and is 25% wide.
  const share = (count: number): DimensionValue => `${(count * 100) / columns}%`;
  // Rows of one line may start at different heights, so each is placed by its own top and not by
  // the flow.
  return { position: 'absolute', top, left: share(column), width: share(1), height };
}

/** Lines are drawn again only when the list was laid out anew, not while it scrolls. */
export const LargeListLine = memo(function LargeListLine<Row>({ line, settings }: LargeListLineProps<Row>) {
  const { renderIndexPath, renderSection, numColumns } = settings;
  const draw = ({ section, row, rowData }: PlacedRow<Row>) => renderIndexPath?.({ section, row, rowData });
  // The fixed height is needed because absolutely placed rows give their parent none. The header
  // is compared with undefined, since section 0 has one too.
  return (
    <View style={{ height: line.height }}>
      {line.headerOf !== undefined && renderSection?.(line.headerOf)}
      {numColumns
        ? line.rows.map((placed) => (
            <View key={placed.row} style={place(placed, numColumns)}>
              {draw(placed)}
            </View>
          ))
        : line.rows[0] && draw(line.rows[0])}
    </View>
  );
}) as <Row>(props: LargeListLineProps<Row>) => ReactNode;
