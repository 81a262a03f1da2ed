import Slider from '@react-native-community/slider';
import { SEEK_BAR_LABEL, type SeekBarProps } from './SeekBarProps';

/** The position in a video or a sound, to be dragged. */
export function SeekBar({ label = SEEK_BAR_LABEL, playedColor, restColor, thumbColor, style, ...props }: SeekBarProps) {
  return (
    <Slider
      accessibilityLabel={label}
      minimumTrackTintColor={playedColor as string}
      maximumTrackTintColor={restColor as string}
      thumbTintColor={thumbColor as string}
      style={[{ height: 40 }, style]}
      {...props}
    />
  );
}
