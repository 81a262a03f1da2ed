import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The device's screen and launcher. */
export const displayRoutes = defineRoutes({
  SettingCommonChooseOption: () => import('./commonChooseOption/SettingCommonChooseOptionController'),
  SettingControlCenter: () => import('./controlCenter/SettingControlCenterController'),
  SettingDisplayBrightness: () => import('./displayBrightness/SettingDisplayBrightnessController'),
});
