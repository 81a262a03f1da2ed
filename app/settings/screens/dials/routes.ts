import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The faces of the device's screen. */
export const dialRoutes = defineRoutes({});
