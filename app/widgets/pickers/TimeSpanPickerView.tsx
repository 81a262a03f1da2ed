/*
 * Lets the user turn four wheels, hour and minute of a start and of an end, and reports both times
 * on confirmation. All four values live in one `Span` held by `useWheels`; `turn` makes the next
 * span from the turned rows, and the wheels' positions are derived from it. Nothing here compares
 * start with end.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Dotted } from '../common/Dotted';
import { closestIndex } from './closestIndex';
import { PickerSheet } from './PickerSheet';
import { type Turns, useWheels } from './useWheels';
import { Wheel } from './Wheel';
import { WheelRow } from './WheelRow';

export interface TimeRecord {
  hour: number;
  minute: number;
}

export interface TimeSpanPickerViewProps {
  /**
   * Hour and minute are filled in separately: `{ hour: 7 }` starts at 07:00.
   */
  startTime?: Partial<TimeRecord>;
  endTime?: Partial<TimeRecord>;
  /** The hour wheels begin at `initHour` and have `hourCount` rows. */
  hourCount?: number;
  /**
   * With the defaults the rows run from 5 to 5 + 18 - 1 = 22.
   */
  initHour?: number;
  /** The step of the minute wheels. */
  interval?: number;
  /** The screen checks order and length, and closes the sheet when it accepts them. */
  onEnterPress?: (startTime: TimeRecord, endTime: TimeRecord) => void;
  onCancelPress?: () => void;
}

/**
 * The order matters: even places are hours, odd ones minutes, and the two places of one time
 * differ only in the last bit. `valuesOf`, `turn` and the labels count on it.
 */
type Span = readonly [startHour: number, startMinute: number, endHour: number, endMinute: number];

const HEIGHT = 170;
const NAMES = ['开始时', '开始分', '结束时', '结束分'];
/**
 * Turns 5 into "05时".
 */
const withUnit = (unit: string) => (value: number) => String(value).padStart(2, '0') + unit;

/** Picks a start and an end time of day. */
export function TimeSpanPickerView(props: TimeSpanPickerViewProps) {
  const { startTime, endTime, hourCount = 18, initHour = 5, interval = 10 } = props;
  const screen = useHWContext();
  const hours = useMemo(() => Array.from({ length: hourCount }, (_, row) => initHour + row), [hourCount, initHour]);
  // Rounded up so that no step below 60 is lost: 10 gives six rows, 0 to 50, and 25 gives three,
  // 0, 25 and 50.
  const minutes = useMemo(
    () => Array.from({ length: Math.ceil(60 / interval) }, (_, row) => row * interval),
    [interval],
  );
  const labels = useMemo(() => [hours.map(withUnit('时')), minutes.map(withUnit('分'))] as const, [hours, minutes]);
  const valuesOf = (column: number): number[] => (column % 2 === 0 ? hours : minutes);

  // Taken as given, even between two rows: a start of 07:04 stays 07:04 here although the wheels
  // have no such minute.
  const firstSpan: Span = [startTime?.hour ?? 5, startTime?.minute ?? 0, endTime?.hour ?? 8, endTime?.minute ?? 0];
  /** A time that was turned is the one that both of its wheels show. */
  const turn = (span: Span, turns: Turns): Span =>
    span.map((value, column) => {
      const values = valuesOf(column);
      // `column ^ 1` is the other wheel of the same time (0 and 1, 2 and 3). If a start of 07:04
      // has its hour turned to row 3, the hour becomes 8 and the minute takes the value of the row
      // it is shown on, while the end time stays untouched.
      const isTouched = turns[column] !== undefined || turns[column ^ 1] !== undefined;
      // A turned wheel gives its row; its partner has none, so its row is looked up from the
      // value. Without a turn the exact value remains, and confirming at once reports it
      // unrounded.
      return isTouched ? (values[turns[column] ?? closestIndex(values, value)] as number) : value;
    }) as unknown as Span;
  const { choice, current, wheel } = useWheels(firstSpan, turn);

  // Reads the span at the press and splits it into two records, in the order of `Span`.
  const confirm = (): void => {
    const [startHour, startMinute, endHour, endMinute] = current();
    props.onEnterPress?.({ hour: startHour, minute: startMinute }, { hour: endHour, minute: endMinute });
  };

  // The 30 is the gap between the pairs, the 50 is 25 at either side; the rest is shared by four
  // wheels.
  const width = Math.floor((screen.width - G_PD_WIDTH(30) - G_PD_WIDTH(50)) / 4);
  // The row is looked up from the value at each drawing, because a value that wasn't turned may
  // lie between the rows.
  const renderWheel = (column: 0 | 1 | 2 | 3) => (
    <Wheel
      name={NAMES[column] ?? ''}
      labels={labels[column % 2 === 0 ? 0 : 1]}
      index={closestIndex(valuesOf(column), choice[column])}
      width={width}
      height={HEIGHT}
      {...wheel(column)}
    />
  );
  return (
    <PickerSheet hasHairline={false} confirmStyle={styles.confirm} onCancel={props.onCancelPress} onConfirm={confirm}>
      <View style={styles.captions}>
        <Text style={styles.caption}>开始时间</Text>
        <View style={[styles.ring, { borderColor: '#74D95F' }]} />
        <Dotted style={styles.line} color={ViewProps.COLOR_WEAK_TEXT} />
        <View style={[styles.ring, { borderColor: '#FF7040' }]} />
        <Text style={styles.caption}>结束时间</Text>
      </View>
      <View style={styles.wheels}>
        <WheelRow height={HEIGHT}>
          {renderWheel(0)}
          {renderWheel(1)}
        </WheelRow>
        <WheelRow height={HEIGHT} style={styles.end}>
          {renderWheel(2)}
          {renderWheel(3)}
        </WheelRow>
      </View>
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  confirm: { fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  captions: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    paddingHorizontal: G_PD_WIDTH(25),
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  caption: { flex: 1, fontSize: 15, textAlign: 'center', color: ViewProps.COLOR_TITLE },
  ring: { width: 10, height: 10, borderWidth: 2, borderRadius: 5 },
  line: { width: 44, height: 1 },
  wheels: { flexDirection: 'row', marginTop: 8, marginBottom: 24, marginLeft: G_PD_WIDTH(25) },
  end: { marginLeft: G_PD_WIDTH(30) },
});
