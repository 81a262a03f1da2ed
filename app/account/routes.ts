import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The family, its babies and devices, and the user's own account. */
export const accountRoutes = defineRoutes({
  AccountBabyHiddenList: () => import('./screens/accountBabyHiddenList/AccountBabyHiddenListController'),
  AccountCancellation: () => import('./screens/accountCancellation/AccountCancellationController'),
  AccountEditContent: () => import('./screens/accountEditContent/AccountEditContentController'),
  AccountFamilyApply: () => import('./screens/accountFamilyApply/AccountFamilyApplyController'),
  AccountFamilyInvite: () => import('./screens/accountFamilyInvite/AccountFamilyInviteController'),
  AccountFamilyJoin: () => import('./screens/accountFamilyJoin/AccountFamilyJoinController'),
  AccountFamilyMemberInfo: () => import('./screens/accountFamilyMemberInfo/AccountFamilyMemberInfoController'),
  AccountMyAward: () => import('./screens/accountMyAward/AccountMyAwardController'),
  AccountVerify: () => import('./screens/accountVerify/AccountVerifyController'),
  AccountFamilyCircle: () => import('./screens/accountFamilyCircle/AccountFamilyCircleController'),
  AccountFamilyInherit: () => import('./screens/accountFamilyInherit/AccountFamilyInheritController'),
  AccountFamilyMemberList: () => import('./screens/accountFamilyMemberList/AccountFamilyMemberListController'),
  AccountMineFamily: () => import('./screens/accountMineFamily/AccountMineFamilyController'),
  AccountDeviceHome: () => import('./screens/accountDeviceHome/AccountDeviceHomeController'),
  AccountKOCList: () => import('./screens/accountKOCList/AccountKOCListController'),
  AccountUpgradeDeviceProtocol: () =>
    import('./screens/accountUpgradeDeviceProtocol/AccountUpgradeDeviceProtocolController'),
  AccountParents: () => import('./screens/accountParents/AccountParentsController'),
  DisableTime: () => import('./screens/disableTime/DisableTimeController'),
  AccountParentsSleepMode: () => import('./screens/accountParentsSleepMode/AccountParentsSleepModeController'),
  AccountAntiFatigue: () => import('./screens/accountAntiFatigue/AccountAntiFatigueController'),
  AccountFunctionManagement: () => import('./screens/accountFunctionManagement/AccountFunctionManagementController'),
  MemoryPassword: () => import('./screens/memoryPassword/MemoryPasswordController'),
  AccountMineNfc: () => import('./screens/accountMineNfc/AccountMineNfcController'),
  DevicePlayHistory: () => import('./screens/devicePlayHistory/DevicePlayHistoryController'),
  DevicePlayAlbumHistory: () => import('./screens/devicePlayAlbumHistory/DevicePlayAlbumHistoryController'),
  DevicePlayTrackHistory: () => import('./screens/devicePlayTrackHistory/DevicePlayTrackHistoryController'),
});
