import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Sortable from 'react-native-sortables';
import { SortHandleContext, type SortHandleProps } from './SortHandle';
import { SortScrollContext } from './SortScrollContext';
import { moveRow, sortSteps } from './sortSteps';

interface SortableRowsProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Somewhere in each row there is a `SortHandle`. */
  renderRow: (row: Row, index: number) => ReactNode;
  rowHeight: number;
  isEnabled?: boolean;
  /** Each row shows a handle, which picks it up at once. */
  hasHandles?: boolean;
  /** What a screen reader calls the row by its handle. */
  nameOf?: (row: Row) => string;
  /** The user has put the rows into another order. */
  onSorted: (rows: Row[]) => void;
}

/** A press that lasts picks a row up; a quicker one scrolls. */
const PICK_UP_MS = 100;
const PICKED_SCALE = 1.05;

/** For the handle of one row. */
const StepsContext = createContext<ReturnType<typeof sortSteps> | undefined>(undefined);

const Handle = ({ isFixed = false, children }: SortHandleProps) => {
  const steps = useContext(StepsContext);
  return (
    <Sortable.Handle mode={isFixed ? 'fixed-order' : 'draggable'}>
      {steps && !isFixed ? <View {...steps}>{children}</View> : children}
    </Sortable.Handle>
  );
};

/** Rows that the user drags into another order. */
export function SortableRows<Row>(props: SortableRowsProps<Row>) {
  const { rows, keyOf, renderRow, rowHeight, isEnabled = true, hasHandles = false, nameOf, onSorted } = props;
  const scrollableRef = useContext(SortScrollContext);
  const move = (row: Row, by: number): void => {
    const from = rows.findIndex((each) => keyOf(each) === keyOf(row));
    const to = from + by;
    if (from >= 0 && to >= 0 && to < rows.length) onSorted(moveRow(rows, from, to));
  };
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
          <StepsContext value={nameOf && isEnabled ? sortSteps(nameOf(item), (by) => move(item, by)) : undefined}>
            <View style={[styles.row, { height: rowHeight }]}>{renderRow(item, index)}</View>
          </StepsContext>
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
