import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../basic/Button';
import { CardHeader } from './CardHeader';
import { CardPicture } from './CardPicture';
import type { CardViewProps } from './CardRecord';
import { CardStrip } from './CardStrip';
import { cardStyles } from './cardLayout';

interface CardSingleLineProps extends CardViewProps {
  itemWidth: number;
  itemHeight: number;
}

/** A header over one row of pictures with their titles. */
export function CardSingleLine({ card, onPressItem, onPressMore, itemWidth, itemHeight }: CardSingleLineProps) {
  return (
    <View style={cardStyles.card}>
      <CardHeader card={card} onPressMore={onPressMore} />
      <CardStrip
        items={card.ceil ?? []}
        renderItem={(item) => (
          <Button accessibilityLabel={item.title} style={{ width: itemWidth }} onPress={() => onPressItem?.(item)}>
            <CardPicture address={item.image} width={itemWidth} height={itemHeight} radius={10} mask={item.mask} />
            <Text numberOfLines={2} style={[cardStyles.title, styles.title]}>
              {item.title}
            </Text>
          </Button>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8 },
});
