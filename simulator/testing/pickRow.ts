import { fireEvent, screen } from '@testing-library/react-native';
import { tap, touch } from './openScreen';

/** Turns a wheel, or moves a row of a list that is sorted, by so many places. */
export async function moveBy(name: string, places: number): Promise<void> {
  const nativeEvent = { actionName: places < 0 ? 'decrement' : 'increment' };
  for (let place = 0; place < Math.abs(places); place++)
    await touch(fireEvent(screen.getByLabelText(name), 'accessibilityAction', { nativeEvent }));
}

/** Opens the picker of a row, turns its first wheel by some steps and takes what it shows. */
export async function pickRow(row: string, steps = 0, title = row): Promise<void> {
  await tap(row);
  await moveBy(`${title}第1列`, steps);
  await tap('确定');
}
