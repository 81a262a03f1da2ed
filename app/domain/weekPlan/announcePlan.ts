import { DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { TIMETABLE_CHANGED } from './onTimetableChange';

/**
 * After every change of the plan, its courses and alarms, and what they play: the device fetches it anew, and the pages
 * that show some of it do, too.
 */
export function announcePlan(): void {
  VLKNativePlugin.setStudyPlanNeedRefresh();
  DApplication.emit(TIMETABLE_CHANGED);
  DApplication.emit(AppEventNames.AFTER_BIND_REFRESH, {});
}
