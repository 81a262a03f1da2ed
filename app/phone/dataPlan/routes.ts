import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The card in the device and its data plan. */
export const dataPlanRoutes = defineRoutes({
  AuthenticationProcess: () => import('./authentication/AuthenticationProcessController'),
  FlowManage: () => import('./flowManage/FlowManageController'),
  FlowNewActivateManage: () => import('./activation/FlowNewActivateManageController'),
});
