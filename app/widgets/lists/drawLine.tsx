/*
 * Draws one line of a large list as a box of exactly the height its layout gave it: first the
 * header, if the line carries one, then the rows. With a column count every row gets an absolute
 * place inside the box; without one, or with 0, only the first row is drawn.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';
import type { IndexPath, Line, PlacedRow } from './largeListLayout';

interface LineSettings<Row> {
  renderIndexPath?: (path: IndexPath<Row>) => ReactNode;
  renderSection?: (section: number) => ReactNode;
  numColumns?: number;
}

/**
 * The place counts from the line, not from the list. With 3 columns, column 1 gives left 33.3% and
 * width 33.3%.
 */
function place({ height, column = 0, top }: PlacedRow<unknown>, columns: number): ViewStyle {
  const share = (count: number): DimensionValue => `${(count * 100) / columns}%`;
  return { position: 'absolute', top, left: share(column), width: share(1), height };
}

/** One row, the rows that begin beside each other, or the header of a section. */
export function drawLine<Row>(line: Line<Row>, settings: LineSettings<Row>): ReactNode {
  const { renderIndexPath, renderSection, numColumns } = settings;
  const draw = ({ section, row, rowData }: PlacedRow<Row>) => renderIndexPath?.({ section, row, rowData });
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
}
