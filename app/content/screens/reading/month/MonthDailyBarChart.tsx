/*
 * Draws day counts as horizontal bars that start from a shared vertical axis, with a star at the
 * end of the bar and the count behind it. The row height comes from the container height and the
 * number of rows, while the bar length depends on the count alone. The axis is a piece in each row
 * at full row height, so the pieces join into one line.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

export interface ChartValue {
  label: string;
  /**
   * A missing count is drawn as 0, which keeps the width a number and the text readable.
   */
  count?: number;
}

interface DailyBarChartProps {
  /**
   * Labels are the React keys of the rows, so no two may be the same.
   */
  data?: readonly ChartValue[];
  /** As long as 31 days. */
  maxRowWidth?: number;
  containerHeight?: number;
}

/**
 * Bars are measured against 31 days whatever the month, so months of different length stay
 * comparable: at a width of 160, 10 days give 51.
 */
const MOST_DAYS = 31;

/** Days as bars, one below the other. */
export const MonthDailyBarChart = ({ data = [], maxRowWidth = 160, containerHeight = 262 }: DailyBarChartProps) => {
  // 40 of the container height is held back from the rows: (262 - 40) / 4 gives 55 for each of
  // four. An empty list counts as 4 to avoid dividing by zero.
  const height = Math.floor((containerHeight - 40) / (data.length || 4));
  return (
    <View style={styles.chart}>
      {data.map(({ label, count = 0 }) => (
        <View key={label} accessible accessibilityLabel={`${label}${count}天`} style={[styles.row, { height }]}>
          <Text noFit numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          <View style={styles.axis} />
          <LinearGradient
            colors={['#FFD46B', '#FF7F23']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[styles.bar, { width: Math.floor((maxRowWidth * count) / MOST_DAYS) }]}
          />
          <ImageView source={G_IMAGE('book_month_star.png')} style={styles.star} />
          <Text noFit style={styles.count}>{`${count}天`}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  chart: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { width: G_PD_WIDTH(70), fontSize: 12, textAlign: 'center', color: '#7A8A99' },
  axis: { width: 1, height: '100%', backgroundColor: '#FF8326' },
  bar: { height: 12, borderTopRightRadius: 6, borderBottomRightRadius: 6 },
  star: { width: 32, height: 35, marginLeft: -10 },
  count: { fontSize: 14, color: '#26323F' },
});
