import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Calling with the device, and where it is. */
export const phoneRoutes = defineRoutes({});
