import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child asks for. */
export const requestRoutes = defineRoutes({});
