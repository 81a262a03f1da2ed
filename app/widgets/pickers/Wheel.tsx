import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { SnapScroll } from '../common/SnapScroll';
import type { SnapScrollHandle } from '../common/SnapScrollProps';
import { WHEEL_ROW_HEIGHT, WheelLabel } from './WheelLabel';

/** Rows drawn on each side of the middle; they are drawn anew when half of them have passed. */
const ROWS_AROUND = 16;
/** A wheel that has not moved for this long has come to rest. */
const REST_MS = 140;
const KEY_STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
};
/** An iPhone reads their labels out, and their English names without. */
const ACTIONS = [
  { name: 'increment', label: '下一项' },
  { name: 'decrement', label: '上一项' },
];

interface WheelProps {
  /** What the wheel chooses, for those who can't see it. */
  name: string;
  /** A new list, or a new index, brings the wheel to `index`. */
  labels: readonly string[];
  index: number;
  width: number;
  height: number;
  /** Another row stands in the middle, maybe only for a moment. */
  onPass: (index: number) => void;
  onRest: () => void;
}

/** One turning column of texts; the row in the middle is the chosen one. */
export function Wheel({ name, labels, index, width, height, onPass, onRest }: WheelProps) {
  const scroller = useRef<SnapScrollHandle>(null);
  const middle = useRef(index);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [drawnAround, setDrawnAround] = useState(index);
  const last = labels.length - 1;

  useEffect(() => () => clearTimeout(restTimer.current), []);

  useLayoutEffect(() => {
    if (middle.current === index) return;
    middle.current = index;
    setDrawnAround(index);
    scroller.current?.scrollTo(index, false);
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a new list may call a turned wheel back to its row
  }, [index, labels]);

  const pass = (row: number): void => {
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(onRest, REST_MS);
    const passing = Math.min(Math.max(row, 0), last);
    if (passing === middle.current) return;
    middle.current = passing;
    if (Math.abs(passing - drawnAround) > ROWS_AROUND / 2) setDrawnAround(passing);
    onPass(passing);
  };
  const turnBy = (rows: number): void => {
    const target = Math.min(Math.max(middle.current + rows, 0), last);
    scroller.current?.scrollTo(target, false);
    pass(target);
  };

  const scrollToRow = useCallback((row: number) => scroller.current?.scrollTo(row, true), []);
  const firstDrawn = Math.max(0, drawnAround - ROWS_AROUND);
  return (
    <View
      accessible
      // VoiceOver turns nothing that is only a "slider".
      accessibilityRole="adjustable"
      aria-label={name}
      aria-valuetext={labels[index]}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) => turnBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
      tabIndex={0}
      onKeyDown={(event) => {
        const step = KEY_STEPS[event.nativeEvent.key];
        if (step === undefined) return;
        event.preventDefault();
        turnBy(step);
      }}
    >
      <SnapScroll
        ref={scroller}
        interval={WHEEL_ROW_HEIGHT}
        count={labels.length}
        startIndex={index}
        style={{ width, height }}
        onScroll={(offset) => pass(Math.round(offset / WHEEL_ROW_HEIGHT))}
      >
        <View style={{ height: height + last * WHEEL_ROW_HEIGHT, flexShrink: 0 }}>
          {labels.slice(firstDrawn, drawnAround + ROWS_AROUND).map((label, offset) => (
            <WheelLabel
              key={firstDrawn + offset}
              row={firstDrawn + offset}
              label={label}
              wheelWidth={width}
              wheelHeight={height}
              onPress={scrollToRow}
            />
          ))}
        </View>
      </SnapScroll>
    </View>
  );
}
