import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The apps on the device and what they offer. */
export const appRoutes = defineRoutes({});
