/*
 * Draws a picture of fixed size on a clipped, tinted ground with tags above it. It is memoised
 * with a shallow comparison, so mask and style should keep their identity between renders to save
 * work, and a mask array changed in place would not be redrawn.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '../basic/Image';
import type { MaskEntry } from '../books/BookRecord';
import { Mask } from '../books/Mask';

interface CardPictureProps {
  /**
   * When missing or empty, no image is created and only the ground and the tags remain.
   */
  address?: string;
  width: number;
  height: number;
  radius?: number;
  /**
   * Fills the box even if that distorts the picture; otherwise it is cropped to cover it.
   */
  isStretched?: boolean;
  mask?: MaskEntry[];
  style?: StyleProp<ViewStyle>;
}

/** A picture of a home card with its corner tags. Its pale ground shows until it has loaded, and when it can't. */
export const CardPicture = memo(function CardPicture(props: CardPictureProps) {
  const { address, width, height, radius = 0, isStretched = false, mask } = props;
  const size = { width, height };
  return (
    <View style={[styles.ground, size, { borderRadius: radius }, props.style]}>
      {address ? (
        <Image
          source={G_URI_IMAGE(address) as { uri: string }}
          contentFit={isStretched ? 'fill' : 'cover'}
          style={size}
        />
      ) : null}
      {mask?.map((entry, index) => (
        <Mask key={index} mask={entry} borderRadius={radius} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: '#F2F6FA' },
});
