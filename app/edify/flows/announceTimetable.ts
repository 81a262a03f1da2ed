import { TIMETABLE_CHANGED } from '@/domain/weekPlan/onTimetableChange';
import { DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';

/** After every change of what a course plays, or when: the device fetches its plan anew, and so do the pages. */
export function announceTimetable(): void {
  VLKNativePlugin.setStudyPlanNeedRefresh();
  DApplication.emit(TIMETABLE_CHANGED);
  DApplication.emit(AppEventNames.AFTER_BIND_REFRESH, {});
}
