/*
 * Checks the charts' scales as plain functions and the knowledge rings as they are rendered, by
 * their accessibility labels.
 */
import { render, screen } from '@testing-library/react-native';
import { startSimulator } from '~simulator/testing/openScreen';
import { MemoryUnitEntity } from '../records/MemoryUnitEntity';
import { columnScale, rowScale } from './chartScale';
import { KnowledgeTypes } from './KnowledgeTypes';

// Three zeros still give a top of 20, so the labels stay apart.
test.each([
  [[0, 0, 0], [0, 5, 10, 15, 20], 0],
  [[40, 20], [0, 15, 30, 45, 60], 30],
])('columns of %j have a scale with room above them', (values, labels, average) => {
  expect(columnScale(values)).toEqual({ top: labels[4], labels, average });
});

test.each([
  [[1, 2, 3], [0, 1, 2, 3, 4], 2],
  [[5], [0, 1.25, 2.5, 3.75, 5], 5],
])('rows of %j have a scale as long as the longest', (values, labels, average) => {
  expect(rowScale(values)).toEqual({ top: labels[4], labels, average });
});

test('a kind of knowledge takes its share of what was learned and repeated', async () => {
  startSimulator();
  const unit = (typeTitle: string, ...values: number[]) =>
    MemoryUnitEntity.entityWithObject({ typeTitle, items: values.map((value) => ({ name: '新学', value })) });
  // The pairs weigh 29, 0 and 71, which makes 100 in all; the lone 9 would change every percentage
  // if it counted.
  const details = [unit('单词', 9, 20), unit('拼写', 9), unit('字母', 0, 0), unit('成语', 31, 40)];
  await render(<KnowledgeTypes details={details} ringSize={80} tint="20" />);
  // The percent sign at the end picks out the rings among all labels.
  const rings = screen.getAllByLabelText(/%$/).map((ring) => ring.props.accessibilityLabel as string);
  expect(rings).toEqual(['单词 29%', '拼写 0%', '字母 0%', '成语 71%']);
  // Here nothing has any weight, and no ring at all is expected instead of rings with 0%.
  await screen.rerender(<KnowledgeTypes details={[unit('拼写', 9), unit('字母')]} ringSize={80} tint="20" />);
  expect(screen.queryByLabelText(/%$/)).toBeNull();
});
