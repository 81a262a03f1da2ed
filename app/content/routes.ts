import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Albums and their tags. */
export const albumRoutes = defineRoutes({});

/** Finding something to listen to. */
export const searchRoutes = defineRoutes({});
