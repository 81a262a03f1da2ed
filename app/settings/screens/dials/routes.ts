/*
 * Ties the page names used by `openPage`, `jumpBack` and the rows' jumps to their controllers.
 * Each import is a function, so a page's code is loaded only when it is called.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The faces of the device's screen. */
export const dialRoutes = defineRoutes({
  SettingDialCollectionSelector: () => import('./content/SettingDialCollectionSelectorController'),
  SettingDialContentEditor: () => import('./content/SettingDialContentEditorController'),
  SettingDialContentSelector: () => import('./content/SettingDialContentSelectorController'),
  SettingDialContentTagSelector: () => import('./content/SettingDialContentTagSelectorController'),
  SettingDialEditor: () => import('./editor/SettingDialEditorController'),
});
