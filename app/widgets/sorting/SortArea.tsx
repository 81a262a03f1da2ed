import { memo, type ReactElement, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import { type Drag, HANDLE_WIDTH } from './Drag';
import { DragArea } from './DragArea';
import type { Scroller } from './Scroller';
import { moveRow, sortSteps } from './sortSteps';

export interface SortableProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** What a screen reader calls the row by its handle. */
  nameOf: (row: Row) => string;
  /** A row with the picture of a handle at its right. */
  renderRow: (row: Row, index: number) => ReactNode;
  rowHeight: number;
  /** Only then rows can be dragged. */
  isEnabled?: boolean;
  /** The row keeps its place, and nothing takes it. */
  isFixed?: (row: Row) => boolean;
  /** The rows have buttons of their own: a press on them takes its time before it picks the row up. */
  hasButtons?: boolean;
  /** The rows are cards, with a ground and distances of their own. */
  areCards?: boolean;
  /** The user has put the rows into another order. */
  onSorted: (rows: Row[]) => void;
}

interface SortAreaProps<Row> extends SortableProps<Row> {
  /** What scrolls the rows; without one they stay where they are. */
  scroller: Scroller | undefined;
  /** It is in the area, not around it. */
  isScrollerInside?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Draws the rows in this order, one below the other. */
  children: (rows: readonly Row[], renderRow: (row: Row, index: number) => ReactElement) => ReactNode;
}

interface Dragged {
  from: number;
  to: number;
  /** The row has been dropped and slides to its place: until it is there, the rows stand in this order. */
  order?: readonly string[];
}

const PRESS_MS = 100;
const PRESS_BESIDE_BUTTONS_MS = 300;
const SLIDE_MS = 150;
const LIFTED_SCALE = 1.05;
const NEVER = () => false;

interface RowContentProps<Row> {
  row: Row;
  index: number;
  renderRow: (row: Row, index: number) => ReactNode;
}

/** Stays as it is while another row is dragged past it. */
const RowContent = memo(<Row,>({ row, index, renderRow }: RowContentProps<Row>) => renderRow(row, index)) as <Row>(
  props: RowContentProps<Row>,
) => ReactElement;

