import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, FlatList, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ImageView } from '../basic/ImageView';

interface LongSortableListProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** What a screen reader calls the row. */
  nameOf: (row: Row) => string;
  renderRow: (row: Row, index: number) => ReactNode;
  rowHeight: number;
  onSorted: (rows: Row[]) => void;
}

const HANDLE_WIDTH = 56;
/** So near to an edge the list scrolls on. */
const EDGE = 70;
/** On the web a touch on a handle must not scroll the page. */
const NO_TOUCH_SCROLL = { touchAction: 'none' } as object;
const SCROLL_STEP = 14;
const FRAME_MS = 16;

/** The row from one place put at another. */
export function moveRow<Row>(rows: readonly Row[], from: number, to: number): Row[] {
  const moved = [...rows];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}

/** Hundreds of rows that are dragged into another order by their handles. Only those in sight are drawn. */
export function LongSortableList<Row>(props: LongSortableListProps<Row>) {
  const { rows, keyOf, nameOf, renderRow, rowHeight, onSorted } = props;
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const list = useRef<FlatList<Row>>(null);
  const frame = useRef<{ measureInWindow: (tell: (x: number, y: number) => void) => void } | null>(null);
  const place = useRef({ top: 0, height: 0, scrolled: 0, finger: 0 }).current;
  const [floating] = useState(() => new Animated.Value(0));

  const indexAt = (finger: number): number =>
    Math.min(rows.length - 1, Math.max(0, Math.floor((finger + place.scrolled) / rowHeight)));

  const follow = (finger: number): void => {
    place.finger = finger;
    floating.setValue(finger - rowHeight / 2);
    setDrag((known) => (known && known.to !== indexAt(finger) ? { ...known, to: indexAt(finger) } : known));
  };

  const isDragging = drag !== undefined;
  useEffect(() => {
    if (!isDragging) return undefined;
    const timer = setInterval(() => {
      const step = place.finger < EDGE ? -SCROLL_STEP : place.finger > place.height - EDGE ? SCROLL_STEP : 0;
      if (step === 0) return;
      const longest = Math.max(0, rows.length * rowHeight - place.height);
      place.scrolled = Math.min(longest, Math.max(0, place.scrolled + step));
      list.current?.scrollToOffset({ offset: place.scrolled, animated: false });
      follow(place.finger);
    }, FRAME_MS);
    return () => clearInterval(timer);
  });

  const fingerOf = ({ nativeEvent }: GestureResponderEvent): number => nativeEvent.pageY - place.top;
  const isOnHandle = ({ nativeEvent }: GestureResponderEvent): boolean =>
    nativeEvent.pageX > G_WIN_WIDTH - HANDLE_WIDTH && rows.length > 1;

  const drop = (): void => {
    if (drag && drag.from !== drag.to) onSorted(moveRow(rows, drag.from, drag.to));
    setDrag(undefined);
  };

  return (
    <View
      ref={(view) => {
        frame.current = view;
      }}
      style={styles.frame}
      onLayout={({ nativeEvent: { layout } }) => {
        place.height = layout.height;
        frame.current?.measureInWindow((_x, y) => {
          place.top = y;
        });
      }}
      onStartShouldSetResponderCapture={isOnHandle}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        const finger = fingerOf(event);
        const from = indexAt(finger);
        setDrag({ from, to: from });
        follow(finger);
      }}
      onResponderMove={(event) => follow(fingerOf(event))}
      onResponderRelease={drop}
      onResponderTerminate={() => setDrag(undefined)}
    >
      <FlatList
        ref={list}
        data={rows}
        extraData={drag}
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
            <View style={styles.content}>{renderRow(item, index)}</View>
            <View
              accessible
              accessibilityRole="adjustable"
              accessibilityLabel={`${nameOf(item)} 排序`}
              accessibilityActions={[
                { name: 'increment', label: '下移' },
                { name: 'decrement', label: '上移' },
              ]}
              onAccessibilityAction={({ nativeEvent: { actionName } }) => {
                const to = index + (actionName === 'increment' ? 1 : -1);
                if (to >= 0 && to < rows.length) onSorted(moveRow(rows, index, to));
              }}
              style={[styles.handle, NO_TOUCH_SCROLL]}
            >
              <ImageView source={G_IMAGE('edify_sort_tag.png')} style={styles.icon} />
            </View>
          </View>
        )}
      />
      {drag && (
        <Animated.View style={[styles.floating, { height: rowHeight, transform: [{ translateY: floating }] }]}>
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
  icon: { width: 20, height: 20 },
  floating: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 2px 10px #4D638040',
  },
});
