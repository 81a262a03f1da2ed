/*
 * Maps the names of the membership screens to loaders that import a controller only when called.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Memberships and coins. */
export const membershipRoutes = defineRoutes({
  SettingVipHome: () => import('./SettingVipHomeController'),
  SettingUnionVip: () => import('./SettingUnionVipController'),
  SettingCoinHome: () => import('./SettingCoinHomeController'),
});
