import type { RouteTable } from '@/framework/screen/ScreenProps';

/** The settings of the current device. */
export const settingRoutes: RouteTable = {
  ApiTestDemo: () =>
    (
      require('./screens/apiTestDemo/ApiTestDemoController') as typeof import('./screens/apiTestDemo/ApiTestDemoController')
    ).ApiTestDemoController,
  BaseSetting: () =>
    (
      require('./screens/baseSetting/BaseSettingSamplesController') as typeof import('./screens/baseSetting/BaseSettingSamplesController')
    ).BaseSettingSamplesController,
  SettingDemo: () =>
    (
      require('./screens/settingDemo/SettingDemoController') as typeof import('./screens/settingDemo/SettingDemoController')
    ).SettingDemoController,
};
