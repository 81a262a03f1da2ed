/*
 * Ties page codes to the controllers behind them, each imported when its entry is called. The keys
 * are what jumps refer to: the content control page jumps to SettingAiRoles, for one. A key can't
 * be renamed without changing the rows that jump to it.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The apps on the device and what they offer. */
export const appRoutes = defineRoutes({
  ResourceChannelSetting: () => import('./contentApps/ResourceChannelSettingController'),
  SettingInstalledAppList: () => import('./installedApps/SettingInstalledAppListController'),
  SettingBaiduNet: () => import('./baiduNet/SettingBaiduNetController'),
  SettingEmChat: () => import('./contentApps/SettingEmChatController'),
  SettingNeteaseCloud: () => import('./contentApps/SettingNeteaseCloudController'),
  SettingPhotoAlbum: () => import('./contentApps/SettingPhotoAlbumController'),
  SettingRecordNote: () => import('./contentApps/SettingRecordNoteController'),
  SettingResourceControl: () => import('./contentControl/SettingResourceControlController'),
  SettingAiRoles: () => import('./contentControl/SettingAiRolesController'),
});
