import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child learns with the device. */
export const learningRoutes = defineRoutes({
  SettingMemory: () => import('./memory/SettingMemoryController'),
});
