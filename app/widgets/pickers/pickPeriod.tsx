import type { Screen } from '../facade/overlays';
import { openPicker, type Refuse } from './openPicker';
import type { TimeRecord } from './TimeSpanPickerView';
import { joinSeconds, keepEndOfDay, LAST_MINUTE, splitSeconds } from './timeOfDay';

/** From when to when, in seconds after midnight. */
export type Period = readonly [start: number, end: number];

interface PeriodOptions {
  value: Period;
  /** Nothing is refused by itself, not even an end before the start. */
  refuse?: Refuse<Period>;
}

const toTime = (seconds: number): TimeRecord => splitSeconds(Math.min(Math.max(0, seconds), LAST_MINUTE));

/**
 * A period of the day, to the minute. Answers nothing when the user leaves.
 *
 *     const period = await pickPeriod(this, {
 *       value: [8 * 3600, 10 * 3600],
 *       refuse: ([start, end]) => end <= start && '结束时间不能早于开始时间',
 *     });
 */
export function pickPeriod(
  screen: Screen,
  { value: [start, end], refuse }: PeriodOptions,
): Promise<Period | undefined> {
  const { TimeSpanPickerView } = require('./TimeSpanPickerView') as typeof import('./TimeSpanPickerView');
  return openPicker(screen, refuse, ({ onAnswer, onCancel }) => (
    <TimeSpanPickerView
      hourCount={24}
      initHour={0}
      interval={1}
      startTime={toTime(start)}
      endTime={toTime(end)}
      onEnterPress={(...times) => onAnswer([joinSeconds(times[0]), keepEndOfDay(joinSeconds(times[1]), end)])}
      onCancelPress={onCancel}
    />
  ));
}
