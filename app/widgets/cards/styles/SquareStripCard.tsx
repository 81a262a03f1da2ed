/*
 * Draws the items as a strip of small shadowed cards under a header, each a square picture over a
 * title of up to two lines. The shadow and the button inside it are given the same size, built
 * from the two constants below.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { NShadow } from '../../common/NShadow';
import { CardHeader } from '../CardHeader';
import { CardPicture } from '../CardPicture';
import type { CardViewProps } from '../CardRecord';
import { CardStrip } from '../CardStrip';
import { CARD_SHADOW, cardStyles } from '../cardLayout';

const WIDTH = G_PD_WIDTH(120);
/**
 * Two title lines of 20 fit with 20 to spare. The height is the same for short titles, so the
 * cards in the row stay equally high.
 */
const TEXT_HEIGHT = 60;

/** Small cards with a square picture, in one row. */
export function SquareStripCard({ card, onPressItem, onPressMore }: CardViewProps) {
  return (
    <View style={cardStyles.card}>
      <CardHeader card={card} onPressMore={onPressMore} />
      <CardStrip
        items={card.ceil ?? []}
        renderItem={(item) => (
          <NShadow style={styles.shadow}>
            <Button accessibilityLabel={item.title} style={styles.card} onPress={() => onPressItem?.(item)}>
              <CardPicture address={item.image} width={WIDTH} height={WIDTH} mask={item.mask} />
              <View style={styles.texts}>
                <Text noFit numberOfLines={2} style={cardStyles.title}>
                  {item.title}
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
 * With its margins, a card takes WIDTH + 60 + 4 + 10 of the row's height.
 */
const styles = StyleSheet.create({
  // The row clips what it holds: the margins leave the shadow some room.
  shadow: { ...CARD_SHADOW, width: WIDTH, height: WIDTH + TEXT_HEIGHT, marginTop: 4, marginBottom: 10 },
  card: { width: WIDTH, height: WIDTH + TEXT_HEIGHT, borderRadius: 14 },
  texts: { height: TEXT_HEIGHT, justifyContent: 'center', paddingHorizontal: 10 },
});
