/*
 * Draws an award's picture on a square tile that can be pressed, with a frame for types other than
 * 'free'. Picture, children and masks are built once and put into either tile. Later layers lie on
 * top: the frame at the bottom, then picture, children and masks.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { Mask } from '@/widgets/books/Mask';

interface AwardImageProps {
  image: string;
  /** What the award is called, for those who can't see it. */
  label?: string;
  /** Awards for those who pay have a frame. */
  type?: string;
  mask?: readonly MaskEntry[];
  onPress?: () => void;
  /** Places the tile. */
  style?: StyleProp<ViewStyle>;
  /** The sizes of the tile and of the picture in it. */
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The picture of an award. */
export function AwardImage(props: AwardImageProps) {
  const {
    image,
    label = '奖品',
    type = 'free',
    mask = [],
    onPress,
    style,
    containerStyle,
    imageStyle,
    children,
  } = props;
  // Only the exact word 'free' gives the plain white tile, and it is also the default. Callers
  // must pass it in lower case, as 'FREE' would get the frame.
  const isFree = type === 'free';
  const content = (
    <>
      <ImageView
        needPlaceholder
        source={G_URI_IMAGE(image)}
        style={[styles.picture, !isFree && styles.framed, imageStyle]}
      />
      {children}
      {mask.map((entry, index) => (
        <Mask key={index} mask={entry} paddingVertical={2} paddingHorizontal={5} fontSize={11} borderRadius={10} />
      ))}
    </>
  );
  return (
    <Button accessibilityLabel={label} style={style} onPress={onPress}>
      {isFree ? (
        <View style={[styles.tile, styles.white, containerStyle]}>{content}</View>
      ) : (
        <View style={[styles.tile, containerStyle]}>
          <Image source={G_IMAGE('group_pay_border.png') as number} contentFit="fill" style={StyleSheet.absoluteFill} />
          {content}
        </View>
      )}
    </Button>
  );
}

/**
 * The plain picture leaves 5 at each side, (80 - 70) / 2, and the framed one 7.5, which keeps the
 * border visible. Sizes given by the caller come last in the style lists and win over these, so
 * tile and picture should be changed together.
 */
const styles = StyleSheet.create({
  tile: {
    width: G_PD_WIDTH(80),
    height: G_PD_WIDTH(80),
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  white: { backgroundColor: '#fff' },
  picture: { width: G_PD_WIDTH(70), height: G_PD_WIDTH(70) },
  framed: { width: G_PD_WIDTH(65), height: G_PD_WIDTH(65), borderRadius: 10, overflow: 'hidden' },
});
