import type { BaseController } from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';

/** The app's own pages say so when they have changed the timetable. */
export const TIMETABLE_CHANGED = 'EventEdifyTableDidChanged';

/** As long as the page is open. */
export function onTimetableChange(page: BaseController, handler: () => void): void {
  page.addEventListener(TIMETABLE_CHANGED, handler);
  const subscription = listenToHost('EdifyStatusChangedNotify', handler);
  page.mylisteners.EdifyStatusChangedNotify = subscription;
}
