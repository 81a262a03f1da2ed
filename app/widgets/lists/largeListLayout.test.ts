/*
 * Checks the two layouts with numbers as rows, each number being its own height, so that the
 * expected offsets can be added up by hand.
 */
import { placeColumns, placeSections } from './largeListLayout';

test('sections and their rows stand below one another', () => {
  // The empty section still gets its header at 35, so the next one starts at 40.
  const lines = placeSections(
    [{ items: [10, 20] }, { items: [] }, { items: [30] }],
    ({ rowData }) => rowData,
    () => 5,
  );
  expect(lines.map(({ offset, height, headerOf }) => [offset, height, headerOf])).toEqual([
    [0, 5, 0],
    [5, 10, undefined],
    [15, 20, undefined],
    [35, 5, 1],
    [40, 5, 2],
    [45, 30, undefined],
  ]);
});

test.each([
  ['equal heights make lines', [10, 10, 10, 10, 10], [[0, 1], [2, 3], [4]]],
  ['the shortest column is next', [30, 10, 10, 10, 10], [[0, 1, 2, 3], [4]]],
  ['nothing to show', [], []],
])('%s', (_name, heights, expected) => {
  // For 30, 10, 10, 10, 10 the second column takes rows 1 to 3 and reaches 30 as well; row 4 then
  // begins the second line.
  const lines = placeColumns(heights, 2, ({ rowData }) => rowData);
  expect(lines.map(({ rows }) => rows.map(({ row }) => row))).toEqual(expected);
  const end = Math.max(
    0,
    ...lines.flatMap(({ offset, rows }) => rows.map(({ top = 0, height }) => offset + top + height)),
  );
  expect(lines.reduce((sum, { height }) => sum + height, 0)).toBe(end);
});
