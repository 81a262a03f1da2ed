import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Who can call the device, and whom it calls. */
export const phoneRoutes = defineRoutes({});
