import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The Memoro courses that a child learns. */
export const memoryCourseRoutes = defineRoutes({});
