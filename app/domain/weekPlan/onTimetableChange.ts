import type { BaseController } from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';

/** The app's own pages say so when they have changed the timetable. */
export const TIMETABLE_CHANGED = 'EventEdifyTableDidChanged';

/** A page above has taken lessons out of the week that a course is being fitted into. */
export const LOCAL_TABLE_CHANGED = 'EventLocalEdifyTableDidChanged';

/** As long as the page is open. */
export function onTimetableChange(page: BaseController, handler: () => void): void {
  page.addEventListener(TIMETABLE_CHANGED, handler);
  page.endWithScreen(listenToHost('EdifyStatusChangedNotify', handler));
}

/** For pages that show some of it: after a change, and on a new day, they read it again as soon as they are seen. */
export function refreshAfterChange(page: BaseController, refresh: () => void): void {
  const noteChange = reloadOnReturn(page, refresh);
  onTimetableChange(page, noteChange);
  page.on('newDay', noteChange);
}
