import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Picture books and reading statistics. */
export const bookRoutes = defineRoutes({});
