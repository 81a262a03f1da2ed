import { type CSSProperties, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SEEK_BAR_LABEL, type SeekBarProps } from './SeekBarProps';

const INPUT_STYLE: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  margin: 0,
  opacity: 0,
  cursor: 'pointer',
};

/**
 * The browser's own slider under our drawing. The slider library measures the page and goes astray in a player that
 * is turned on its side.
 */
export function SeekBar(props: SeekBarProps) {
  const { value, playedColor, restColor, thumbColor, style, onSlidingStart, onValueChange } = props;
  const input = useRef<HTMLInputElement>(null);
  const handleRelease = () => props.onSlidingComplete?.(Number(input.current?.value));
  const played = Math.min(1, Math.max(0, value));
  return (
    <View style={[styles.bar, style]}>
      <View style={[styles.track, { backgroundColor: restColor }]}>
        <View style={[styles.played, { backgroundColor: playedColor, width: `${played * 100}%` }]} />
        <View style={[styles.thumb, { backgroundColor: thumbColor, left: `${played * 100}%` }]} />
      </View>
      <input
        ref={input}
        type="range"
        aria-label={SEEK_BAR_LABEL}
        min={0}
        max={1}
        step={0.001}
        value={played}
        style={INPUT_STYLE}
        onPointerDown={onSlidingStart}
        onPointerUp={handleRelease}
        onKeyUp={handleRelease}
        onChange={(event) => onValueChange?.(Number(event.target.value))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 40, justifyContent: 'center' },
  track: { height: 3, marginHorizontal: 8, borderRadius: 1.5 },
  played: { height: 3, borderRadius: 1.5 },
  thumb: { position: 'absolute', top: -6.5, width: 16, height: 16, marginLeft: -8, borderRadius: 8 },
});
