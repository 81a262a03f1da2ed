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

function place({ height, column, top }: PlacedRow<unknown>, columns: number): ViewStyle {
  if (column === undefined) return { height };
  const share = (count: number): DimensionValue => `${(count * 100) / columns}%`;
  return { position: 'absolute', top, left: share(column), width: share(1), height };
}

/** Lines are drawn again only when the list was laid out anew, not while it scrolls. */
export const LargeListLine = memo(function LargeListLine<Row>({ line, settings }: LargeListLineProps<Row>) {
  const { renderIndexPath, renderSection, numColumns = 1 } = settings;
  return (
    <View style={{ height: line.height }}>
      {line.headerOf !== undefined && renderSection?.(line.headerOf)}
      {line.rows.map((placed) => (
        <View key={placed.row} style={place(placed, numColumns)}>
          {renderIndexPath?.({ section: placed.section, row: placed.row, rowData: placed.rowData })}
        </View>
      ))}
    </View>
  );
}) as <Row>(props: LargeListLineProps<Row>) => ReactNode;
