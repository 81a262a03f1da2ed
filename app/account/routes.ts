import type { RouteTable } from '@/framework/screen/ScreenProps';

/** The family, its babies and devices, and the user's own account. */
export const accountRoutes: RouteTable = {
  AccountBabyHiddenList: () =>
    (
      require('./screens/accountBabyHiddenList/AccountBabyHiddenListController') as typeof import('./screens/accountBabyHiddenList/AccountBabyHiddenListController')
    ).AccountBabyHiddenListController,
  AccountCancellation: () =>
    (
      require('./screens/accountCancellation/AccountCancellationController') as typeof import('./screens/accountCancellation/AccountCancellationController')
    ).AccountCancellationController,
  AccountEditContent: () =>
    (
      require('./screens/accountEditContent/AccountEditContentController') as typeof import('./screens/accountEditContent/AccountEditContentController')
    ).AccountEditContentController,
  AccountFamilyApply: () =>
    (
      require('./screens/accountFamilyApply/AccountFamilyApplyController') as typeof import('./screens/accountFamilyApply/AccountFamilyApplyController')
    ).AccountFamilyApplyController,
  AccountFamilyInvite: () =>
    (
      require('./screens/accountFamilyInvite/AccountFamilyInviteController') as typeof import('./screens/accountFamilyInvite/AccountFamilyInviteController')
    ).AccountFamilyInviteController,
  AccountFamilyJoin: () =>
    (
      require('./screens/accountFamilyJoin/AccountFamilyJoinController') as typeof import('./screens/accountFamilyJoin/AccountFamilyJoinController')
    ).AccountFamilyJoinController,
  AccountFamilyMemberInfo: () =>
    (
      require('./screens/accountFamilyMemberInfo/AccountFamilyMemberInfoController') as typeof import('./screens/accountFamilyMemberInfo/AccountFamilyMemberInfoController')
    ).AccountFamilyMemberInfoController,
  AccountMyAward: () =>
    (
      require('./screens/accountMyAward/AccountMyAwardController') as typeof import('./screens/accountMyAward/AccountMyAwardController')
    ).AccountMyAwardController,
  AccountVerify: () =>
    (
      require('./screens/accountVerify/AccountVerifyController') as typeof import('./screens/accountVerify/AccountVerifyController')
    ).AccountVerifyController,
  AccountFamilyCircle: () =>
    (
      require('./screens/accountFamilyCircle/AccountFamilyCircleController') as typeof import('./screens/accountFamilyCircle/AccountFamilyCircleController')
    ).AccountFamilyCircleController,
  AccountFamilyInherit: () =>
    (
      require('./screens/accountFamilyInherit/AccountFamilyInheritController') as typeof import('./screens/accountFamilyInherit/AccountFamilyInheritController')
    ).AccountFamilyInheritController,
  AccountFamilyMemberList: () =>
    (
      require('./screens/accountFamilyMemberList/AccountFamilyMemberListController') as typeof import('./screens/accountFamilyMemberList/AccountFamilyMemberListController')
    ).AccountFamilyMemberListController,
  AccountMineFamily: () =>
    (
      require('./screens/accountMineFamily/AccountMineFamilyController') as typeof import('./screens/accountMineFamily/AccountMineFamilyController')
    ).AccountMineFamilyController,
  AccountDeviceHome: () =>
    (
      require('./screens/accountDeviceHome/AccountDeviceHomeController') as typeof import('./screens/accountDeviceHome/AccountDeviceHomeController')
    ).AccountDeviceHomeController,
  AccountKOCList: () =>
    (
      require('./screens/accountKOCList/AccountKOCListController') as typeof import('./screens/accountKOCList/AccountKOCListController')
    ).AccountKOCListController,
  AccountUpgradeDeviceProtocol: () =>
    (
      require('./screens/accountUpgradeDeviceProtocol/AccountUpgradeDeviceProtocolController') as typeof import('./screens/accountUpgradeDeviceProtocol/AccountUpgradeDeviceProtocolController')
    ).AccountUpgradeDeviceProtocolController,
  AccountParents: () =>
    (
      require('./screens/accountParents/AccountParentsController') as typeof import('./screens/accountParents/AccountParentsController')
    ).AccountParentsController,
  DisableTime: () =>
    (
      require('./screens/disableTime/DisableTimeController') as typeof import('./screens/disableTime/DisableTimeController')
    ).DisableTimeController,
  AccountParentsSleepMode: () =>
    (
      require('./screens/accountParentsSleepMode/AccountParentsSleepModeController') as typeof import('./screens/accountParentsSleepMode/AccountParentsSleepModeController')
    ).AccountParentsSleepModeController,
  AccountAntiFatigue: () =>
    (
      require('./screens/accountAntiFatigue/AccountAntiFatigueController') as typeof import('./screens/accountAntiFatigue/AccountAntiFatigueController')
    ).AccountAntiFatigueController,
  AccountFunctionManagement: () =>
    (
      require('./screens/accountFunctionManagement/AccountFunctionManagementController') as typeof import('./screens/accountFunctionManagement/AccountFunctionManagementController')
    ).AccountFunctionManagementController,
  MemoryPassword: () =>
    (
      require('./screens/memoryPassword/MemoryPasswordController') as typeof import('./screens/memoryPassword/MemoryPasswordController')
    ).MemoryPasswordController,
  AccountMineNfc: () =>
    (
      require('./screens/accountMineNfc/AccountMineNfcController') as typeof import('./screens/accountMineNfc/AccountMineNfcController')
    ).AccountMineNfcController,
  DevicePlayHistory: () =>
    (
      require('./screens/devicePlayHistory/DevicePlayHistoryController') as typeof import('./screens/devicePlayHistory/DevicePlayHistoryController')
    ).DevicePlayHistoryController,
  DevicePlayAlbumHistory: () =>
    (
      require('./screens/devicePlayAlbumHistory/DevicePlayAlbumHistoryController') as typeof import('./screens/devicePlayAlbumHistory/DevicePlayAlbumHistoryController')
    ).DevicePlayAlbumHistoryController,
  DevicePlayTrackHistory: () =>
    (
      require('./screens/devicePlayTrackHistory/DevicePlayTrackHistoryController') as typeof import('./screens/devicePlayTrackHistory/DevicePlayTrackHistoryController')
    ).DevicePlayTrackHistoryController,
};
