/*
 * A seek bar for the browser, drawn with plain views under two unseen layers that take the input.
 * A range input serves the keyboard and screen readers, and a div above it serves mouse and touch.
 * Both report through `drag` and end with `release`, which share the last position in `dragged`.
 */
import { type CSSProperties, type PointerEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SEEK_BAR_LABEL, type SeekBarProps } from './SeekBarProps';

const COVER: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', margin: 0 };
/** For keys and screen readers: by touch the browser's slider stops in a player that is turned on its side. */
const INPUT_STYLE: CSSProperties = { ...COVER, opacity: 0, pointerEvents: 'none' };
/**
 * With `touchAction` left on, the browser could take the drag for scrolling and cancel the
 * pointer.
 */
const TOUCH_STYLE: CSSProperties = { ...COVER, cursor: 'pointer', touchAction: 'none' };

/**
 * Half the thumb's width of 16, so the thumb stays inside the bar at 0 and at 1. `readPosition`
 * has to subtract the same margin that the track is drawn with.
 */
const TRACK_MARGIN = 8;

const limit = (value: number): number => Math.min(1, Math.max(0, value));

/** Counted along the bar, whichever way it lies on the screen. */
function readPosition({ currentTarget, nativeEvent }: PointerEvent<HTMLElement>): number {
  // A bar 216 wide has a track of 200: a touch at 58 gives (58 - 8) / 200 = 0.25, and one at 3 is
  // limited to 0.
  const length = currentTarget.offsetWidth - 2 * TRACK_MARGIN;
  return limit((nativeEvent.offsetX - TRACK_MARGIN) / length);
}

/** The slider library measures the page and goes astray in a player that is turned on its side. */
export function SeekBar(props: SeekBarProps) {
  const {
    label = SEEK_BAR_LABEL,
    value,
    playedColor,
    restColor,
    thumbColor,
    style,
    onSlidingStart,
    onValueChange,
    onSlidingComplete,
  } = props;
  // Undefined means that nothing is being dragged. Compare with undefined, since 0 is a valid
  // position.
  const dragged = useRef<number>(undefined);
  const played = limit(value);

  const drag = (position: number): void => {
    dragged.current = position;
    onValueChange?.(position);
  };
  // Runs for every key that is let go, also one that moved nothing; `onSlidingComplete` is then
  // not called.
  const release = (): void => {
    if (dragged.current !== undefined) onSlidingComplete?.(dragged.current);
    dragged.current = undefined;
  };
  return (
    <View style={[styles.bar, style]}>
      <View style={[styles.track, { backgroundColor: restColor }]}>
        <View style={[styles.played, { backgroundColor: playedColor, width: `${played * 100}%` }]} />
        <View style={[styles.thumb, { backgroundColor: thumbColor, left: `${played * 100}%` }]} />
      </View>
      <input
        type="range"
        aria-label={label}
        min={0}
        max={1}
        step={0.001}
        value={played}
        style={INPUT_STYLE}
        onKeyUp={release}
        onChange={(event) => drag(Number(event.target.value))}
      />
      <div
        style={TOUCH_STYLE}
        onPointerDown={(event) => {
          // Keeps the moves and the release coming here when the pointer leaves the bar.
          event.currentTarget.setPointerCapture(event.pointerId);
          onSlidingStart?.();
          drag(readPosition(event));
        }}
        onPointerMove={(event) => dragged.current !== undefined && drag(readPosition(event))}
        onPointerUp={release}
        onPointerCancel={release}
      />
    </View>
  );
}

/**
 * The thumb is centered on the track's height by (3 - 16) / 2 = -6.5, and on the position by half
 * its width.
 */
const styles = StyleSheet.create({
  bar: { height: 40, justifyContent: 'center' },
  track: { height: 3, marginHorizontal: TRACK_MARGIN, borderRadius: 1.5 },
  played: { height: 3, borderRadius: 1.5 },
  thumb: { position: 'absolute', top: -6.5, width: 16, height: 16, marginLeft: -8, borderRadius: 8 },
});
