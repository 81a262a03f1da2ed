import { defineRoutes } from '@/framework/entry/defineRoutes';

/** English words and letters, and what the child studied. */
export const englishRoutes = defineRoutes({});
