import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Study groups: courses with punch-in, awards and topics. */
export const groupRoutes = defineRoutes({});
