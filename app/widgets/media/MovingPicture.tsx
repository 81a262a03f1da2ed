import type { ImageContentFit, ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { type ImageName, stillImages } from '@/resources/images';
import { Image } from '../basic/Image';

interface MovingPictureProps {
  name: ImageName;
  style?: StyleProp<ImageStyle>;
  resizeMode?: ImageContentFit;
  accessibilityLabel?: string;
}

/** An animated picture of the app. It plays by itself, and stands still for users who asked for less motion. */
export function MovingPicture({ name, style, resizeMode = 'contain', accessibilityLabel }: MovingPictureProps) {
  const still = useReducedMotion() ? stillImages[name]?.() : undefined;
  return (
    <Image
      source={still ?? (G_IMAGE(name) as number)}
      contentFit={resizeMode}
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      style={style}
    />
  );
}
