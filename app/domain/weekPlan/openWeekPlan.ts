import { type BaseController, DJumpManager } from '@/framework';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';

const WEEK_PLAN = 'SchedulePlanList';

/**
 * Where every addition ends: the plan as it is now, with nothing of the way there behind it. A parent who has gone back
 * meanwhile stays where they are, as does one who reads what the host has opened over the way there.
 */
export function openWeekPlan(page: BaseController): void {
  if (!page.controllerIsActive) return;
  if (!page.isOnTopOfWay) {
    page.closeWay();
    return;
  }
  const jump = { code: WEEK_PLAN, params: { isClearAllEntries: true } };
  if (isAndroidHost()) {
    void DJumpManager.doJump(jump, page);
    return;
  }
  VLKNativePlugin.clearAllEntryPages();
  VLKNativePlugin.doOpenEntryController(WEEK_PLAN, jump);
}
