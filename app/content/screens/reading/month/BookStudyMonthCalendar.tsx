/*
 * Draws a month as a grid of seven columns and marks the days on which something was read. The
 * height of a row and the room for the header are constants, because the component sets its own
 * height from getCalendarHeight, which works from the date alone. A change to the row or weekday
 * styles therefore has to be matched in those constants.
 */
import dayjs from 'dayjs';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { getMonthCalendar } from '@/framework/utils/weekdays';
import { Calendar } from '@/widgets/calendars/Calendar';
import { BLANK } from '@/widgets/calendars/monthCells';

interface MonthCalendarProps {
  /** Any moment of the month. */
  date?: Date;
  /** The days on which the child read. */
  datas?: readonly number[];
  /**
   * The whole window width if left out; the grid may come out slightly narrower because of
   * rounding.
   */
  containerWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * The row below is 10 higher than the circle, which leaves 5 above and below it.
 */
const CIRCLE = G_PD_WIDTH(28);
const ROW_HEIGHT = CIRCLE + 10;
/**
 * The room beside the rows. The weekday line takes 15 + 17 + 10 = 42 of it.
 */
const HEADER_AND_MARGINS = 72;

/** A month with its reading days, only to look at. */
export function BookStudyMonthCalendar({ datas = [], ...props }: MonthCalendarProps) {
  // The current month without a date.
  const date = dayjs(props.date).toDate();
  const { containerWidth = G_WIN_WIDTH, style } = props;
  // Rounded down so that seven columns still fit: a container of 345 gives columns of 49 and a
  // grid of 343.
  const width = Math.floor(containerWidth / 7);
  const renderDay = (day: number) => {
    // A blank cell keeps its width, or the days after it would slide under the wrong weekday.
    if (day === BLANK) return <View style={{ width }} />;
    const isRead = datas.includes(day);
    return (
      <View style={[styles.day, { width }]}>
        <View style={[styles.circle, isRead && styles.read]}>
          <Text noFit style={[styles.number, isRead && styles.readNumber]}>
            {day}
          </Text>
        </View>
      </View>
    );
  };
  return (
    <Calendar
      date={date}
      containerWidth={width * 7}
      style={[{ height: BookStudyMonthCalendar.getCalendarHeight(date) }, style]}
      renderItem={renderDay}
      renderWeekItem={({ title }) => (
        <Text noFit style={[styles.weekday, { width }]}>
          {title}
        </Text>
      )}
    />
  );
}

/** The room that a month takes. */
BookStudyMonthCalendar.getCalendarHeight = (date: Date): number => {
  const { days, startOfWeek } = getMonthCalendar(date);
  // Blank cells before the first day count as well: 31 days with a startOfWeek of 6 fill 37 cells
  // and need 6 rows, while 28 days with 0 need only 4.
  return Math.ceil((days + startOfWeek) / 7) * ROW_HEIGHT + HEADER_AND_MARGINS;
};

const styles = StyleSheet.create({
  weekday: { marginTop: 15, marginBottom: 10, fontSize: 12, lineHeight: 17, textAlign: 'center', color: '#7A8A99' },
  day: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, alignItems: 'center', justifyContent: 'center' },
  read: { backgroundColor: '#A6D162' },
  number: { fontSize: 14, color: '#596C80' },
  readNumber: { color: '#FFF' },
});
