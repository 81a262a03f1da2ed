import { Fragment, useContext } from 'react';
import { SortArea, type SortableProps } from './SortArea';
import { ScrollerContext } from './SortScroll';

/** The same for a few rows within a page, which scrolls them: see `SortScroll`. */
export function SortableRows<Row>(props: SortableProps<Row>) {
  const scroller = useContext(ScrollerContext);
  return (
    <SortArea {...props} scroller={scroller}>
      {(rows, renderRow) =>
        rows.map((row, index) => <Fragment key={props.keyOf(row)}>{renderRow(row, index)}</Fragment>)
      }
    </SortArea>
  );
}
