/*
 * Maps the names of the guard pages to functions that import their controllers. A controller's
 * module is asked for when its function is called, not when this table is read, so listing a page
 * here doesn't load it. The key is the name by which a page is opened, so renaming one means
 * changing whoever opens it. The paths have to stay plain string literals, because the bundler
 * looks them up while building.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The parents' rules, the device's apps and its upkeep. */
export const guardRoutes = defineRoutes({
  ParentGuardHome: () => import('./screens/home/parentGuardHome/ParentGuardHomeController'),
  ParentGuardSetting: () => import('./screens/home/parentGuardSetting/ParentGuardSettingController'),
  ScheduleSetting: () => import('./screens/home/scheduleSetting/ScheduleSettingController'),
  DeviceSimpleMode: () => import('./screens/home/deviceSimpleMode/DeviceSimpleModeController'),
  BabyInfoCard: () => import('./screens/home/babyInfoCard/BabyInfoCardController'),

  // The tests open it with a `type` of `useTime` or `usePeriod`, and also without one, so it has
  // to manage with no params.
  DeviceUseTimeSetup: () => import('./screens/rules/useTime/DeviceUseTimeSetupController'),
  FindDevice: () => import('./screens/rules/findDevice/FindDeviceController'),
  DeviceEyeProtection: () => import('./screens/rules/eyeProtection/DeviceEyeProtectionController'),
  // Lives in the folder of eye protection but is a page of its own, with its own controller.
  DeviceIndulge: () => import('./screens/rules/eyeProtection/DeviceIndulgeController'),
  DeviceLockScreen: () => import('./screens/rules/lockScreen/DeviceLockScreenController'),

  DeviceEarProtection: () => import('./screens/earProtection/deviceEarProtection/DeviceEarProtectionController'),
  // An `index` of -1 starts a new period; from 0 on it picks the entry of `settings` that is
  // edited.
  EditEarProtection: () => import('./screens/earProtection/editEarProtection/EditEarProtectionController'),

  GuardBabyPhone: () => import('./screens/phone/GuardBabyPhoneController'),

  ApplicationCenter: () => import('./screens/apps/applicationCenter/ApplicationCenterController'),
  ApplicationDetail: () => import('./screens/apps/applicationDetail/ApplicationDetailController'),
  ApplicationComplaint: () => import('./screens/apps/applicationComplaint/ApplicationComplaintController'),
  DeviceAppManage: () => import('./screens/apps/deviceAppManage/DeviceAppManageController'),
  DeviceAppManageSetting: () => import('./screens/apps/deviceAppManageSetting/DeviceAppManageSettingController'),
  DeviceAppDetails: () => import('./screens/apps/deviceAppDetails/DeviceAppDetailsController'),
  DeviceAppRecommendShield: () => import('./screens/apps/deviceAppRecommendShield/DeviceAppRecommendShieldController'),

  ExclusiveEntrance: () => import('./screens/entrances/exclusiveEntrance/ExclusiveEntranceController'),
  // The lower-case `l` belongs to the name; `ExclusiveList` would find nothing.
  Exclusivelist: () => import('./screens/entrances/exclusivelist/ExclusivelistController'),
  ExclusiveAdd: () => import('./screens/entrances/exclusiveAdd/ExclusiveAddController'),
  ExclusiveAlbumSearch: () => import('./screens/entrances/exclusiveAlbumSearch/ExclusiveAlbumSearchController'),
  BdNetDisk: () => import('./screens/entrances/bdNetDisk/BdNetDiskController'),
  BdNetDiskAdd: () => import('./screens/entrances/bdNetDiskAdd/BdNetDiskAddController'),

  GuardSetupPassword: () => import('./screens/passwords/guardSetupPassword/GuardSetupPasswordController'),
  DeviceParentPassword: () => import('./screens/passwords/deviceParentPassword/DeviceParentPasswordController'),
  DeviceSystemPassword: () => import('./screens/passwords/deviceSystemPassword/DeviceSystemPasswordController'),

  DeviceUpgrade: () => import('./screens/firmware/upgrade/DeviceUpgradeController'),
  DeviceUpgradeType: () => import('./screens/firmware/channel/DeviceUpgradeTypeController'),
  WifiSetting: () => import('./screens/wifi/wifiSetting/WifiSettingController'),
  AddNewWifi: () => import('./screens/wifi/addNewWifi/AddNewWifiController'),
  OpenBluetooth: () => import('./screens/wifi/openBluetooth/OpenBluetoothController'),
  DeviceCacheManage: () => import('./screens/storage/cacheManage/DeviceCacheManageController'),
  CacheTask: () => import('./screens/storage/cacheTask/CacheTaskController'),
  // These two keys begin with a small letter, unlike the others, and names are matched with their
  // case.
  spaceUsed: () => import('./screens/storage/usedSpace/spaceUsedController'),
  spaceDetail: () => import('./screens/storage/usedSpace/spaceDetailController'),
  // `Offical` is spelled this way in the keys, the folders' files and the tests alike, so a change
  // of spelling has to reach them together.
  CacheOfficalAlbum: () => import('./screens/storage/officialAlbums/collections/CacheOfficalAlbumController'),
  CacheOfficalDetail: () => import('./screens/storage/officialAlbums/albums/CacheOfficalDetailController'),
  CacheOfficalTracks: () => import('./screens/storage/officialAlbums/tracks/CacheOfficalTracksController'),
  GuardBatteryManager: () => import('./screens/care/battery/GuardBatteryManagerController'),
  // GUARD_FUNCTION_MANAGE has the same word as the code of its warranty entry, whereas the file
  // lies under `care/warranty`.
  DeviceBuyGuard: () => import('./screens/care/warranty/DeviceBuyGuardController'),
});
