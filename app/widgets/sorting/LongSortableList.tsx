import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Scroller } from './Scroller';
import { SortArea, type SortableProps } from './SortArea';

const FRAME_MS = 16;
/** In heights of the list: how much is drawn of it. */
const DRAWN = 5;

/** A list whose rows are dragged into another order, be it hundreds. Only those in sight are drawn. */
export function LongSortableList<Row>(props: SortableProps<Row>) {
  const { keyOf, rowHeight } = props;
  const [scroller] = useState(() => new Scroller());
  return (
    <SortArea {...props} scroller={scroller} isScrollerInside style={styles.frame}>
      {(rows, renderRow) => (
        <FlatList
          ref={(list) => scroller.attach(list?.getNativeScrollRef() as Parameters<typeof scroller.attach>[0])}
          data={rows}
          // Another function whenever the rows have to make way.
          extraData={renderRow}
          windowSize={DRAWN}
          // Android would take away rows at the edge that have made way into sight.
          removeClippedSubviews={false}
          keyExtractor={keyOf}
          getItemLayout={(_rows, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          scrollEventThrottle={FRAME_MS}
          onScroll={scroller.handleScroll}
          onContentSizeChange={scroller.handleContentSize}
          renderItem={({ item, index }) => renderRow(item, index)}
        />
      )}
    </SortArea>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
