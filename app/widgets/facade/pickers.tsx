/*
 * Opens pickers for dates, times, numbers, days and regions in a bottom sheet and hands the user's
 * choice to a callback. The picker views are required when a function is called, and `openSheet`
 * gets a render function that makes the view's buttons from `closing`. The date, column, number
 * and day pickers pass the callback as `after`, so the sheet's close is called first and the
 * callback may open another sheet. The time and time span pickers use `staying` instead. The
 * address picker goes through `showPicker` and turns the ids it gets back into region records.
 */
import { isSameId } from '@/framework/records/Id';
import { regions } from '@/framework/regions/regions';
import { deviceTime } from '@/framework/utils/zones';
import type { DatePickerProps } from '../pickers/DatePicker';
import type { MulPickerProps } from '../pickers/MulPicker';
import type { NumberPickerProps } from '../pickers/NumberPicker';
import type { PickerColumns, PickerItem, PickerValue } from '../pickers/pickerColumns';
import type { TimeRecord, TimeSpanPickerViewProps } from '../pickers/TimeSpanPickerView';
import { openSheet, type Screen, staying } from './overlays';

/**
 * Loads the picker module at the first opening; later calls get it from the module cache. The
 * `import type` lines above load nothing at run time.
 */
const loadDatePicker = () => (require('../pickers/DatePicker') as typeof import('../pickers/DatePicker')).DatePicker;

type DateOptions = Omit<DatePickerProps, 'onConfirmPress' | 'onCancelPress'>;

export function showDatePicker(screen: Screen, options: DateOptions = {}, onConfirm?: (date: Date) => void): void {
  const DatePicker = loadDatePicker();
  // Confirm, cancel and a tap beside the sheet share one `closing`, so `onConfirm` runs at most
  // once for each opening, even on a double tap.
  openSheet(screen, (closing) => (
    <DatePicker {...options} onConfirmPress={closing({ after: onConfirm })} onCancelPress={closing()} />
  ));
}

/** The sheet stays open on confirm: the screen closes it with `removeBottomToggle` when it accepts the time. */
export function showTimePicker(screen: Screen, options: DateOptions = {}, onConfirm?: (date: Date) => void): void {
  const DatePicker = loadDatePicker();
  const startOfDay = deviceTime();
  // Changes the date in place: 14:35:20 becomes 00:00:00.000 of the same day, so no time of that
  // day lies before `minDate`.
  startOfDay.setHours(0, 0, 0, 0);
  // `options` is spread after `mode` and `minDate`, so a caller can replace both, but before the
  // handlers, which it can't. `staying` keeps no flag: each press on confirm runs `onConfirm`
  // again.
  openSheet(screen, (closing) => (
    <DatePicker
      mode="time"
      minDate={startOfDay}
      {...options}
      onConfirmPress={staying(screen, onConfirm)}
      onCancelPress={closing()}
    />
  ));
}

type TimeSpanOptions = Omit<TimeSpanPickerViewProps, 'onEnterPress' | 'onCancelPress'>;

/** A start and an end. The sheet stays open on confirm, as that of `showTimePicker`. */
export function showTimeSpanPicker(
  screen: Screen,
  options: TimeSpanOptions = {},
  onEnter?: (startTime: TimeRecord, endTime: TimeRecord) => void,
): void {
  const { TimeSpanPickerView } =
    require('../pickers/TimeSpanPickerView') as typeof import('../pickers/TimeSpanPickerView');
  openSheet(screen, (closing) => (
    <TimeSpanPickerView {...options} onEnterPress={staying(screen, onEnter)} onCancelPress={closing()} />
  ));
}

type ColumnOptions = Partial<Omit<MulPickerProps, 'onCancel'>> & { isMul?: boolean };

/** One value of each column; with `cascade` each column depends on the one before. */
export function showPicker(screen: Screen, { onOk, isMul: _isMul, data = [], ...options }: ColumnOptions = {}): void {
  // `isMul` is taken out above so that it isn't passed on to the view with the other options.
  const { MulPicker } = require('../pickers/MulPicker') as typeof import('../pickers/MulPicker');
  openSheet(screen, (closing) => (
    <MulPicker {...options} data={data} onOk={closing({ after: onOk })} onCancel={closing()} />
  ));
}

