import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The parents' rules, the device's apps and its upkeep. */
export const guardRoutes = defineRoutes({
  ParentGuardHome: () => import('./screens/home/parentGuardHome/ParentGuardHomeController'),
  ParentGuardSetting: () => import('./screens/home/parentGuardSetting/ParentGuardSettingController'),
  BabyInfoCard: () => import('./screens/home/babyInfoCard/BabyInfoCardController'),

  DeviceUseTimeSetup: () => import('./screens/rules/useTime/DeviceUseTimeSetupController'),
  FindDevice: () => import('./screens/rules/findDevice/FindDeviceController'),
  DeviceEyeProtection: () => import('./screens/rules/eyeProtection/DeviceEyeProtectionController'),
  DeviceIndulge: () => import('./screens/rules/eyeProtection/DeviceIndulgeController'),
  DeviceLockScreen: () => import('./screens/rules/lockScreen/DeviceLockScreenController'),

  DeviceEarProtection: () => import('./screens/earProtection/deviceEarProtection/DeviceEarProtectionController'),
  EditEarProtection: () => import('./screens/earProtection/editEarProtection/EditEarProtectionController'),

  GuardBabyPhone: () => import('./screens/phone/GuardBabyPhoneController'),

  ApplicationCenter: () => import('./screens/apps/applicationCenter/ApplicationCenterController'),
  ApplicationDetail: () => import('./screens/apps/applicationDetail/ApplicationDetailController'),
  ApplicationComplaint: () => import('./screens/apps/applicationComplaint/ApplicationComplaintController'),
  DeviceAppManage: () => import('./screens/apps/deviceAppManage/DeviceAppManageController'),
  DeviceAppManageSetting: () => import('./screens/apps/deviceAppManageSetting/DeviceAppManageSettingController'),
  DeviceAppDetails: () => import('./screens/apps/deviceAppDetails/DeviceAppDetailsController'),
  DeviceAppRecommendShield: () => import('./screens/apps/deviceAppRecommendShield/DeviceAppRecommendShieldController'),

  GuardSetupPassword: () => import('./screens/passwords/guardSetupPassword/GuardSetupPasswordController'),
  DeviceParentPassword: () => import('./screens/passwords/deviceParentPassword/DeviceParentPasswordController'),
  DeviceSystemPassword: () => import('./screens/passwords/deviceSystemPassword/DeviceSystemPasswordController'),
});
