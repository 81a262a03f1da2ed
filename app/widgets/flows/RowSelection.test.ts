/*
 * Checks `RowSelection` with plain numbers as ids: the order of choosing, choosing and clearing
 * all rows, and dropping rows that are gone.
 */
import { RowSelection } from './RowSelection';

test('all rows of a list are chosen, and again after another page has come', () => {
  const firstPage = [1, 2, 3];
  const twoPages = [...firstPage, 4, 5];
  let selected = new RowSelection().toggle(3).toggle(1);
  expect([selected.ids, selected.hasAll(firstPage)]).toEqual([[3, 1], false]);
  // 3 and 1 keep their places; only the missing 2 is added, at the end.
  selected = selected.toggleAll(firstPage);
  expect([selected.ids, selected.hasAll(firstPage), selected.hasAll(twoPages)]).toEqual([[3, 1, 2], true, false]);
  selected = selected.toggleAll(twoPages);
  expect(selected.ids).toEqual([3, 1, 2, 4, 5]);
  expect(selected.toggle(1).ids).toEqual([3, 2, 4, 5]);
  // All five rows are chosen by now, so the same call clears them.
  expect(selected.toggleAll(twoPages).ids).toEqual([]);
});

test('rows that are shown no more are chosen no more', () => {
  const selected = new RowSelection([3, 1]);
  expect([selected.among([1, 2]).ids, selected.among([]).ids]).toEqual([[1], []]);
  // Nothing was dropped, so the very same object must come back.
  expect(selected.among([1, 2, 3])).toBe(selected);
});

test('an empty list has nothing to choose, and what was chosen elsewhere stays', () => {
  const selected = new RowSelection([7]);
  expect([selected.hasAll([]), selected.toggleAll([]).ids]).toEqual([false, [7]]);
});
