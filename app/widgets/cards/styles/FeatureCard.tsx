/*
 * Shows the first item of the card as a wide picture above one line of title and one of
 * description, all of it a single button below the header.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { CardHeader } from '../CardHeader';
import { CardPicture } from '../CardPicture';
import type { CardViewProps } from '../CardRecord';
import { BOX_WIDTH, cardStyles, GAP } from '../cardLayout';

/** One item, large, with its title and description. */
export function FeatureCard({ card, onPressItem, onPressMore }: CardViewProps) {
  const item = card.ceil?.[0];
  // Without an item the header goes too, so no title is left standing over nothing.
  if (!item) return null;
  // The outer view needs no margin: the button's `box` style already brings the gap below the
  // card.
  return (
    <View>
      <CardHeader card={card} onPressMore={onPressMore} />
      <Button accessibilityLabel={item.title} style={cardStyles.box} onPress={() => onPressItem?.(item)}>
        <CardPicture isStretched address={item.image} width={BOX_WIDTH} height={G_PD_WIDTH(150)} mask={item.mask} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={cardStyles.boldTitle}>
            {item.title}
          </Text>
          <Text numberOfLines={1} style={[cardStyles.detail, styles.detail]}>
            {item.desc}
          </Text>
        </View>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { paddingHorizontal: GAP, paddingVertical: 12 },
  detail: { marginTop: 4 },
});
