import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The parents' rules, the device's apps and its upkeep. */
export const guardRoutes = defineRoutes({
  FindDevice: () => import('./screens/rules/findDevice/FindDeviceController'),
  DeviceEyeProtection: () => import('./screens/rules/eyeProtection/DeviceEyeProtectionController'),
  DeviceIndulge: () => import('./screens/rules/eyeProtection/DeviceIndulgeController'),
  DeviceLockScreen: () => import('./screens/rules/lockScreen/DeviceLockScreenController'),

  GuardSetupPassword: () => import('./screens/passwords/guardSetupPassword/GuardSetupPasswordController'),
  DeviceParentPassword: () => import('./screens/passwords/deviceParentPassword/DeviceParentPasswordController'),
  DeviceSystemPassword: () => import('./screens/passwords/deviceSystemPassword/DeviceSystemPasswordController'),
});
