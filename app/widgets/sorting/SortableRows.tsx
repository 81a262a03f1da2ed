import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Sortable from 'react-native-sortables';
import { SortHandleContext, type SortHandleProps } from './SortHandle';
import { SortScrollContext } from './SortScrollContext';

interface SortableRowsProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Somewhere in each row there is a `SortHandle`. */
  renderRow: (row: Row, index: number) => ReactNode;
  rowHeight: number;
  isEnabled?: boolean;
  /** Each row shows a handle, which picks it up at once. */
  hasHandles?: boolean;
  /** The user has put the rows into another order. */
  onSorted: (rows: Row[]) => void;
}

/** A press that lasts picks a row up; a quicker one scrolls. */
const PICK_UP_MS = 100;
const PICKED_SCALE = 1.05;

const Handle = ({ isFixed = false, children }: SortHandleProps) => (
  <Sortable.Handle mode={isFixed ? 'fixed-order' : 'draggable'}>{children}</Sortable.Handle>
);

/** Rows that the user drags into another order. */
export function SortableRows<Row>(props: SortableRowsProps<Row>) {
  const { rows, keyOf, renderRow, rowHeight, isEnabled = true, hasHandles = false, onSorted } = props;
  const scrollableRef = useContext(SortScrollContext);
  return (
    <SortHandleContext value={Handle}>
      <Sortable.Grid
        customHandle
        scrollableRef={scrollableRef}
        autoScrollEnabled={scrollableRef !== undefined}
        columns={1}
        data={[...rows]}
        keyExtractor={keyOf}
        sortEnabled={isEnabled}
        dragActivationDelay={hasHandles ? 0 : PICK_UP_MS}
        activeItemScale={PICKED_SCALE}
        inactiveItemOpacity={1}
        overDrag="vertical"
        renderItem={({ item, index }) => (
          <View style={[styles.row, { height: rowHeight }]}>{renderRow(item, index)}</View>
        )}
        onDragEnd={({ data }) => {
          // Beside rows that keep their place, a dropped row may go back to its own.
          if (data.some((row, index) => keyOf(row) !== keyOf(rows[index] as Row))) onSorted(data);
        }}
      />
    </SortHandleContext>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
});
