/*
 * Puts a header above a carousel and draws each item as a shadowed button, with its `longImage` on
 * top and two lines of text beneath. The carousel is told its measures separately from the slides,
 * so the numbers in both places have to agree.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { NShadow } from '../../common/NShadow';
import { CardCarousel } from '../CardCarousel';
import { CardHeader } from '../CardHeader';
import { CardPicture } from '../CardPicture';
import type { CardViewProps } from '../CardRecord';
import { CARD_SHADOW, cardStyles, GAP } from '../cardLayout';

/**
 * Adding the left margin of 15 gives the 310 passed as `slideWidth`.
 */
const WIDTH = G_PD_WIDTH(295);
/**
 * The carousel's height of 195 leaves 10 beyond this.
 */
const HEIGHT = G_PD_WIDTH(185);

/** Series to leaf through, each a wide picture with its title. */
export function SeriesCard({ card, onPressItem, onPressMore }: CardViewProps) {
  return (
    <View style={cardStyles.card}>
      <CardHeader card={card} onPressMore={onPressMore} />
      <CardCarousel
        items={card.ceil ?? []}
        height={G_PD_WIDTH(195)}
        slideWidth={G_PD_WIDTH(310)}
        renderItem={(item) => (
          <NShadow style={styles.slide}>
            <Button accessibilityLabel={item.title} style={styles.card} onPress={() => onPressItem?.(item)}>
              <CardPicture address={item.longImage} width={WIDTH} height={G_PD_WIDTH(125)} mask={item.mask} />
              <View style={styles.texts}>
                <Text noFit numberOfLines={1} style={cardStyles.boldTitle}>
                  {item.title}
                </Text>
                <Text noFit numberOfLines={1} style={cardStyles.detail}>
                  {item.desc}
                </Text>
              </View>
            </Button>
          </NShadow>
        )}
      />
    </View>
  );
}

/**
 * `texts` has no height of its own: it takes what the picture leaves, 185 − 125 = 60, and centres
 * its two lines there.
 */
const styles = StyleSheet.create({
  slide: { ...CARD_SHADOW, width: WIDTH, height: HEIGHT, marginLeft: GAP },
  card: { width: WIDTH, height: HEIGHT, borderRadius: 14 },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
});
