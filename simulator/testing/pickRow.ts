import { fireEvent, screen } from '@testing-library/react-native';
import { settle, tap } from './openScreen';

/** Opens the picker of a row, turns its first wheel by some steps and takes what it shows. */
export async function pickRow(row: string, steps = 0, title = row): Promise<void> {
  await tap(row);
  const nativeEvent = { actionName: steps < 0 ? 'decrement' : 'increment' };
  for (let step = 0; step < Math.abs(steps); step++) {
    await settle(() => fireEvent(screen.getByLabelText(`${title}第1列`), 'accessibilityAction', { nativeEvent }));
  }
  await tap('确定');
}
