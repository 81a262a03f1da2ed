import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Listening plans that run by themselves. */
export const edifyRoutes = defineRoutes({});
