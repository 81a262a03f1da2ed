import dayjs from 'dayjs';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { getMonthCalendar } from '@/framework/utils/weekdays';

interface MonthCalendarProps {
  /** Any moment of the month. */
  date?: Date;
  /** The days on which the child read. */
  datas?: readonly number[];
  containerWidth?: number;
  style?: StyleProp<ViewStyle>;
}

const WEEK = ['日', '一', '二', '三', '四', '五', '六'];
const CIRCLE = G_PD_WIDTH(28);
const ROW_HEIGHT = CIRCLE + 10;
const HEADER_AND_MARGINS = 72;

/** A month with its reading days, only to look at. */
export function BookStudyMonthCalendar({ datas = [], ...props }: MonthCalendarProps) {
  // The current month without a date.
  const date = dayjs(props.date).toDate();
  const { containerWidth = G_WIN_WIDTH, style } = props;
  const { days, startOfWeek } = getMonthCalendar(date);
  const width = Math.floor(containerWidth / 7);
  return (
    <View
      style={[styles.calendar, { width: width * 7, height: BookStudyMonthCalendar.getCalendarHeight(date) }, style]}
    >
      {WEEK.map((title) => (
        <Text key={title} noFit style={[styles.weekday, { width }]}>
          {title}
        </Text>
      ))}
      {Array.from({ length: startOfWeek }, (_, index) => (
        <View key={`empty${index}`} style={{ width, height: ROW_HEIGHT }} />
      ))}
      {Array.from({ length: days }, (_, index) => {
        const isRead = datas.includes(index + 1);
        return (
          <View key={index} style={[styles.day, { width }]}>
            <View style={[styles.circle, isRead && styles.read]}>
              <Text noFit style={[styles.number, isRead && styles.readNumber]}>
                {index + 1}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/** The room that a month takes. */
BookStudyMonthCalendar.getCalendarHeight = (date: Date): number => {
  const { days, startOfWeek } = getMonthCalendar(date);
  return Math.ceil((days + startOfWeek) / 7) * ROW_HEIGHT + HEADER_AND_MARGINS;
};

const styles = StyleSheet.create({
  calendar: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  weekday: { marginTop: 15, marginBottom: 10, fontSize: 12, lineHeight: 17, textAlign: 'center', color: '#7A8A99' },
  day: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, alignItems: 'center', justifyContent: 'center' },
  read: { backgroundColor: '#A6D162' },
  number: { fontSize: 14, color: '#596C80' },
  readNumber: { color: '#FFF' },
});
