/*
 * Puts a `DateWheel` on a `PickerSheet` and reports the date only on confirmation. Start date and
 * lower limit are settled at the first drawing; after that each date from the wheel goes into a
 * ref, which the confirm button reads.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type DateValue, parseDate } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';
import { DateWheel, type DateWheelProps } from './DateWheel';
import { PickerSheet } from './PickerSheet';

export interface DatePickerProps extends Omit<DateWheelProps, 'date' | 'minDate' | 'onDateChange'> {
  /** Without it nothing before now can be chosen; null sets no limit. */
  minDate?: Date | string | null;
  value?: DateValue;
  title?: string;
  cancelTitle?: string;
  confirmTitle?: string;
  onCancelPress?: () => void;
  onConfirmPress: (date: Date) => void;
}

/**
 * A missing value becomes the device's time, and so does one that can't be parsed, which shows as
 * a NaN time.
 */
function readValue(value: DateValue | undefined): Date {
  const date = parseDate(value ?? deviceTime());
  return Number.isNaN(date.getTime()) ? deviceTime() : date;
}

/** Picks a date, a time of day, a month or a year. */
export function DatePicker(props: DatePickerProps) {
  const { minDate, value, title, cancelTitle, confirmTitle, onCancelPress, onConfirmPress, ...wheelOptions } = props;
  const [firstDate] = useState(() => readValue(value));
  // Null stays null and means no limit, while undefined becomes the time of opening. As state it
  // doesn't move on with the clock.
  const [earliest] = useState(() => (minDate === null ? null : parseDate(minDate ?? deviceTime())));
  // A ref, so turning the wheel doesn't redraw the sheet. It begins with the first date, which is
  // what a confirmation without any turning reports.
  const date = useRef(firstDate);
  return (
    <PickerSheet
      title={title}
      cancelTitle={cancelTitle}
      confirmTitle={confirmTitle}
      headerHeight={40}
      hasHairline={false}
      titleStyle={styles.title}
      cancelStyle={styles.cancel}
      onCancel={onCancelPress}
      onConfirm={() => onConfirmPress(date.current)}
    >
      <DateWheel
        {...wheelOptions}
        minDate={earliest}
        date={firstDate}
        onDateChange={(chosen) => {
          date.current = chosen;
        }}
      />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: 'bold' },
  cancel: { color: '#CACACA' },
});
