import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Memberships and coins. */
export const membershipRoutes = defineRoutes({});
