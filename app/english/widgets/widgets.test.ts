/*
 * Checks the charts' scales and the shares of knowledge with plain numbers, without rendering.
 */
import { MemoryUnitEntity } from '../records/EnglishEntities';
import { columnScale, rowScale } from './chartScale';
import { shareKnowledge } from './shareKnowledge';

// A highest value of 40 is already a multiple of 20 and still gets a further step, to 60.
test.each([
  [[0, 0, 0], [0, 5, 10, 15, 20], 0],
  [[40, 20], [0, 15, 30, 45, 60], 30],
])('columns of %j have a scale with room above them', (values, labels, average) => {
  expect(columnScale(values)).toEqual({ top: labels[4], labels, average });
});

// The longest row of 3 is raised to the smallest scale, 4.
test.each([
  [[1, 2, 3], [0, 1, 2, 3, 4], 2],
  [[5], [0, 1.25, 2.5, 3.75, 5], 5],
])('rows of %j have a scale as long as the longest', (values, labels, average) => {
  expect(rowScale(values)).toEqual({ top: labels[4], labels, average });
});

test('a kind of knowledge takes its share of what was learned and repeated', () => {
  const unit = (...values: number[]) =>
    MemoryUnitEntity.entityWithObject({ items: values.map((value) => ({ name: '新学', value })) });
  const shares = (units: MemoryUnitEntity[]) => shareKnowledge(units).map(({ share }) => share);
  // The blocks weigh 3, 0, 0 and 9, so the total is 12; the single 9 isn't a pair and adds
  // nothing.
  expect(shares([unit(1, 2), unit(9), unit(0, 0), unit(4, 5)])).toEqual([0.25, 0, 0, 0.75]);
  expect(shares([unit(9), unit()])).toEqual([0, 0]);
});
