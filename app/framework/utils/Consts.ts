import type { ImageName } from '@/resources/images';
import { VLKNativePlugin } from '../host';
import { QINIU_UPLOAD_URL, QINIU_UPLOAD_URL2 } from '../transfer/uploadAddresses';
import { WEB_PAGES } from './addresses';

/** The names of the commands and messages that the app and the device exchange. */
const MQTT_CMD = {
  GetWifiSignal: 'getWifiSignal',
  AddWifi: 'addWifi',
  UpdateWifi: 'updateWifi',
  DeleteWifi: 'deleteWifi',
  SwitchWifi: 'switchWifi',

  QueryUpgradeStatus: 'queryUpgradeStatus',
  Upgrade: 'upgrade',
  /** Sent by the device on its own, as is the next. */
  UpgradeInfo: 'upgradeInfo',
  SystemUpgradeState: 'systemUpgradeState',

  EnterCacheManage: 'enterCacheManage',
  CacheManageHeart: 'cacheManageHeart',
  ExitCacheManage: 'exitCacheManage',
  VlkAlbumListQuery: 'vlkAlbumListQuery',
  VlkAlbumDetailTrick: 'vlkAlbumDetailTrick',
  VlkAlbumReloadTrick: 'vlkAlbumReloadTrick',
  CleanVLKAlbumCache: 'cleanVLKAlbumCache',
  CleanUsedSpace: 'cleanUsedSpace',
  CleanAllData: 'cleanAllData',
  DeleteDownloadTask: 'deleteDownloadTask',

  GetPowerMode: 'getPowerMode',
  SwitchPowerMode: 'switchPowerMode',
  GETAPPREMAINTIME: 'getAppRemainTime',
  GlobalRemainTime: 'globalRemainTime',
} as const;

/** Help pages of device pairing. */
const NET_CONFIG_URL = {
  DEVICE_UPGRADE_Y1: WEB_PAGES.pairingUpgrade,
  DEVICE_UNFOUND_HELP_Y1: WEB_PAGES.pairingDeviceUnfound,
  DEVICE_UNFOUND_VLKK: WEB_PAGES.pairingBindingFailed,
  USAGE_GUIDE: WEB_PAGES.pairingGuide,
  WIFI_SETTINGS_Y1: WEB_PAGES.pairingWifi,
} as const;

const NOTIFICATION_TAB_1 = 1;
const NOTIFICATION_TAB_2 = 2;

/** A button of the share sheet. Its id tells the screen where to share to. */
export interface ShareButton {
  id: number;
  title: string;
  icon: ImageName;
}

/** Stands beside the WeChat buttons when content is shared. */
const SHARE_VENDOR_COMTENT_DATA: readonly ShareButton[] = [
  { id: 101, title: 'QQ好友', icon: 'icon_vendor_QQ.png' },
  { id: 102, title: 'QQ空间', icon: 'icon_vendor_zone.png' },
  { id: 103, title: '微博', icon: 'icon_vendor_weibo.png' },
];

export const Consts = {
  MQTT_CMD,
  NET_CONFIG_URL,

  NOTIFICATION_TAB_1,
  NOTIFICATION_TAB_2,
  NOTIFICATION_TABS: [
    { id: NOTIFICATION_TAB_1, title: '系统消息' },
    { id: NOTIFICATION_TAB_2, title: '互动消息' },
  ],

  /** Events of the host: an NFC card was bound or changed; the phone's player reports its state. */
  GROUP_NFC_CHANGE_EVENT_NEW: 'NotifyReplaceNfc',
  PLAYER_STATUS_NOTIFICATION: 'handleMusicPlayerNotify',

  SHARE_VENDOR_COMTENT_DATA,
  /** The host knows the ids of its WeChat scenes. */
  get SHARE_VENDOR_IMAGE_DATA(): readonly ShareButton[] {
    return [
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT, title: '微信好友', icon: 'icon_vendor_wechat.png' },
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE, title: '朋友圈', icon: 'icon_vendor_moment.png' },
      { id: 100, title: '保存到相册', icon: 'icon_vendor_save.png' },
    ];
  },

  QINIU_UPLOAD_URL,
  QINIU_UPLOAD_URL2,
};
