/*
 * Ties the names under which request pages are opened to controllers that are imported when a page
 * is needed. The tests and other callers use these exact names, so the spelling,
 * SettingWholePeroidApply included, has to change everywhere or not at all.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child asks for. */
export const requestRoutes = defineRoutes({
  SettingAppUserApply: () => import('./limitRequests/SettingAppUserApplyController'),
  SettingVideoApply: () => import('./limitRequests/SettingVideoApplyController'),
  SettingWholePeroidApply: () => import('./limitRequests/SettingWholePeroidApplyController'),
  SettingWholeDurationApply: () => import('./wholeDuration/SettingWholeDurationApplyController'),
  SettingChildLockApply: () => import('./switchRequests/SettingChildLockApplyController'),
  SettingEyeProtectionApply: () => import('./switchRequests/SettingEyeProtectionApplyController'),
  SettingResourceSwitchApply: () => import('./switchRequests/SettingResourceSwitchApplyController'),
  SettingSearchApply: () => import('./switchRequests/SettingSearchApplyController'),
});
