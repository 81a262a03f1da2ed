import Slider from '@react-native-community/slider';
import { useSwipeLock } from '@/framework/screen/useSwipeLock';
import { SEEK_BAR_LABEL, type SeekBarProps } from './SeekBarProps';

/** Left alone, Android knows 128 places: steps of a quarter of a minute in half an hour's story. */
const STEP = 0.001;

/** The position in a video or a sound, to be dragged or tapped. */
export function SeekBar({ label = SEEK_BAR_LABEL, playedColor, restColor, thumbColor, style, ...props }: SeekBarProps) {
  const lockSwipe = useSwipeLock();
  return (
    <Slider
      accessibilityLabel={label}
      step={STEP}
      tapToSeek
      minimumTrackTintColor={playedColor as string}
      maximumTrackTintColor={restColor as string}
      thumbTintColor={thumbColor as string}
      style={[{ height: 40 }, style]}
      {...props}
      onSlidingStart={() => {
        lockSwipe(true);
        props.onSlidingStart?.();
      }}
      onSlidingComplete={(value) => {
        lockSwipe(false);
        props.onSlidingComplete?.(value);
      }}
    />
  );
}
