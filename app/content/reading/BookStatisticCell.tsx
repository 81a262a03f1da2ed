/*
 * Draws one figure as a tile whose size follows from the width of the container and the number of
 * columns. The tile brings its own left margin, so the parent only has to lay the tiles in a
 * wrapping row. Screen readers get title, count and unit as one label.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ReadingTile } from './figures';

interface StatisticCellProps {
  data?: ReadingTile;
  containerWidth: number;
  columnCount?: number;
  marginW?: number;
  marginH?: number;
  /**
   * A factor, not a percentage: 1.25 makes a tile a quarter higher than wide.
   */
  hwPercentage?: number;
}

/** One figure of a report as a coloured tile. */
export const BookStatisticCell = memo(function BookStatisticCell(props: StatisticCellProps) {
  const { data, containerWidth, columnCount = 3, marginW = 15, marginH = 7.5, hwPercentage = 1.25 } = props;
  if (!data) return null;
  const { imageUrl, count, unit, subTitle, bgColor: backgroundColor } = data;
  // Three columns have four gaps: one left of each tile and one after the last. In a container of
  // 345 that is (345 - 15 * 4) / 3 = 95. Rounding down keeps the last tile from wrapping for want
  // of a fraction.
  const width = Math.floor((containerWidth - marginW * (columnCount + 1)) / columnCount);
  const size = { width, height: width * hwPercentage, marginLeft: marginW, marginVertical: marginH };
  return (
    <View
      accessible
      accessibilityLabel={`${subTitle}${count ?? ''}${unit}`}
      style={[styles.tile, size, { backgroundColor }]}
    >
      <ImageView resizeMode="contain" source={G_IMAGE(imageUrl)} style={styles.picture} />
      <Text noFit numberOfLines={1} style={styles.count}>
        {count}
        <Text noFit style={styles.unit}>
          {unit}
        </Text>
      </Text>
      <Text noFit numberOfLines={1} style={styles.title}>
        {subTitle}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', gap: 4, borderRadius: 10 },
  picture: { width: G_PD_WIDTH(40), height: G_PD_WIDTH(40) },
  count: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: ViewProps.FONT_COLOR_1 },
  unit: { fontSize: 12, fontWeight: 'normal' },
  title: { fontSize: 12, lineHeight: 17, color: '#596C80' },
});
