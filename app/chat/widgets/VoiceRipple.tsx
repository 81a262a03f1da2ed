/*
 * Picks the pictures and the interval for one side and hands them to `SoundWaves`, together with
 * the sound and the item it is to follow.
 */
import type { PageSound } from '@/framework/media/PageSound';
import { SoundWaves } from '@/widgets/media/SoundWaves';

/**
 * Keys must match the values of `side`. Each entry is spread into `SoundWaves`, so its field names
 * are prop names there.
 */
const RIPPLES = {
  left: {
    interval: 400,
    images: [
      G_IMAGE('icon_voice_left_ripple_1.png'),
      G_IMAGE('icon_voice_left_ripple_2.png'),
      G_IMAGE('icon_voice_left_ripple_3.png'),
    ],
  },
  right: {
    interval: 500,
    images: [
      G_IMAGE('icon_voice_right_ripple_1.png'),
      G_IMAGE('icon_voice_right_ripple_2.png'),
      G_IMAGE('icon_voice_right_ripple_3.png'),
    ],
  },
};

interface VoiceRippleProps {
  side: 'left' | 'right';
  sound: PageSound;
  item: string;
  /** On a ground of its own colour. */
  tintColor?: string;
}

/** Moves while the voice plays. */
export const VoiceRipple = ({ side, sound, item, tintColor }: VoiceRippleProps) => (
  <SoundWaves sound={sound} item={item} {...RIPPLES[side]} style={{ width: 18, height: 18, tintColor }} />
);
