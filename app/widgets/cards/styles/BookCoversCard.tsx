/*
 * Shows book covers with their titles in one of two layouts, chosen by `sourceDisplay`: a boxed
 * grid, or a strip that lies directly on the page. Both draw their items with `Cover` and differ
 * in where its size comes from: fixed in the strip, derived from the column in the grid.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { BookImage } from '../../books/BookImage';
import { CardGrid } from '../CardGrid';
import { CardHeader } from '../CardHeader';
import type { CardItem, CardViewProps } from '../CardRecord';
import { CardStrip } from '../CardStrip';
import { cardStyles } from '../cardLayout';

interface CoverProps extends Pick<CardViewProps, 'onPressItem'> {
  item: CardItem;
  width: number;
  height: number;
}

/**
 * The title gets the cover's width too, so a long one wraps below the picture instead of widening
 * the button.
 */
function Cover({ item, width, height, onPressItem }: CoverProps) {
  return (
    <Button accessibilityLabel={item.title} onPress={() => onPressItem?.(item)}>
      <BookImage img={G_URI_IMAGE(item.image)} imageWidth={width} imageHeight={height} mask={item.mask} />
      <Text numberOfLines={2} style={[cardStyles.title, styles.title, { width }]}>
        {item.title}
      </Text>
    </Button>
  );
}

/**
 * A value that isn't listed here, or none at all, yields undefined and so selects the strip.
 */
const COLUMNS = new Map([
  ['2MultiLines', 2],
  ['3MultiLines', 3],
]);

/** Picture books, in columns or in one row. */
export function BookCoversCard({ card, onPressItem, onPressMore }: CardViewProps) {
  const items = card.ceil ?? [];
  const columns = COLUMNS.get(card.sourceDisplay ?? '');
  if (!columns) {
    return (
      <View style={cardStyles.card}>
        <CardHeader card={card} onPressMore={onPressMore} />
        <CardStrip
          items={items}
          trailing={G_PD_WIDTH(20)}
          renderItem={(item) => (
            <Cover item={item} width={G_PD_WIDTH(90)} height={G_PD_WIDTH(120)} onPressItem={onPressItem} />
          )}
        />
      </View>
    );
  }
  // The cover gives up `shadowMargin` from the column's width, while its height is taken from the
  // full width: a column of 100 gives a height of 132.
  return (
    <View style={cardStyles.box}>
      <CardHeader isBoxed card={card} onPressMore={onPressMore} />
      <CardGrid
        items={items}
        columns={columns}
        renderItem={(item, width) => (
          <Cover item={item} width={width - BookImage.shadowMargin} height={width * 1.32} onPressItem={onPressItem} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8 },
});