type NumberOptions = Partial<Omit<NumberPickerProps, 'data' | 'onCancel'>> & {
  /** Columns, or the rows of the only one. */
  data?: PickerColumns | readonly PickerItem[];
};

/**
 * Looks at the first entry only. A flat list of rows gives false and is wrapped below as the
 * single column; so is an empty list, which becomes `[[]]`, one column without rows.
 */
const isColumns = (data: PickerColumns | readonly PickerItem[]): data is PickerColumns => Array.isArray(data[0]);

export function showNumberPicker(screen: Screen, { onOk, data = [], ...options }: NumberOptions = {}): void {
  const { NumberPicker } = require('../pickers/NumberPicker') as typeof import('../pickers/NumberPicker');
  const columns = isColumns(data) ? data : [data];
  openSheet(screen, (closing) => (
    <NumberPicker {...options} data={columns} onOk={closing({ after: onOk })} onCancel={closing()} />
  ));
}

interface DayOptions {
  defaultValue?: number;
  min?: number;
  max?: number;
  callback?: (day: number) => void;
}

/** A number of days. One outside the range starts at its end. */
export function showDayPicker(
  screen: Screen,
  { defaultValue = 15, min = 15, max = 365, callback }: DayOptions = {},
): void {
  const { SolePickerView } = require('../pickers/SolePickerView') as typeof import('../pickers/SolePickerView');
  // Both ends are included: 15 to 365 makes 365 - 15 + 1 = 351 rows. A `max` below `min` makes an
  // empty list.
  const days = Array.from({ length: max - min + 1 }, (_, index) => ({ value: min + index, label: min + index }));
  // The start is clamped: with the default range, 400 starts at 365 and 3 starts at 15. The view
  // answers with a list, whose first value is the day.
  openSheet(screen, (closing) => (
    <SolePickerView
      data={days}
      initValue={Math.min(max, Math.max(min, defaultValue))}
      onOk={closing({ after: ([day]) => callback?.(Number(day)) })}
      onCancel={closing()}
    />
  ));
}

interface AddressOptions {
  /** The ids of province, city and county. */
  defaultValue?: readonly PickerValue[];
  /**
   * Gets at most three records, in the order province, city, county.
   */
  callback?: (chosen: PickerItem[]) => void;
}

/**
 * Provinces have no parent. Cities and counties carry the id of the region above them in
 * `parsentValue`, which ties a row to the column before.
 */
const addressColumns = (): PickerItem[][] => [
  regions.province.map(({ city_id, city_name }) => ({ value: city_id, label: city_name })),
  ...[regions.city, regions.county].map((list) =>
    list.map(({ city_id, city_name, parent_id }) => ({ value: city_id, label: city_name, parsentValue: parent_id })),
  ),
];

/** The chosen region of each column, up to the first column without a choice. */
function findRegions(columns: PickerItem[][], values: readonly PickerValue[]): PickerItem[] {
  // -1 means that every column has a value. For values `[7, undefined, 9]` it is 1, so only the
  // province is looked up and the 9 is ignored.
  const firstEmpty = columns.findIndex((_, index) => !values[index]);
  const chosen = firstEmpty < 0 ? columns : columns.slice(0, firstEmpty);
  return chosen.flatMap((column, index) => {
    // An id that isn't in its column is skipped, so the result can be shorter than the values. The
    // copy keeps a caller's changes away from the picker's rows.
    const region = column.find(({ value }) => isSameId(value, values[index]));
    return region ? [{ ...region }] : [];
  });
}

/** Province, city and county. */
export function showAddressPicker(screen: Screen, { defaultValue, callback }: AddressOptions = {}): void {
  // The picker and `onOk` share these columns, so the answer is looked up in the very rows that
  // were offered.
  const data = addressColumns();
  showPicker(screen, {
    title: '选择地区',
    cascade: true,
    initValue: defaultValue,
    data,
    onOk: (values) => callback?.(findRegions(data, values)),
  });
}
