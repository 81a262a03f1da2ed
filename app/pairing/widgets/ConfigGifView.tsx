import type { ImageContentFit, ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import type { ImageName } from '@/resources/images';
import { MovingPicture } from '@/widgets/media/MovingPicture';
import { HEADER_HEIGHT, HEADER_WIDTH } from './pairingSizes';

interface ConfigGifViewProps {
  source: ImageName;
  /** Fills the header of the page unless it says otherwise. */
  style?: StyleProp<ImageStyle>;
  resizeMode?: ImageContentFit;
}

/** A picture of a pairing page; a moving one plays by itself. */
export function ConfigGifView({ source, style, resizeMode }: ConfigGifViewProps) {
  return (
    <MovingPicture
      name={source}
      resizeMode={resizeMode}
      style={style ?? { width: HEADER_WIDTH, height: HEADER_HEIGHT }}
    />
  );
}
