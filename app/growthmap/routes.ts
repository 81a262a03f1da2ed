import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The English growth map and its oral practice. */
export const growthMapRoutes = defineRoutes({});
