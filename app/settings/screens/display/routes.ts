/*
 * Maps the codes used in jumps to the pages for screen and launcher. Each module is imported by a
 * function, so its code is loaded when the page is needed and not with this table.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The device's screen and launcher. */
export const displayRoutes = defineRoutes({
  // A key plus "Controller" is the name its module exports, as SettingVision and
  // SettingVisionController. Jumps name the keys as plain strings in `jump: { code }`, so a
  // renamed key has to be followed there.
  SettingCommonChooseOption: () => import('./commonChooseOption/SettingCommonChooseOptionController'),
  SettingVision: () => import('./vision/SettingVisionController'),
  SettingHomeScreen: () => import('./launcher/SettingHomeScreenController'),
  SettingStudyMode: () => import('./launcher/SettingStudyModeController'),
  SettingApplicationList: () => import('./launcher/SettingApplicationListController'),
  SettingApplicationIconSize: () => import('./launcher/SettingApplicationIconSizeController'),
  SettingSubScreen: () => import('./subScreen/SettingSubScreenController'),
  SettingSubScreenQuickContent: () => import('./subScreen/SettingSubScreenQuickContentController'),
  SettingSubScreenQuickPortal: () => import('./subScreen/SettingSubScreenQuickPortalController'),
  SettingSystemFont: () => import('./font/SettingSystemFontController'),
  SettingSystemFontStyle: () => import('./font/SettingSystemFontStyleController'),
  SettingSystemFontSize: () => import('./font/SettingSystemFontSizeController'),
  SettingControlCenter: () => import('./controlCenter/SettingControlCenterController'),
  SettingDisplayBrightness: () => import('./displayBrightness/SettingDisplayBrightnessController'),
});
