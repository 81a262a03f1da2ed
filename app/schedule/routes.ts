import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Schedules and alarms. */
export const scheduleRoutes = defineRoutes({});
