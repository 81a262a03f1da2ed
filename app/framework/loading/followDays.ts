import dayjs from 'dayjs';
import { AppState } from 'react-native';
import { tellPages, writes } from './pageNews';

const findToday = (): string => dayjs().format('YYYY-MM-DD');

let stop: (() => void) | undefined;

/** Pages may stay open over midnight. While the phone sleeps timers stand still, and its clock may be set. */
export function followDays(): void {
  stop?.();
  let day = findToday();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = (): void => {
    clearTimeout(timer);
    timer = setTimeout(look, dayjs().add(1, 'day').startOf('day').diff());
    if (findToday() === day) return;
    day = findToday();
    // Another day may have nothing of what this one had.
    writes.count += 1;
    tellPages('newDay');
  };
  look();
  const appState = AppState.addEventListener('change', (state) => state === 'active' && look());
  stop = () => {
    clearTimeout(timer);
    appState.remove();
  };
}
