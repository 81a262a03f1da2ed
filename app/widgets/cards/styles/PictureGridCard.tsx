import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { CardGrid } from '../CardGrid';
import { CardHeader } from '../CardHeader';
import { CardPicture } from '../CardPicture';
import type { CardViewProps } from '../CardRecord';
import { CardSingleLine } from '../CardSingleLine';
import { cardStyles } from '../cardLayout';

/** Square pictures with their titles, in columns or in one row. */
export function PictureGridCard(props: CardViewProps) {
  const { card, onPressItem, onPressMore } = props;
  if (card.sourceDisplay === 'singleLine') return <CardSingleLine {...props} itemWidth={100} itemHeight={100} />;
  return (
    <View style={cardStyles.box}>
      <CardHeader isBoxed card={card} onPressMore={onPressMore} />
      <CardGrid
        items={card.ceil ?? []}
        columns={card.sourceDisplay === '3MultiLines' ? 3 : 2}
        renderItem={(item, width) => (
          <Button accessibilityLabel={item.title} onPress={() => onPressItem?.(item)}>
            <CardPicture address={item.image} width={width} height={width} radius={12} mask={item.mask} />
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
