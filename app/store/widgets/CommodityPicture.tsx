/*
 * Draws a picture in a rounded frame and lays up to two things over it: a tag in the lower left
 * corner and a veil across the whole. The veil comes last, so it also covers the tag when both are
 * shown. The picture takes 100% of a frame that has no size of its own, so the caller's style has
 * to bring one, as CommodityCard does with 126 by 126.
 */
import type { ImageSourcePropType } from 'react-native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface CommodityPictureProps {
  source: ImageSourcePropType;
  /**
   * Undefined or empty draws no tag.
   */
  saleTag?: string;
  isSoldOut?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What is sold, with what is special about it. */
export const CommodityPicture = ({ source, saleTag, isSoldOut = false, style }: CommodityPictureProps) => (
  <View style={[styles.frame, style]}>
    <ImageView needPlaceholder resizeMode="cover" source={source} style={styles.picture} />
    {saleTag ? (
      <View style={styles.tag}>
        <Text noFit numberOfLines={1} style={styles.tagText}>
          {saleTag}
        </Text>
      </View>
    ) : null}
    {isSoldOut && (
      <View style={styles.veil}>
        <Text noFit style={styles.soldOut}>
          售罄
        </Text>
      </View>
    )}
  </View>
);

/**
 * The frame's hidden overflow cuts tag and veil to its round corners. The veil's colour ends in
 * 7F, 127 of 255, so the picture shows through by about half.
 */
const styles = StyleSheet.create({
  frame: {
    borderRadius: ViewProps.CORNER_SMALL,
    borderWidth: BORDER_SIZE_1,
    borderColor: ViewProps.BORDER_COLOR_1,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  tag: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    maxWidth: '100%',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderTopRightRadius: ViewProps.CORNER_SMALL,
    backgroundColor: '#FF515F',
  },
  tagText: { fontSize: 11, color: '#fff' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#4D4D4D7F',
  },
  soldOut: { fontSize: 26, color: '#fff' },
});
