/*
 * Names the demo pages and imports each when its entry is called.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What setting pages are made of. */
export const demoRoutes = defineRoutes({
  ApiTestDemo: () => import('./apiTestDemo/ApiTestDemoController'),
  // Renames the export to the code followed by Controller, the pattern that the other entries'
  // modules already keep.
  BaseSetting: async () => ({
    BaseSettingController: (await import('./baseSetting/BaseSettingSamplesController')).BaseSettingSamplesController,
  }),
  SettingDemo: () => import('./settingDemo/SettingDemoController'),
});
