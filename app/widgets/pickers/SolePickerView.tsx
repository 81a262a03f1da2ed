/*
 * Wraps one list and one value as the single column of a `NumberPicker`; `onOk` therefore still
 * gets an array, with the value at its start.
 */
import { NumberPicker } from './NumberPicker';
import type { PickerItem, PickerValue } from './pickerColumns';

interface SolePickerViewProps {
  data: readonly PickerItem[];
  initValue?: PickerValue;
  title?: string;
  onOk?: (values: PickerValue[]) => void;
  onCancel?: () => void;
}

/** Picks one value from a single column. */
export function SolePickerView({ data, initValue, ...props }: SolePickerViewProps) {
  return <NumberPicker {...props} data={[data]} initValue={[initValue]} />;
}
