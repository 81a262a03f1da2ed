import { DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';

/** After every change of the plan: the device fetches it anew, and the pages that show it do, too. */
export function announcePlan(): void {
  VLKNativePlugin.setStudyPlanNeedRefresh();
  DApplication.emit(AppEventNames.AFTER_BIND_REFRESH, {});
}
