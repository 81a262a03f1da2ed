/*
 * Lays a modal layer over the page, with a month header and a calendar at the top and a closing
 * area in the space below. It holds no state: presses are passed to the caller, and the month
 * changes only when the caller hands in another day. Choosing a day does not close it either; the
 * caller has to stop drawing it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { showMonth } from '../../../reading/figures';

interface DayCalendarProps {
  /**
   * Feeds both the month in the header and the date of the calendar, so the two stay in step.
   */
  day: string;
  onPressDay: (date: Date) => void;
  /**
   * The arrow buttons are drawn with preventDoubleClick off, because a user may tap quickly to go
   * back or forward several months.
   */
  onPressBefore: () => void;
  onPressAfter: () => void;
  onPressOutside: () => void;
}

/** Drops down from the title to choose another day. */
export const DayCalendar = ({ day, onPressDay, onPressBefore, onPressAfter, onPressOutside }: DayCalendarProps) => (
  <View accessibilityViewIsModal style={styles.layer}>
    <LinearGradient colors={['#FFB604', '#FFC821']} style={styles.panel}>
      <View style={styles.month}>
        <Button preventDoubleClick={false} accessibilityLabel="上个月" style={styles.button} onPress={onPressBefore}>
          <ImageView resizeMode="contain" source={G_IMAGE('arrow_white.png')} style={styles.arrow} />
        </Button>
        <Text noFit style={styles.title}>
          {showMonth(day)}
        </Text>
        <Button preventDoubleClick={false} accessibilityLabel="下个月" style={styles.button} onPress={onPressAfter}>
          <ImageView resizeMode="contain" source={G_IMAGE('arrow_white.png')} style={[styles.arrow, styles.after]} />
        </Button>
      </View>
      <CommonCalendar date={day} dates={[]} onPressItem={onPressDay} style={styles.calendar} />
    </LinearGradient>
    <Button accessibilityLabel="关闭日历" style={styles.outside} onPress={onPressOutside} />
  </View>
);

/**
 * The layer also covers the status bar, hence the padding at the top of the panel. Both arrows use
 * one picture, turned by 180 degrees for the next month, and the closing area takes whatever
 * height the panel leaves.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#26323F88' },
  panel: { paddingTop: G_STATUS_HEIGHT, paddingBottom: 15, alignItems: 'center' },
  month: { height: 50, flexDirection: 'row', alignItems: 'center' },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 16, height: 16 },
  after: { transform: [{ rotate: '180deg' }] },
  title: { width: 140, textAlign: 'center', fontSize: 17, fontWeight: 'bold', color: '#FFF' },
  calendar: { borderRadius: 10, backgroundColor: '#FFF' },
  outside: { flex: 1 },
});
