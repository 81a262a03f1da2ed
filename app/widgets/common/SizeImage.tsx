import { useEffect, useEffectEvent, useState } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  Image as PhoneImage,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { Image } from '../basic/Image';

interface Size {
  width: number;
  height: number;
}

interface SizeImageProps {
  source: ImageSourcePropType;
  limitWidth?: number;
  limitHeight?: number;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** The size drawn, or false alone when the picture has none. */
  onLoad?: (success: boolean, size?: Size) => void;
}

/** The size to draw a picture at: as wide, else as high, as its limit, else as wide as the window. */
export function fitSize({ width, height }: Size, limitWidth?: number, limitHeight?: number): Size {
  if (width <= 0 || height <= 0) return { width, height };
  if (!limitWidth && limitHeight) {
    const fitHeight = Math.trunc(limitHeight);
    return { width: Math.trunc((width / height) * fitHeight), height: fitHeight };
  }
  const fitWidth = limitWidth ? Math.trunc(limitWidth) : G_WIN_WIDTH;
  return { width: fitWidth, height: Math.trunc((height / width) * fitWidth) };
}

/** A picture from the server that takes its height from its own proportions. */
export function SizeImage({ source, limitWidth, limitHeight, style, imageStyle, onLoad }: SizeImageProps) {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });

  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  const finish = useEffectEvent((pixels?: Size) => {
    if (!pixels) {
      onLoad?.(false);
      return;
    }
    const fit = fitSize(pixels, limitWidth, limitHeight);
    setSize(fit);
    onLoad?.(true, fit);
  });
  const [firstUri] = useState(uri);
  useEffect(() => {
    if (!firstUri) return undefined;
    let isShown = true;
    PhoneImage.getSize(
      firstUri,
      (width, height) => isShown && finish({ width, height }),
      () => isShown && finish(),
    );
    return () => {
      isShown = false;
    };
  }, [firstUri]);

  return (
    <View style={style}>
      <Image source={source as { uri: string }} style={[size, imageStyle]} />
    </View>
  );
}
