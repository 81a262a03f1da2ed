import { memo, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ImageView } from '../basic/ImageView';
import { moveRow, sortSteps } from './sortSteps';

interface LongSortableListProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** What a screen reader calls the row. */
  nameOf: (row: Row) => string;
  renderRow: (row: Row, index: number) => ReactNode;
  rowHeight: number;
  /** Only then rows can be dragged. */
  isEnabled?: boolean;
  /** The rows are cards, which show their handle at the right themselves. */
  areCards?: boolean;
  onSorted: (rows: Row[]) => void;
}

const HANDLE_WIDTH = 56;
/** So near to an edge the list scrolls on: so many pixels a millisecond, and ever faster. */
const EDGE = 70;
const FIRST_SPEED = 0.4;
const FASTER_EACH_MS = 0.002;
const TOP_SPEED = 10;
const FRAME_MS = 16;
/** In heights of the list: how much is drawn of it. */
const DRAWN = 5;
/** On the web a drag must neither scroll the page nor mark its texts. */
const ONLY_DRAGS = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as object;

interface RowContentProps<Row> {
  row: Row;
  index: number;
  renderRow: (row: Row, index: number) => ReactNode;
}

/** Stays as it is while another row is dragged over it. */
const RowContent = memo(<Row,>({ row, index, renderRow }: RowContentProps<Row>) => (
  <View style={styles.content}>{renderRow(row, index)}</View>
)) as <Row>(props: RowContentProps<Row>) => ReactElement;

/** Hundreds of rows that are dragged into another order by their handles. Only those in sight are drawn. */
export function LongSortableList<Row>(props: LongSortableListProps<Row>) {
  const { rows, keyOf, nameOf, renderRow, rowHeight, isEnabled = true, areCards = false, onSorted } = props;
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const list = useRef<FlatList<Row>>(null);
  const place = useRef({ height: 0, scrolled: 0, start: 0, finger: 0, steppedAt: 0, msAtEdge: 0 }).current;
  const [floating] = useState(() => new Animated.Value(0));

  const rowAt = (finger: number): number => Math.floor((finger + place.scrolled) / rowHeight);
  const indexAt = (finger: number): number => Math.min(rows.length - 1, Math.max(0, rowAt(finger)));

  const follow = (finger: number): void => {
    place.finger = finger;
    floating.setValue(finger - rowHeight / 2);
    setDrag((known) => (known && known.to !== indexAt(finger) ? { ...known, to: indexAt(finger) } : known));
  };

  const scrollOn = (): void => {
    const { finger, start, height } = place;
    // A row that was lifted at an edge may be on its way from there.
    const direction = finger < Math.min(EDGE, start) ? -1 : finger > Math.max(height - EDGE, start) ? 1 : 0;
    const passed = Date.now() - place.steppedAt;
    place.steppedAt += passed;
    place.msAtEdge = direction === 0 ? 0 : place.msAtEdge + passed;
    if (direction === 0) return;
    const step = passed * Math.min(TOP_SPEED, FIRST_SPEED + FASTER_EACH_MS * place.msAtEdge);
    const longest = Math.max(0, rows.length * rowHeight - height);
    place.scrolled = Math.min(longest, Math.max(0, place.scrolled + direction * step));
    list.current?.scrollToOffset({ offset: place.scrolled, animated: false });
    follow(finger);
  };

  const isDragging = drag !== undefined;
  useEffect(() => {
    if (!isDragging) return undefined;
    const timer = setInterval(scrollOn, FRAME_MS);
    return () => clearInterval(timer);
  });

  const lift = (finger: number): void => {
    const from = rowAt(finger);
    if (from >= rows.length || rows.length < 2) return;
    Object.assign(place, { start: finger, steppedAt: Date.now(), msAtEdge: 0 });
    setDrag({ from, to: from });
    follow(finger);
  };

  const drop = (): void => {
    const to = indexAt(place.finger);
    if (drag && drag.from !== to) onSorted(moveRow(rows, drag.from, to));
    setDrag(undefined);
  };

  return (
    <View
      style={styles.frame}
      onLayout={({ nativeEvent: { layout } }) => {
        place.height = layout.height;
      }}
    >
      <FlatList
        ref={list}
        data={rows}
        extraData={drag}
        windowSize={DRAWN}
        scrollEnabled={!isDragging}
        keyExtractor={keyOf}
        getItemLayout={(_rows, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        scrollEventThrottle={FRAME_MS}
        onScroll={({ nativeEvent }) => {
          if (!isDragging) place.scrolled = nativeEvent.contentOffset.y;
        }}
        renderItem={({ item, index }) => (
          <View
            style={[
              styles.row,
              { height: rowHeight },
              drag?.from === index && styles.lifted,
              drag && drag.to === index && drag.to !== drag.from && (drag.to > drag.from ? styles.below : styles.above),
            ]}
          >
            <RowContent row={item} index={index} renderRow={renderRow} />
            {isEnabled && (
              <View
                {...sortSteps(nameOf(item), (by) => {
                  const to = index + by;
                  if (to >= 0 && to < rows.length) onSorted(moveRow(rows, index, to));
                })}
                style={[styles.handle, areCards && styles.overRow]}
              >
                {!areCards && <ImageView source={G_IMAGE('edify_sort_tag.png')} style={styles.icon} />}
              </View>
            )}
          </View>
        )}
      />
      {/* Takes the touches on all handles: the row that is lifted may be scrolled out of the list and leave it. */}
      {isEnabled && (
        <View
          style={[styles.handles, ONLY_DRAGS]}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={({ nativeEvent }) => lift(nativeEvent.locationY)}
          onResponderMove={({ nativeEvent }) => follow(nativeEvent.locationY)}
          onResponderRelease={drop}
          onResponderTerminate={() => setDrag(undefined)}
        />
      )}
      {drag && (
        <Animated.View style={[styles.floating, { height: rowHeight, transform: [{ translateY: floating }] }]}>
          <View style={[styles.sheet, areCards && styles.card]} />
          {renderRow(rows[drag.from] as Row, drag.to)}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', borderColor: ViewProps.COLOR_MAIN },
  content: { flex: 1, justifyContent: 'center' },
  lifted: { opacity: 0.3 },
  above: { borderTopWidth: 2 },
  below: { borderBottomWidth: 2 },
  handle: { width: HANDLE_WIDTH, alignItems: 'center', justifyContent: 'center' },
  overRow: { position: 'absolute', top: 0, right: 0, bottom: 0 },
  handles: { position: 'absolute', top: 0, right: 0, bottom: 0, width: HANDLE_WIDTH },
  icon: { width: 20, height: 20 },
  floating: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  sheet: { ...StyleSheet.absoluteFill, backgroundColor: ViewProps.BG_COLOR_2, boxShadow: '0 2px 10px #4D638040' },
  card: { top: ViewProps.SPACE, left: ViewProps.SPACE, right: ViewProps.SPACE, borderRadius: ViewProps.CORNER },
});
