/*
 * Shows a row of seven days, each with its name and a tick picture, and maps the stored weekday
 * numbers to names. The ticks come straight from `weekdays`: a press only reports the day, and the
 * parent has to pass a changed list before the picture changes.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatWeekday } from '@/framework/utils/weekdays';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';

interface WeekdayTicksProps {
  /** 1 is Sunday. */
  weekdays: readonly number[];
  /** Without it the days can only be read. */
  onToggle?: (weekday: number) => void;
}

/** In the order in which parents plan a week. */
export const MONDAY_FIRST = [2, 3, 4, 5, 6, 7, 1];

/**
 * Turns the count from 1 into one from 0 for `formatWeekday`: Sunday goes from 1 to 0, Monday from
 * 2 to 1.
 */
export const dayNameOf = (weekday: number): string => formatWeekday(weekday - 1);

/** The seven days, ticked or not. */
export const WeekdayTicks = ({ weekdays, onToggle }: WeekdayTicksProps) => (
  <View style={styles.days}>
    {MONDAY_FIRST.map((weekday) => {
      // Only membership counts, so the order of `weekdays` and duplicates in it make no
      // difference.
      const isTicked = weekdays.includes(weekday);
      const content = (
        <>
          <Text noFit style={ViewProps.TEXT_SMALL}>
            {dayNameOf(weekday)}
          </Text>
          <ImageView
            source={G_IMAGE(isTicked ? 'book_push_select.png' : 'book_push_unselect.png')}
            style={styles.tick}
          />
        </>
      );
      // The same content goes into a plain view here, so a day that can't be changed doesn't act
      // as a check button.
      if (!onToggle) {
        return (
          <View key={weekday} style={styles.day}>
            {content}
          </View>
        );
      }
      return (
        <CheckButton
          key={weekday}
          isChecked={isTicked}
          accessibilityLabel={dayNameOf(weekday)}
          style={styles.day}
          onPress={() => onToggle(weekday)}
        >
          {content}
        </CheckButton>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  days: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { alignItems: 'center', gap: 6, paddingVertical: 8 },
  tick: { width: 20, height: 20 },
});
