import { DApplication } from '@/framework';
import type { Screen } from '../facade/overlays';
import { pickTimeOfDay } from './pickTimeOfDay';

interface DurationOptions {
  title?: string;
  /** In seconds, as the answer. */
  value?: number | null;
  /** The toast for 0 hours and 0 minutes, which then answer nothing. */
  refuseZero?: string;
}

/**
 * A length of time below a day, in hours and minutes. Answers nothing when the user leaves.
 *
 *     const seconds = await pickDuration(this, { title: '每日使用时长', value: 5400, refuseZero: '使用时长不能为0' });
 */
export async function pickDuration(
  screen: Screen,
  { title, value, refuseZero }: DurationOptions,
): Promise<number | undefined> {
  const seconds = await pickTimeOfDay(screen, { title, value });
  if (seconds !== 0 || !refuseZero) return seconds;
  DApplication.showToast(refuseZero);
  return undefined;
}
