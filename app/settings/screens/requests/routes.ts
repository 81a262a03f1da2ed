import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child asks for. */
export const requestRoutes = defineRoutes({
  SettingAppUserApply: () => import('./appUserApply/SettingAppUserApplyController'),
  SettingChildLockApply: () => import('./switchRequests/SettingChildLockApplyController'),
  SettingEyeProtectionApply: () => import('./switchRequests/SettingEyeProtectionApplyController'),
  SettingResourceSwitchApply: () => import('./switchRequests/SettingResourceSwitchApplyController'),
  SettingSearchApply: () => import('./switchRequests/SettingSearchApplyController'),
});
