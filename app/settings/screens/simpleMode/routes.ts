import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The setting pages of the simple mode. */
export const simpleModeSettingRoutes = defineRoutes({});

/** What a device in simple mode offers: an entry of its own. */
export const simpleModeRoutes = defineRoutes({});
