/*
 * Maps page names to dynamic imports, so a controller's module is loaded when its page is first
 * asked for.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child learns with the device. */
export const learningRoutes = defineRoutes({
  ChooseTextbook: () => import('./textbook/ChooseTextbookController'),
  SettingArithmetic: () => import('./arithmetic/SettingArithmeticController'),
  // Pages open one another by these names, as the arithmetic page does with this one, so a renamed
  // key must be renamed there too.
  SettingArithmeticChoose: () => import('./arithmetic/SettingArithmeticChooseController'),
  SettingCartoon: () => import('./reading/SettingCartoonController'),
  SettingCartoonHome: () => import('./reading/SettingCartoonHomeController'),
  SettingMemory: () => import('./memory/SettingMemoryController'),
  SettingTextBook: () => import('./textbook/SettingTextBookController'),
  SettingTextBookUnit: () => import('./textbook/SettingTextBookUnitController'),
});
