import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child finds difficult, and the reports about it. */
export const difficultyRoutes = defineRoutes({});