interface MakingWayProps {
  /** How far the row stands from its place, to leave room for the dragged one. */
  by: number;
  isDragging: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function MakingWay({ by, isDragging, style, children }: MakingWayProps) {
  const [shift] = useState(() => new Animated.Value(by));
  const goal = useRef(by);
  useLayoutEffect(() => {
    const toValue = isDragging ? by : 0;
    // Most rows stay where they are.
    if (toValue === goal.current) return;
    goal.current = toValue;
    if (isDragging) Animated.timing(shift, { toValue, duration: SLIDE_MS, useNativeDriver: false }).start();
    else shift.setValue(0);
  }, [shift, by, isDragging]);
  return <Animated.View style={[style, { transform: [{ translateY: shift }] }]}>{children}</Animated.View>;
}

/** Rows of one height that the user drags into another order: by their handles, or by a press that lasts. */
export function SortArea<Row>(props: SortAreaProps<Row>) {
  const { rows, keyOf, nameOf, renderRow, rowHeight, isEnabled = true, isFixed = NEVER, onSorted } = props;
  const { hasButtons = false, areCards = false, scroller, isScrollerInside = false } = props;
  const [dragged, setDragged] = useState<Dragged>();
  const [floating] = useState(() => new Animated.Value(0));
  const place = useRef({ top: 0, startedAt: 0, finger: 0 }).current;
  /** The truth while it is dragged: what is drawn follows a moment later. */
  const held = useRef<{ key: string; from: number; to: number }>(undefined);

  const getOffset = (): number => scroller?.offset ?? 0;
  const isDragging = dragged !== undefined && !dragged.order;
  const shown = dragged?.order ? inOrder(rows, keyOf, dragged.order) : rows;
  const lifted = dragged && shown[dragged.from];

  useEffect(() => () => scroller?.stop(), [scroller]);

  /** Where the dragged row stands among the others. */
  const findTop = (): number => {
    const top = place.top + place.finger - place.startedAt + getOffset();
    return Math.min((rows.length - 1) * rowHeight, Math.max(0, top));
  };
  const toFloating = (top: number): number => (isScrollerInside ? top - getOffset() : top);

  const follow = (): void => {
    const top = findTop();
    floating.setValue(toFloating(top));
    const { current } = held;
    if (!current) return;
    let to = Math.round(top / rowHeight);
    while (to !== current.from && isFixed(rows[to] as Row)) to += Math.sign(current.from - to);
    if (current.to === to) return;
    current.to = to;
    setDragged({ from: current.from, to });
  };

  const step = (from: number, by: number): void => {
    const places = [...rows.keys()].filter((index) => !isFixed(rows[index] as Row));
    const to = places[places.indexOf(from) + by];
    if (to !== undefined) onSorted(moveRow(rows, from, to, isFixed));
  };

  const drag: Drag = {
    lift(top, finger) {
      const from = Math.floor((isScrollerInside ? top + getOffset() : top) / rowHeight);
      const row = rows[from];
      if (row === undefined || isFixed(row) || rows.length < 2) return false;
      Object.assign(place, { top: from * rowHeight - getOffset(), startedAt: finger, finger });
      floating.stopAnimation();
      floating.setValue(toFloating(from * rowHeight));
      scroller?.start();
      held.current = { key: keyOf(row), from, to: from };
      setDragged({ from, to: from });
      return true;
    },
    move(finger) {
      if (!held.current) return;
      place.finger = finger;
      scroller?.hold(finger, () => newest.current());
      follow();
    },
    drop() {
      scroller?.stop();
      if (!held.current) return;
      const { key, from, to } = held.current;
      held.current = undefined;
      // Other rows may have come meanwhile.
      const row = rows[from];
      if (row === undefined || keyOf(row) !== key) {
        setDragged(undefined);
        return;
      }
      const sorted = moveRow(rows, from, to, isFixed);
      setDragged({ from: to, to, order: sorted.map(keyOf) });
      if (from !== to) onSorted(sorted);
      const slide = { toValue: toFloating(to * rowHeight), duration: SLIDE_MS, useNativeDriver: false };
      Animated.timing(floating, slide).start(({ finished }) => finished && setDragged(undefined));
    },
  };
  // The list scrolls on by itself while the rows are drawn anew.
  const newest = useRef(follow);
  useLayoutEffect(() => {
    newest.current = follow;
  });

  const moved = isDragging ? placesAfter(rows, dragged, isFixed) : undefined;
  const renderPlaced = (row: Row, index: number): ReactElement => (
    <MakingWay
      by={moved ? ((moved.get(index) ?? index) - index) * rowHeight : 0}
      isDragging={isDragging}
      style={[styles.row, { height: rowHeight }, dragged?.from === index && styles.away]}
    >
      <RowContent row={row} index={index} renderRow={renderRow} />
      {isEnabled && !isFixed(row) && (
        <View {...sortSteps(nameOf(row), (by) => step(index, by))} style={[styles.handle, GRAB]} />
      )}
    </MakingWay>
  );

  return (
    <DragArea
      drag={drag}
      isEnabled={isEnabled}
      pressMs={hasButtons ? PRESS_BESIDE_BUTTONS_MS : PRESS_MS}
      style={props.style}
    >
      {props.children(shown, renderPlaced)}
      {lifted !== undefined && (
        <Animated.View
          aria-hidden
          style={[
            styles.floating,
            { height: rowHeight, transform: [{ translateY: floating }, { scale: isDragging ? LIFTED_SCALE : 1 }] },
          ]}
        >
          <View style={[styles.sheet, areCards && styles.card]} />
          {renderRow(lifted, dragged?.to ?? 0)}
        </Animated.View>
      )}
    </DragArea>
  );
}

function inOrder<Row>(rows: readonly Row[], keyOf: (row: Row) => string, order: readonly string[]): readonly Row[] {
  const places = new Map(order.map((key, place) => [key, place]));
  return [...rows].sort((one, other) => (places.get(keyOf(one)) ?? 0) - (places.get(keyOf(other)) ?? 0));
}

/** Where each row goes while the dragged one stands at another place. */
function placesAfter<Row>(
  rows: readonly Row[],
  { from, to }: Dragged,
  isFixed: (row: Row) => boolean,
): Map<number, number> {
  const sorted = moveRow([...rows.keys()], from, to, (index) => isFixed(rows[index] as Row));
  return new Map(sorted.map((index, place) => [index, place]));
}

/** For the mouse. */
const GRAB = { cursor: 'grab' } as object;

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  away: { opacity: 0 },
  handle: { position: 'absolute', top: 0, right: 0, bottom: 0, width: HANDLE_WIDTH },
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
