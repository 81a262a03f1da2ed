/*
 * Draws one absolutely placed tag over a cover, which the parent has to provide as the surrounding
 * box. `placement` turns the tag's position into insets and rounded corners, and `Mask` adds a
 * coloured label or a picture according to the tag's type. Any other type draws nothing.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { getHexAlphaColorWithColor } from '@/framework/utils/colors';
import { Image } from '../basic/Image';
import type { MaskEntry } from './BookRecord';

interface MaskProps {
  mask: MaskEntry;
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
  fontSize?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  /** The space left and right in a tag at the bottom left. */
  lbPaddingHorizontal?: number;
  /**
   * Used for the tag's outer corner when that corner has no radius of its own.
   */
  borderRadius?: number;
  /** The one corner of the tag that lies on the cover's corner. */
  borderTopLeftRadius?: number;
  borderTopRightRadius?: number;
  borderBottomLeftRadius?: number;
  borderBottomRightRadius?: number;
}

/** The corner of a tag that points to the middle of the cover. */
const INNER_CORNER = 10;

/**
 * Only the insets of the tag's own corner are used: at `left-top`, `right` and `bottom` have no
 * effect. There a `borderTopLeftRadius` of 3 gives 3, and without it the corner gets
 * `borderRadius`, 5 by default.
 */
function placement(props: MaskProps): ViewStyle {
  const { mask, top = 0, right = 0, bottom = 0, left = 0, borderRadius = 5, fontSize = 12 } = props;
  switch (mask.position) {
    case 'left-top':
      return {
        left,
        top,
        borderTopLeftRadius: props.borderTopLeftRadius ?? borderRadius,
        borderBottomRightRadius: INNER_CORNER,
      };
    case 'left-bottom':
      return {
        left,
        bottom,
        borderTopRightRadius: INNER_CORNER,
        borderBottomLeftRadius: props.borderBottomLeftRadius ?? borderRadius,
      };
    case 'right-top':
      return {
        right,
        top,
        borderTopRightRadius: props.borderTopRightRadius ?? borderRadius,
        borderBottomLeftRadius: INNER_CORNER,
      };
    case 'right-bottom':
      return {
        right,
        bottom,
        borderTopLeftRadius: INNER_CORNER,
        borderBottomRightRadius: props.borderBottomRightRadius ?? borderRadius,
      };
    // Both side insets stretch the box over the cover, so that `alignItems` can centre what is in
    // it. The negative margin lifts it from the middle line: by 6 for a text of size 12, by 8 for
    // a picture.
    case 'center':
      return {
        left,
        right,
        top: '50%',
        marginTop: mask.type === 'text' ? -fontSize / 2 : -8,
        maxWidth: '100%',
        alignItems: 'center',
      };
    default:
      return {};
  }
}

/** One corner tag over the cover of a book, an album or a course: a coloured label or a small picture. */
export const Mask = memo(function Mask(props: MaskProps) {
  const { mask, fontSize = 12, paddingHorizontal = 8, paddingVertical = 3, lbPaddingHorizontal } = props;
  const place = placement(props);

  if (mask.type === 'text') {
    const isLeftBottom = mask.position === 'left-bottom';
    const box: ViewStyle = {
      backgroundColor: getHexAlphaColorWithColor(mask.bgColor),
      paddingHorizontal: isLeftBottom ? (lbPaddingHorizontal ?? paddingHorizontal) : paddingHorizontal,
      paddingVertical,
    };
    // `place` comes last so that it wins: a tag in the centre may take 100% of the width instead
    // of 92%.
    return (
      <View style={[styles.tag, box, place]}>
        <Text noFit numberOfLines={1} style={{ fontSize, color: mask.textColor || '#4d4d4d' }}>
          {mask.content}
        </Text>
      </View>
    );
  }

  if (mask.type === 'image') {
    // A size of 0 is treated like a missing one and becomes 40 by 20.
    const size = { width: mask.imgWidth || 40, height: mask.imgHeight || 20 };
    const picture = <Image source={G_URI_IMAGE(mask.content) as { uri: string }} contentFit="cover" style={size} />;
    // In the centre the box gets no size of its own, because a fixed width would hold it at the
    // left inset instead of letting it span the cover.
    return <View style={[styles.tag, mask.position === 'center' ? null : size, place]}>{picture}</View>;
  }
  return null;
});

const styles = StyleSheet.create({
  tag: { position: 'absolute', maxWidth: '92%', overflow: 'hidden' },
});
