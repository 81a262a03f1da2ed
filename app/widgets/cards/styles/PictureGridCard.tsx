/*
 * Chooses between two layouts for the same pictures by `sourceDisplay`: CardSingleLine for one
 * row, otherwise a boxed grid under its header.
 */
import { View } from 'react-native';
import { CardGrid } from '../CardGrid';
import { CardHeader } from '../CardHeader';
import type { CardViewProps } from '../CardRecord';
import { CardSingleLine, PictureTile } from '../CardSingleLine';
import { cardStyles } from '../cardLayout';

/** Square pictures with their titles, in columns or in one row. */
export function PictureGridCard(props: CardViewProps) {
  const { card, onPressItem, onPressMore } = props;
  if (card.sourceDisplay === 'singleLine') return <CardSingleLine {...props} itemWidth={100} itemHeight={100} />;
  // Only `3MultiLines` gives three columns; any other value, or none, gives two. The column's
  // width serves as the height too, which keeps the pictures square.
  return (
    <View style={cardStyles.box}>
      <CardHeader isBoxed card={card} onPressMore={onPressMore} />
      <CardGrid
        items={card.ceil ?? []}
        columns={card.sourceDisplay === '3MultiLines' ? 3 : 2}
        renderItem={(item, width) => (
          <PictureTile item={item} width={width} height={width} radius={12} onPressItem={onPressItem} />
        )}
      />
    </View>
  );
}
