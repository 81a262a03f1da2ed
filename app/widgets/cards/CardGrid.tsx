/*
 * Places card items in a wrapping row of equal cells and tells the renderer how wide each one is.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardItem } from './CardRecord';
import { columnWidth, GAP, ROW_GAP } from './cardLayout';

interface CardGridProps {
  items: CardItem[];
  columns: number;
  renderItem: (item: CardItem, width: number) => ReactNode;
}

/** A card's items in columns, inside a white box. */
export function CardGrid({ items, columns, renderItem }: CardGridProps) {
  // Each cell also takes GAP on its left, so a row needs columns times (width + GAP); a wider
  // result would wrap the last column early.
  const width = columnWidth(columns);
  return (
    <View style={styles.grid}>
      {items.map((item, index) => (
        <View key={index} style={[styles.cell, { width }]}>
          {renderItem(item, width)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { marginLeft: GAP, marginBottom: ROW_GAP },
});
