import type { Screen } from '../facade/overlays';
import { pickChoice } from './pickChoice';

interface NumberOptions {
  title?: string;
  from: number;
  to: number;
  step?: number;
  /** Stands behind each number, such as "分钟". */
  unit?: string;
  /** One outside the range starts at the nearest. */
  value?: number | string | null;
}

/**
 * A whole number from a range. Answers nothing when the user leaves.
 *
 *     const minutes = await pickNumber(this, { title: '使用时长', from: 15, to: 45, unit: '分钟', value: 30 });
 */
export function pickNumber(
  screen: Screen,
  { title, from, to, step = 1, unit = '', value }: NumberOptions,
): Promise<number | undefined> {
  const count = Math.max(0, Math.floor((to - from) / step)) + 1;
  const numbers = Array.from({ length: count }, (_, row) => from + row * step);
  const choices = numbers.map((number) => ({ value: number, label: `${number}${unit}` }));
  return pickChoice(screen, { title, choices, value });
}
