/*
 * Lays out three items as overlapping picture-and-text tiles, the first one tall on the left, the
 * other two stacked on the right. The order in `ceil` alone decides which item gets which place.
 * All sizes are fixed and chosen to add up, so they have to be changed together.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { CardPicture } from '../CardPicture';
import type { CardItem, CardViewProps } from '../CardRecord';
import { cardStyles, GAP } from '../cardLayout';

interface TileProps extends Pick<CardViewProps, 'onPressItem'> {
  item: CardItem;
  width: number;
  height: number;
}

/**
 * The picture comes first and fills the button absolutely, so the texts that follow are drawn on
 * top of it. A missing count is shown, and read out, as 0.
 */
function Tile({ item, width, height, onPressItem }: TileProps) {
  const { name, count = 0, tag } = item;
  return (
    <Button
      accessibilityLabel={`${name ?? ''}，${count}本`}
      style={{ width, height }}
      onPress={() => onPressItem?.(item)}
    >
      <CardPicture address={item.image} width={width} height={height} radius={12} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <Text noFit numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text noFit numberOfLines={1} style={styles.count}>
          {count}
          <Text noFit style={styles.unit}>
            {'  本'}
          </Text>
        </Text>
        <Text noFit numberOfLines={1} style={styles.tag}>
          {tag}
        </Text>
      </View>
    </Button>
  );
}

/** Three categories of books: a tall tile beside two flat ones. */
export function CategoryTilesCard({ card, onPressItem }: CardViewProps) {
  const [tall, top, bottom, ...others] = card.ceil ?? [];
  // `others` catches a fourth item: both fewer and more than three leave the layout without a
  // fitting place, and the card disappears.
  if (!tall || !top || !bottom || others.length > 0) return null;
  // Two flat tiles of 80 take 160 of the tall tile's 170, and the remaining 10 become the gap
  // between them.
  const flat = { width: G_PD_WIDTH(180), height: G_PD_WIDTH(80), onPressItem };
  return (
    <View style={[cardStyles.card, styles.row]}>
      <Tile item={tall} width={G_PD_WIDTH(155)} height={G_PD_WIDTH(170)} onPressItem={onPressItem} />
      <View style={styles.column}>
        <Tile item={top} {...flat} />
        <Tile item={bottom} {...flat} />
      </View>
    </View>
  );
}

/**
 * The row's height equals the tall tile's. The column stretches to it, which gives `space-between`
 * the room to push the flat tiles to the top and bottom edges.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', height: G_PD_WIDTH(170), paddingHorizontal: GAP },
  column: { justifyContent: 'space-between' },
  texts: { padding: 12 },
  name: { fontSize: 15, lineHeight: G_PD_WIDTH(20), fontWeight: '600', color: '#fff' },
  count: { fontSize: 17, lineHeight: G_PD_WIDTH(22), fontWeight: '600', color: '#fff' },
  unit: { fontSize: 11, fontWeight: '400' },
  tag: { fontSize: 10, lineHeight: G_PD_WIDTH(14), color: '#ffffff69' },
});
