/*
 * Draws labelled counts as columns on a common base line, with the count and a picture of books
 * above each column. The caller supplies the largest count, by which the heights are scaled; the
 * chart does not search the data for it. The slots are aligned at the bottom and touch, so the top
 * borders of their labels join into the base line.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ChartValue } from './MonthDailyBarChart';

interface ColumnChartProps {
  /**
   * Labels serve as React keys, so they have to differ within a chart.
   */
  data?: readonly ChartValue[];
  /** As high as the highest column. */
  maxCnt?: number;
  /**
   * Height of a column whose count equals maxCnt: with 100, a count of 5 out of 20 gives 25. When
   * maxCnt is 0 the height is set to 0, which avoids dividing by zero.
   */
  maxColHeight?: number;
  containerWidth?: number;
}

/** Counts as columns, side by side. */
export const MonthCountColumnChart = (props: ColumnChartProps) => {
  const { data = [], maxCnt = 0, maxColHeight = 100, containerWidth = G_WIN_WIDTH } = props;
  // The 4 keeps an empty list from dividing by zero. Three values in a width of 300 average 100,
  // and where G_PD_WIDTH(20) is 20 the slots become 80, 120 and 80.
  const average = Math.floor(containerWidth / (data.length || 4));
  /** The outer columns move in, towards the middle. */
  const widthOf = (index: number): number =>
    average + (index === 0 || index === data.length - 1 ? -1 : 1) * G_PD_WIDTH(20);
  return (
    <View style={styles.chart}>
      {data.map(({ label, count = 0 }, index) => (
        <View
          key={label}
          accessible
          accessibilityLabel={`${label}${count}本`}
          style={[styles.slot, { width: widthOf(index) }]}
        >
          <Text noFit style={styles.count}>{`${count}本`}</Text>
          <ImageView source={G_IMAGE('book_month_books.png')} style={styles.books} />
          <LinearGradient
            colors={['#FFB399', '#FF875E']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[styles.column, { height: maxCnt ? Math.floor((maxColHeight * count) / maxCnt) : 0 }]}
          />
          <Text noFit numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'flex-end' },
  slot: { alignItems: 'center' },
  count: { fontSize: 14, lineHeight: 20, color: '#26323F' },
  books: { width: 42, height: 25, marginVertical: 2 },
  column: { width: 15, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  label: {
    alignSelf: 'stretch',
    paddingTop: 6,
    borderTopWidth: 1,
    borderTopColor: '#FF8326',
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: '#7A8A99',
  },
});
