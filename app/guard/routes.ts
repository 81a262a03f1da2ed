import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The parents' rules, the device's apps and its upkeep. */
export const guardRoutes = defineRoutes({});
