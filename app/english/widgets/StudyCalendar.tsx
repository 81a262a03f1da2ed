import dayjs from 'dayjs';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { MODULE_CODE, Text, ViewProps } from '@/framework';
import type { DateValue } from '@/framework/utils/dates';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { CalendarEntity, STUDY_COLORS } from '../records/CalendarEntity';

interface StudyCalendarProps {
  /** The chosen day; its month is shown. */
  date: DateValue;
  /** The days of that month on which the child has studied. */
  dates: readonly CalendarEntity[];
  isFold?: boolean;
  /** What the dots under the chosen day mean. */
  showBottomTips?: boolean;
  /** Without it there is no button that folds the calendar. */
  onPressBottom?: () => void;
  onPressItem?: (date: Date) => void;
  style?: StyleProp<ViewStyle>;
}

const LEGEND = [
  { ...MODULE_CODE.LETTER_WORD, color: STUDY_COLORS.word },
  { ...MODULE_CODE.LETTER_LETTER, color: STUDY_COLORS.letter },
  { ...MODULE_CODE.LETTER_PHONEME, color: STUDY_COLORS.phoneme },
];

const Legend = () => (
  <View style={styles.legend}>
    {LEGEND.map(({ code, name, color }) => (
      <View key={code} style={styles.kind}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text noFit style={ViewProps.TEXT_SMALL}>
          {name}
        </Text>
      </View>
    ))}
  </View>
);

/** A month with the days on which the child has studied, as a strip or whole. */
export function StudyCalendar({ date, dates, showBottomTips = false, ...calendar }: StudyCalendarProps) {
  const chosen = dayjs(date);
  return (
    <CommonCalendar
      {...calendar}
      date={date}
      dates={dates.map(({ day }) => ({ punchDate: chosen.date(day) }))}
      dots={CalendarEntity.getAnnotationsWithDay(dates, chosen.date())}
      legend={showBottomTips && <Legend />}
    />
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', gap: 10 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
});
