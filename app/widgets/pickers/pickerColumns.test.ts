/*
 * Checks which values a picker answers for a given choice and given turns, and at which row a
 * wheel starts. `confirmed` plays a picker's confirm over one set of regions: turns go through
 * `turnColumns` first, then `chosenValues` reads one value per shown column.
 */
import { closestIndex } from './closestIndex';
import { chosenValues, type PickerChoice, type PickerItem, turnColumns } from './pickerColumns';
import type { Turns } from './useWheels';

const item = (value: number, parsentValue?: string): PickerItem => ({ value, label: `${value}`, parsentValue });
/**
 * Region 3 has no children, so choosing it leaves one column; 12 has two counties, so a county
 * that starts anew can be told from one that was kept.
 */
const regions = [
  [item(1), item(2), item(3)],
  [item(11, '1'), item(12, '1'), item(21, '2')],
  [item(111, '11'), item(121, '12'), item(122, '12'), item(211, '21')],
];

function confirmed(choice: PickerChoice, turns: Turns = [], cascade = true) {
  // Without turns the choice skips `turnColumns`, as in `useWheels`. That is why an unknown 999
  // survives untouched.
  const chosen = turns.length > 0 ? turnColumns(regions, cascade, choice, turns) : choice;
  return chosenValues(regions, cascade, chosen);
}

test.each<[title: string, choice: PickerChoice, turns: Turns, values: (string | number)[]]>([
  ['nothing chosen gives the first of each column', [], [], [1, 11, 111]],
  ['texts stay texts and find their children', ['1', '12'], [], ['1', '12', 121]],
  ['another province starts its cities and counties anew', [1, 12, 122], [1], [2, 21, 211]],
  ['another city keeps the province', [1, 11, 111], [undefined, 1], [1, 12, 121]],
  ['a city turned before any province was', [], [undefined, 1], [1, 12, 121]],
  ['province and city moving together: the city belonged to the old province', [1, 11, 111], [1, 1], [2, 21, 211]],
  ['a province without cities shows one column', [1, 12, 122], [2], [3]],
  ['an unknown province gives the one shown, with its own city and county', [0, 21, 211], [], [1, 12, 122]],
  ['an unknown county stays while nobody turns it', [1, 12, 999], [], [1, 12, 999]],
  ['an unknown province turns to the one shown, with its cities', [0, 11], [undefined, 1], [1, 12, 121]],
])('cascade: %s', (_title, choice, turns, values) => expect(confirmed(choice, turns)).toEqual(values));

test('columns that do not depend on each other turn alone, and answer what they show', () => {
  // Row 2 of the first column is 3. The untouched texts come back as the items' own numbers.
  expect(confirmed(['2', '12', '122'], [2], false)).toEqual([3, 12, 122]);
  // 9 is nearest to 3 and 13 to 12; row 1 of the last column is 121.
  expect(confirmed([9, 13, 111], [undefined, undefined, 1], false)).toEqual([3, 12, 121]);
});

test.each([
  [['10', '20', '30'], 20, 1],
  [[10, 20, 30], '63', 2],
  [[10, 20, 30], -5, 0],
  [['on', 'off'], 'off', 1],
  [['on', 'off'], 'unknown', 0],
  [[10, 20], undefined, 0],
  [[], 1, 0],
])('in %j the value %j starts at row %i', (values, value, row) => expect(closestIndex(values, value)).toBe(row));
