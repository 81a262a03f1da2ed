import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The device's screen and launcher. */
export const displayRoutes = defineRoutes({});
