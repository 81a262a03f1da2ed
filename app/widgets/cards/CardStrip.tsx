/*
 * Puts card items side by side in a sideways scrolling row, with a gap before each.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollRow } from '../lists/ScrollRow';
import type { CardItem } from './CardRecord';
import { GAP } from './cardLayout';

interface CardStripProps {
  items: CardItem[];
  /** The space after the last item. */
  trailing?: number;
  renderItem: (item: CardItem) => ReactNode;
}

/** A card's items in one row that scrolls sideways. */
export function CardStrip({ items, trailing = GAP, renderItem }: CardStripProps) {
  return (
    <ScrollRow bounces={false} contentContainerStyle={{ paddingRight: trailing }}>
      {items.map((item, index) => (
        <View key={index} style={styles.item}>
          {renderItem(item)}
        </View>
      ))}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  item: { marginLeft: GAP },
});
