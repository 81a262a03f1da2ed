import type { Screen } from '../facade/overlays';
import { closestIndex } from './closestIndex';
import type { Refuse } from './openPicker';
import { pickRows } from './pickRows';
import { joinSeconds, keepEndOfDay, LAST_MINUTE, splitSeconds } from './timeOfDay';

export interface TimeOfDayOptions {
  title?: string;
  /** In seconds after midnight, as the answer. Midnight when there is none yet. */
  value?: number | null;
  minuteStep?: number;
  /** The hours on offer, in their order. */
  hours?: readonly number[];
  refuse?: Refuse<number>;
}

const upTo = (end: number, step = 1): number[] => Array.from({ length: Math.ceil(end / step) }, (_, row) => row * step);

const wheel = (values: readonly number[], value: number, unit: string) => ({
  labels: values.map((number) => `${number}${unit}`),
  row: closestIndex(values, value),
});

/**
 * A time of day. Answers nothing when the user leaves.
 *
 *     const start = await pickTimeOfDay(this, {
 *       title: '开始时间',
 *       value: period.from,
 *       refuse: (seconds) => seconds > period.to && '开始时间不能大于结束时间',
 *     });
 */
export async function pickTimeOfDay(
  screen: Screen,
  { title, value, minuteStep, hours = upTo(24), refuse }: TimeOfDayOptions,
): Promise<number | undefined> {
  const minutes = upTo(60, minuteStep);
  const { hour, minute } = splitSeconds(Math.min(Math.max(0, value ?? 0), LAST_MINUTE));
  const read = ([hourRow, minuteRow]: number[]): number => {
    const time = { hour: hours[hourRow as number] as number, minute: minutes[minuteRow as number] as number };
    return keepEndOfDay(joinSeconds(time), value ?? 0);
  };

  const wheels = [wheel(hours, hour, '时'), wheel(minutes, minute, '分')];
  const rows = await pickRows(screen, title, wheels, refuse && ((chosen) => refuse(read(chosen))));
  return rows && read(rows);
}
