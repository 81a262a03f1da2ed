/*
 * Draws one category as a card, with its icon and name at the left and a grid of sub-categories at
 * the right. A long grid starts folded, with a last cell that unfolds it; there is no way to fold
 * it again. The number of rows follows from the cells shown and decides where the dividing lines
 * go. Presses are handed to the parent, while the folding stays in this component.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import type { BookCategory, SubCategory } from './BookClassifyController';

interface ClassifySectionProps {
  category: BookCategory;
  onPressItem: (item: SubCategory, index: number) => void;
  onPressHeader: () => void;
}

const COLUMNS = 3;
const FOLDED_ROWS = 3;
/**
 * Three rows of three make 9 cells, and the unfolding cell takes one of them.
 */
const MOST_FOLDED = COLUMNS * FOLDED_ROWS;

/** A kind of books at the left, and what it divides into beside it. */
export function BookClassifySection({ category, onPressItem, onPressHeader }: ClassifySectionProps) {
  const { name = '', iconUrl, subCategories = [] } = category;
  // The length is read on the first render only, so a section that stays mounted keeps its state
  // when its category changes.
  const [isFolded, setIsFolded] = useState(subCategories.length >= MOST_FOLDED);
  // With 12 sub-categories the folded grid shows 8 of them and the "..." cell; with 8 or fewer it
  // never folds.
  const shown = isFolded ? subCategories.slice(0, MOST_FOLDED - 1) : subCategories;
  // The unfolding cell counts as well: folded, (8 + 1) / 3 gives 3 rows, and 10 unfolded items
  // give 4. At least 2 rows are assumed, so a single row still gets its line below.
  const rows = Math.max(2, Math.ceil((shown.length + Number(isFolded)) / COLUMNS));
  // Lines run between cells and not along the outer edge. In 3 rows, indexes 2, 5 and 8 have no
  // line at the right, and 6 to 8 have none below.
  const cellStyle = (index: number) => [
    styles.cell,
    index % COLUMNS < COLUMNS - 1 && styles.lineRight,
    index < (rows - 1) * COLUMNS && styles.lineBelow,
  ];
  return (
    <Card>
      <View style={styles.section}>
        <Button accessibilityLabel={name} style={styles.head} onPress={onPressHeader}>
          <ImageView source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
          <Text numberOfLines={1} style={ViewProps.TEXT_BODY}>
            {name}
          </Text>
        </Button>
        <View style={styles.grid}>
          {shown.map((item, index) => (
            <Button key={index} style={cellStyle(index)} onPress={() => onPressItem(item, index)}>
              <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
                {item.name}
              </Text>
            </Button>
          ))}
          {isFolded && (
            <Button
              accessibilityLabel={`${name}的全部分类`}
              style={cellStyle(shown.length)}
              onPress={() => setIsFolded(false)}
            >
              <Text style={ViewProps.TEXT_NOTE}>...</Text>
            </Button>
          )}
        </View>
      </View>
    </Card>
  );
}

/**
 * The minimum height of 80 is two rows of 40, the same minimum that the row count uses.
 */
const styles = StyleSheet.create({
  section: { flexDirection: 'row', minHeight: 80 },
  head: {
    width: '25%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRightWidth: BORDER_SIZE_1,
    borderRightColor: ViewProps.COLOR_SPLIT,
  },
  icon: { width: 25, height: 25 },
  grid: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  cell: {
    width: `${100 / COLUMNS}%`,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderColor: ViewProps.COLOR_SPLIT,
  },
  lineRight: { borderRightWidth: BORDER_SIZE_1 },
  lineBelow: { borderBottomWidth: BORDER_SIZE_1 },
});
