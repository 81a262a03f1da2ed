/*
 * Shows two figures of a month side by side, the time played in whole minutes and the number of
 * plays.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';

/**
 * Either field may be missing and then shows as 0. The seconds are rounded down to minutes: 3,599
 * show 59, and anything below 60 shows 0.
 */
export interface MonthSummary {
  /** In seconds. */
  duration?: number;
  playCnt?: number;
}

/**
 * The unit is nested in the text of the value, so both share one line and the smaller unit stands
 * directly behind the number.
 */
const Figure = ({ value, unit, caption }: { value: number; unit: string; caption: string }) => (
  <View style={styles.figure}>
    <Text noFit style={styles.value}>
      {value}
      <Text noFit style={styles.unit}>
        {unit}
      </Text>
    </Text>
    <Text style={ViewProps.TEXT_NOTE}>{caption}</Text>
  </View>
);

/** How much the device has played in the month. */
export const MonthSummaryCard = ({ duration = 0, playCnt = 0 }: MonthSummary) => (
  <Card style={styles.card}>
    <Figure value={Math.floor(duration / 60)} unit="分钟" caption="本月播放时长" />
    <View style={styles.line} />
    <Figure value={playCnt} unit="遍" caption="本月播放总遍数" />
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: 18 },
  figure: { flex: 1, alignItems: 'center', gap: 6 },
  value: { fontSize: 26, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  unit: { fontSize: 13, fontWeight: '400', color: ViewProps.COLOR_BODY },
  line: { width: ViewProps.BORDER_SIZE_1, height: 36, backgroundColor: ViewProps.COLOR_SPLIT },
});
