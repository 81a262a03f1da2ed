import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Recordings and texts to read along. */
export const recordNoteRoutes = defineRoutes({});
