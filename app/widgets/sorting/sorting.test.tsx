/*
 * Drags rows of an example screen with a simulated gesture, or steps them with a screen reader's
 * action, and checks the numbers the rows then show from the top. Each test opens the screen anew,
 * with row 1 keeping its place.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';
import { PRESS_ON_ROWS } from './DragArea';

const ROW_HEIGHT = 72;

const numbers = () =>
  screen
    .getAllByText(/^\d+\. /)
    .slice(0, 6)
    .map(({ props }) => Number.parseInt(props.children as string, 10));

beforeEach(() => openScreen('Example', { group: 'lists', sample: '拖动排序' }));

// The drag up by 9 ends far above the list: its place is clamped to 0, and since that row is
// fixed, pushed back to 1.
test.each([
  ['down, and the rows between make way', 1, 2, [1, 3, 4, 2, 5, 6]],
  ['up, as far as the row that keeps its place', 3, -9, [1, 4, 2, 3, 5, 6]],
  ['nowhere when it is let go where it was', 2, 0, [1, 2, 3, 4, 5, 6]],
  ['nowhere when it is the one that keeps its place', 0, 3, [1, 2, 3, 4, 5, 6]],
])('a row is dragged %s', async (_, from, by, expected) => {
  const finger = createGestureController(PRESS_ON_ROWS);
  const y = (from + 0.5) * ROW_HEIGHT;
  const at = (moved: number) => ({ y: y + moved * ROW_HEIGHT, absoluteY: 100 + y + moved * ROW_HEIGHT });
  await settle(() => {
    finger.begin(at(0));
    finger.activate(at(0));
  });
  await settle(() => finger.update(at(by)));
  await settle(() => finger.end(at(by)));
  // Outlasts the 150 ms slide that follows a drop.
  await wait(500);
  expect(numbers()).toEqual(expected);
});

test('a screen reader moves a row by its handle', async () => {
  const lift = { nativeEvent: { actionName: 'decrement' } };
  await settle(() => fireEvent(screen.getByLabelText(/^3\. .* 排序$/), 'accessibilityAction', lift));
  // Row 3 now stands right below the fixed row, so this second step finds no place and changes
  // nothing.
  await settle(() => fireEvent(screen.getByLabelText(/^3\. .* 排序$/), 'accessibilityAction', lift));
  expect([numbers(), screen.queryByLabelText(/^1\. .* 排序$/)]).toEqual([[1, 3, 2, 4, 5, 6], null]);
});
