import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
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
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingRight: trailing }}
    >
      {items.map((item, index) => (
        <View key={index} style={styles.item}>
          {renderItem(item)}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  item: { marginLeft: GAP },
});
