import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Alarms and the schedule. */
export const alarmRoutes = defineRoutes({});
