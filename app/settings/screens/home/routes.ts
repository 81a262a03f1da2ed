import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Where a parent starts: all settings, the search, notices, and what the app knows of the family. */
export const homeRoutes = defineRoutes({});
