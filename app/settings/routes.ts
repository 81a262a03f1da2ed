import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The settings of the current device. */
export const settingRoutes = defineRoutes({
  ApiTestDemo: () => import('./screens/apiTestDemo/ApiTestDemoController'),
  BaseSetting: async () => ({
    BaseSettingController: (await import('./screens/baseSetting/BaseSettingSamplesController'))
      .BaseSettingSamplesController,
  }),
  SettingDemo: () => import('./screens/settingDemo/SettingDemoController'),
});

/** What a device in simple mode offers. */
export const simpleModeRoutes = defineRoutes({});
