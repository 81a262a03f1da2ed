import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The family's net disk: files, circles and spaces. */
export const netDiskRoutes = defineRoutes({});
