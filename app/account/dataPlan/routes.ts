import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The data plan of a device with a SIM card. */
export const dataPlanRoutes = defineRoutes({});
