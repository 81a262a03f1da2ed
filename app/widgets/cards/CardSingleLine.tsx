/*
 * Draws a header over a sideways strip of picture tiles. The card's items go to CardStrip, which
 * calls back for each one, and PictureTile turns it into a button that reports the item when
 * pressed. Sizes come from the caller, so differently shaped cards can share this layout. A null
 * or missing item list gives an empty strip under the header.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../basic/Button';
import { CardHeader } from './CardHeader';
import { CardPicture } from './CardPicture';
import type { CardItem, CardViewProps } from './CardRecord';
import { CardStrip } from './CardStrip';
import { cardStyles } from './cardLayout';

interface PictureTileProps extends Pick<CardViewProps, 'onPressItem'> {
  item: CardItem;
  /**
   * Used for both the button and the picture, so a long title wraps within the picture's width, to
   * two lines at most.
   */
  width: number;
  height: number;
  radius: number;
}

/** A picture with its title under it. */
export const PictureTile = ({ item, width, height, radius, onPressItem }: PictureTileProps) => (
  <Button accessibilityLabel={item.title} style={{ width }} onPress={() => onPressItem?.(item)}>
    <CardPicture address={item.image} width={width} height={height} radius={radius} mask={item.mask} />
    <Text numberOfLines={2} style={[cardStyles.title, styles.title]}>
      {item.title}
    </Text>
  </Button>
);

interface CardSingleLineProps extends CardViewProps {
  itemWidth: number;
  itemHeight: number;
}

/** A header over one row of pictures with their titles. */
export const CardSingleLine = ({ card, onPressItem, onPressMore, itemWidth, itemHeight }: CardSingleLineProps) => (
  <View style={cardStyles.card}>
    <CardHeader card={card} onPressMore={onPressMore} />
    <CardStrip
      items={card.ceil ?? []}
      renderItem={(item) => (
        <PictureTile item={item} width={itemWidth} height={itemHeight} radius={10} onPressItem={onPressItem} />
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  title: { marginTop: 8 },
});
