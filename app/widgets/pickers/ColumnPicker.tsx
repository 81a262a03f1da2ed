/*
 * Shows one wheel per column and hands the chosen values to `onOk`. `useWheels` holds the choice
 * and passes turned rows to `turnColumns`, which works out the next choice; labels and row numbers
 * are then derived from that choice, so the wheels keep no values of their own here.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHWContext } from '@/framework';
import { PickerSheet } from './PickerSheet';
import {
  chosenValues,
  type PickerChoice,
  type PickerColumns,
  type PickerValue,
  pickerColumns,
  shownRow,
  turnColumns,
} from './pickerColumns';
import { useWheels } from './useWheels';
import { Wheel } from './Wheel';
import { WheelRow } from './WheelRow';

export interface ColumnPickerProps {
  data: PickerColumns;
  /** The values shown first, one for each column. */
  initValue?: PickerChoice;
  title?: string;
  onOk?: (values: PickerValue[]) => void;
  onCancel?: () => void;
}

type SheetProps = Partial<Omit<Parameters<typeof PickerSheet>[0], 'onConfirm' | 'onCancel' | 'children' | 'title'>>;

interface Props extends ColumnPickerProps {
  cascade?: boolean;
  sheet?: SheetProps;
  /** Between the header and the wheels. */
  caption?: ReactNode;
}

const HEIGHT = 200;
const SIDE_MARGIN = 12;
/**
 * One shared array, so that a missing `initValue` is the same object at every drawing.
 */
const NOTHING: PickerChoice = [];

/** A wheel for each column of items. */
export function ColumnPicker({ cascade = false, initValue, title, onOk, onCancel, sheet, caption, ...props }: Props) {
  // Kept from the first drawing: later `data` is ignored. Callers such as `SolePickerView` build a
  // new outer array each time, which would otherwise make the memo below work again at every
  // drawing.
  const [data] = useState(props.data);
  const screen = useHWContext();
  const { choice, current, wheel } = useWheels(initValue ?? NOTHING, (shown: PickerChoice, turns) =>
    turnColumns(data, cascade, shown, turns),
  );
  // Depends on `choice` as well as the data, since in a cascade the choice decides which items the
  // columns have.
  const wheels = useMemo(() => {
    const columns = pickerColumns(data, cascade, choice);
    return columns.map((items, column) => ({
      labels: items.map(({ label }) => String(label)),
      index: shownRow(items, choice[column]),
    }));
  }, [data, cascade, choice]);

  // Asks `current()` at the press instead of taking the `choice` that this drawing was made with.
  const confirm = (): void => onOk?.(chosenValues(data, cascade, current()));
  // On a screen 375 wide three columns get (375 - 24) / 3 = 117 each. The 1 keeps an empty list of
  // columns from dividing by zero.
  const width = Math.floor((screen.width - 2 * SIDE_MARGIN) / Math.max(1, wheels.length));
  return (
    <PickerSheet {...sheet} title={title} onCancel={onCancel} onConfirm={confirm}>
      {caption}
      <WheelRow height={HEIGHT} style={styles.wheels}>
        {wheels.map(({ labels, index }, column) => (
          <Wheel
            key={column}
            name={`${title ?? ''}第${column + 1}列`}
            labels={labels}
            index={index}
            width={width}
            height={HEIGHT}
            {...wheel(column)}
          />
        ))}
      </WheelRow>
      <View style={styles.bottom} />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  wheels: { marginHorizontal: SIDE_MARGIN, marginTop: 8 },
  bottom: { height: 12 },
});
