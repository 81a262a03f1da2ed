import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the device sounds like, and its player. */
export const soundRoutes = defineRoutes({
  SettingProtectEar: () => import('./protectEar/SettingProtectEarController'),
  SettingProtectEarAdd: () => import('./protectEar/SettingProtectEarAddController'),
  SettingProtectVoiceLevel: () => import('./protectEar/SettingProtectVoiceLevelController'),
});
