/*
 * Draws one slide of the course carousel: a coloured upper part with picture, title, author and
 * subtitle, and a plain lower part with tags and description. The whole slide is one button inside
 * a shadow. Its outer size is fixed, and CourseCard's `slideWidth` and `height` are built on it.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../../basic/Button';
import { ImageView } from '../../basic/ImageView';
import { NShadow } from '../../common/NShadow';
import { TagLine } from '../../lessons/TagLine';
import { CardPicture } from '../CardPicture';
import type { CardItem, CardViewProps } from '../CardRecord';
import { CARD_SHADOW, cardStyles, GAP } from '../cardLayout';

/**
 * Together with the left margin `GAP` this has to match the `slideWidth` in CourseCard, or the
 * slides drift from the carousel's steps.
 */
const WIDTH = G_PD_WIDTH(280);
/**
 * The sum of the two parts, 130 for the upper and 80 for the lower.
 */
const HEIGHT = G_PD_WIDTH(210);
/**
 * Centred in the upper part's 130, it leaves 15 above and below.
 */
const PICTURE = G_PD_WIDTH(100);
const AVATAR = G_PD_WIDTH(24);

/** A course with its author, on the colour that the server chose to go with its picture. */
export function CourseSlide({ item, onPressItem }: Pick<CardViewProps, 'onPressItem'> & { item: CardItem }) {
  // `||` rather than `??` picks the default colour, so an empty `bgColor` is replaced as well as a
  // missing one. White texts lie on this colour and need it. The picture has a shadow of its own,
  // nested in the slide's.
  return (
    <NShadow style={styles.slide}>
      <Button accessibilityLabel={item.title} style={styles.card} onPress={() => onPressItem?.(item)}>
        <View style={[styles.upper, { backgroundColor: item.bgColor || '#E7954C' }]}>
          <NShadow style={styles.pictureShadow}>
            <CardPicture address={item.image} width={PICTURE} height={PICTURE} radius={12} mask={item.mask} />
          </NShadow>
          <View style={styles.texts}>
            <Text noFit numberOfLines={2} style={styles.title}>
              {item.title}
            </Text>
            <View style={styles.author}>
              <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(item.avatar)} style={styles.avatar} />
              <Text noFit numberOfLines={1} style={styles.userName}>
                {item.userName}
              </Text>
            </View>
            <Text noFit numberOfLines={1} style={styles.subtitle}>
              {item.subtitle}
            </Text>
          </View>
        </View>
        <View style={styles.lower}>
          <TagLine tags={item.tags} />
          <Text noFit numberOfLines={2} style={cardStyles.detail}>
            {item.desc}
          </Text>
        </View>
      </Button>
    </NShadow>
  );
}

/**
 * In `pictureShadow` the shared shadow is spread first, so the smaller radius, black colour and
 * stronger opacity below it take effect. `texts` and `userName` use `flex: 1` to stay within the
 * width left beside the picture and the avatar, which makes long texts end in an ellipsis instead
 * of running out of the slide.
 */
const styles = StyleSheet.create({
  slide: { ...CARD_SHADOW, width: WIDTH, height: HEIGHT, marginLeft: GAP },
  card: { width: WIDTH, height: HEIGHT, borderRadius: 14 },
  upper: {
    flexDirection: 'row',
    alignItems: 'center',
    height: G_PD_WIDTH(130),
    paddingHorizontal: GAP,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  pictureShadow: {
    ...CARD_SHADOW,
    width: PICTURE,
    height: PICTURE,
    borderRadius: 12,
    shadowColor: '#000',
    shadowOpacity: 0.15,
  },
  texts: { flex: 1, marginLeft: 12 },
  title: { fontSize: 16, lineHeight: G_PD_WIDTH(21), fontWeight: '600', color: '#fff' },
  author: { flexDirection: 'row', alignItems: 'center', marginTop: G_PD_WIDTH(8) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, overflow: 'hidden' },
  userName: { flex: 1, marginLeft: 6, fontSize: 12, color: '#fff' },
  subtitle: { marginTop: G_PD_WIDTH(6), fontSize: 12, lineHeight: G_PD_WIDTH(16), color: '#ffffffcc' },
  lower: {
    height: G_PD_WIDTH(80),
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: GAP,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
