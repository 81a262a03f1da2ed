import type { ImageStyle } from 'expo-image';
import type { ImageSourcePropType, StyleProp } from 'react-native';
import type { PageSound } from '@/framework/media/PageSound';
import { useSoundStatus } from '@/framework/media/useSoundStatus';
import { GifAnimateView } from './GifAnimateView';

interface SoundWavesProps {
  sound: PageSound;
  /** The sound's address, or the name that `play` got for it. */
  item: string;
  /** Three pictures in turn; the last one at rest. */
  images?: readonly ImageSourcePropType[];
  interval?: number;
  style?: StyleProp<ImageStyle>;
}

const WAVES = [
  G_IMAGE('icon_oral_play_flag.png'),
  G_IMAGE('icon_oral_play_flag_1.png'),
  G_IMAGE('icon_oral_play_flag_2.png'),
];

/** The picture beside a sound of the page. It moves while the sound plays and is pale while it loads. */
export function SoundWaves({ sound, item, images = WAVES, interval = 500, style }: SoundWavesProps) {
  const status = useSoundStatus(sound, item);
  const isPlaying = status === 'playing';
  return (
    <GifAnimateView
      key={String(isPlaying)}
      images={images}
      defaultImage={images.at(-1)}
      interval={interval}
      isRunning={isPlaying}
      style={[style, status === 'loading' && { opacity: 0.4 }]}
    />
  );
}
