import { fireEvent, type screen } from '@testing-library/react-native';
import { settle } from './openScreen';

/**
 * Writes a word as Chinese keyboards do: its letters stand in the field until the word is chosen, and the phone counts
 * them for the field's limit. A field that changes them meanwhile breaks the word off.
 */
export async function writeWord(
  findField: () => ReturnType<typeof screen.getByLabelText>,
  letters: string,
  word: string,
): Promise<void> {
  const { value = '', maxLength = Number.POSITIVE_INFINITY } = findField().props as {
    value?: string;
    maxLength?: number;
  };
  for (let count = 1; count <= letters.length; count++) {
    const typed = value + letters.slice(0, count);
    if (typed.length > maxLength) return;
    await settle(() => fireEvent.changeText(findField(), typed));
    if (findField().props.value !== typed) return;
  }
  await settle(() => fireEvent.changeText(findField(), value + word));
}
