import dayjs from 'dayjs';
import { AppState } from 'react-native';
import { uptime } from '../utils/uptime';
import { deviceTime } from '../utils/zones';
import { tellPages } from './pageNews';

/** What a page shows of a device, such as the time left today, may be wrong after so long. */
const LONG_AWAY_MS = 2 * 60_000;

const findToday = (): string => dayjs(deviceTime()).format('YYYY-MM-DD');

function untilMidnight(): number {
  const now = dayjs(deviceTime());
  return now.add(1, 'day').startOf('day').diff(now);
}

let stop: (() => void) | undefined;

/**
 * Pages may stay open over midnight. While the phone sleeps timers stand still, and its clock may be set. Who comes back
 * after some minutes sees what is true now; without a network what was shown stays.
 */
export function followDays(): void {
  stop?.();
  let day = findToday();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let leftAt: number | undefined;
  const look = (): void => {
    clearTimeout(timer);
    timer = setTimeout(look, untilMidnight());
    if (findToday() === day) return;
    day = findToday();
    tellPages('newDay');
  };
  look();
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt = uptime();
    if (state !== 'active') return;
    look();
    if (leftAt !== undefined && uptime() - leftAt >= LONG_AWAY_MS) tellPages('doubt');
    leftAt = undefined;
  });
  stop = () => {
    clearTimeout(timer);
    appState.remove();
  };
}
