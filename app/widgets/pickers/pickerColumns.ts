import { closestIndex } from './closestIndex';
import type { Turns } from './useWheels';

export type PickerValue = string | number;

export interface PickerItem {
  /** What the picker answers. */
  value: PickerValue;
  label: string | number;
  /** Where columns depend on each other: the value of the item's parent in the column before. */
  parsentValue?: PickerValue;
}

export type PickerColumns = readonly (readonly PickerItem[])[];
/** One value for each column, or none where nothing was chosen yet. */
export type PickerChoice = readonly (PickerValue | null | undefined)[];

const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);
const isChosen = (value: PickerChoice[number]): value is PickerValue =>
  value !== undefined && value !== null && value !== '';

/** The row that a wheel shows for a value: its own, or the nearest where the column doesn't have it. */
export const shownRow = (column: readonly PickerItem[], chosen: PickerChoice[number]): number =>
  isChosen(chosen)
    ? closestIndex(
        column.map(({ value }) => value),
        chosen,
      )
    : 0;

const shownValue = (column: readonly PickerItem[], chosen: PickerChoice[number]): PickerValue =>
  column[shownRow(column, chosen)]?.value ?? '';

/** In a cascade each column holds the children of what is chosen before it, up to the first that has none. */
export function pickerColumns(data: PickerColumns, cascade: boolean, choice: PickerChoice): PickerColumns {
  if (!cascade) return data;
  const columns: (readonly PickerItem[])[] = [];
  for (const [index, items] of data.entries()) {
    const before = columns[index - 1];
    const parent = before && shownValue(before, choice[index - 1]);
    const column = before ? items.filter(({ parsentValue }) => isSame(parsentValue, parent)) : items;
    if (column.length === 0) break;
    columns.push(column);
  }
  return columns;
}

/**
 * One value for every column shown. A value that was given and not touched stays as it is, unless the columns behind it
 * belong to another one.
 */
export function chosenValues(data: PickerColumns, cascade: boolean, choice: PickerChoice): PickerValue[] {
  const shown = pickerColumns(data, cascade, choice).map((column, index) => shownValue(column, choice[index]));
  const given = shown.map((value, index) => {
    const chosen = choice[index];
    return isChosen(chosen) ? chosen : value;
  });
  const hasOtherParent = cascade && shown.slice(0, -1).some((value, index) => !isSame(value, given[index]));
  return hasOtherParent ? shown : given;
}

/**
 * What all wheels show after some of them were turned; in a cascade the columns behind the first new value start
 * anew.
 */
export function turnColumns(data: PickerColumns, cascade: boolean, choice: PickerChoice, turns: Turns): PickerChoice {
  const columns = pickerColumns(data, cascade, choice);
  const before = columns.map((column, index) => shownValue(column, choice[index]));
  const turned = columns.map((column, index) => column[turns[index] ?? -1]?.value ?? (before[index] as PickerValue));
  const firstNew = turned.findIndex((value, index) => !isSame(value, before[index]));
  return cascade && firstNew >= 0 ? turned.slice(0, firstNew + 1) : turned;
}
