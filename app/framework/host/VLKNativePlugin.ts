import { getHost, isAndroidHost } from './Host';
import type { RouteEntry, VLKNativePluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import type { BabyInfo, DeviceInfo, DeviceStatusRecord, FamilyInfo, UserInfo } from './records';

const { command, ask, record, transport } = hostCalls<VLKNativePluginModule>(
  'VLKNativePlugin',
  () => getHost().modules.VLKNativePlugin,
);

const onRouteChange = command('onRouteChange');

/** The host wants to know which pages are open, not the password of the home Wi-Fi that pairing pages get. */
const withoutWifi = ({ params: { wifiInfo: _wifiInfo, ...params } = {}, ...route }: RouteEntry): RouteEntry => ({
  ...route,
  params,
});

const isLocationServiceEnable = ask('isLocationServiceEnable', false);

type ConstantName = Extract<keyof VLKNativePluginModule, `SHARE_${string}`>;

const constant = (name: ConstantName, fallback: number): number => getHost().modules.VLKNativePlugin[name] ?? fallback;

/** The native host app's main module. Identities are 0 when there is none. */
export const VLKNativePlugin = {
  getUserId: ask('getUserId', 0),
  getCurrentDeviceId: ask('getCurrentDeviceId', 0),
  getBabyId: ask('getBabyId', 0),
  getAccessToken: ask('getAccessToken', ''),
  getUserInfo: record<UserInfo>('getUserInfo'),
  getCurrentFamily: record<FamilyInfo>('getCurrentFamily'),
  getCurrentBabyInfo: record<BabyInfo>('getCurrentBabyInfo'),
  getCurrentDeviceInfo: record<DeviceInfo>('getCurrentDeviceInfo'),
  getDeviceList: record<DeviceInfo[]>('getDeviceList'),
  getDeviceStatus: record<DeviceStatusRecord>('getDeviceStatus'),

  isAppForeground: ask('isAppForeground', false),
  isNetworkConnected: ask('isNetworkConnected', false),
  /** Only Android lets the user switch the location service off for all apps. */
  isLocationServiceEnable: async (): Promise<boolean> => !isAndroidHost() || isLocationServiceEnable(),

  showToast: command('showToast'),
  showWait: command('showWait'),
  hiddenWait: command('hiddenWait'),

  httpRequest: transport('httpRequest'),
  netApiRequest: transport('netApiRequest'),
  netOutApiRequest: transport('netOutApiRequest'),
  netOutMultipartRequest: transport('netOutMultipartRequest'),

  sendMqttPublic: command('sendMqttPublic'),
  sendBleData: command('sendBleData'),

  voiceCachePath: (): string => getHost().modules.VLKNativePlugin.voiceCachePath?.() ?? '',
  imageCachePath: (): string => getHost().modules.VLKNativePlugin.imageCachePath?.() ?? '',
  mkDir: ask('mkDir', undefined),

  getSearchHistory: ask('getSearchHistory', []),
  setSearchHistory: command('setSearchHistory'),
  clearSearchHistory: command('clearSearchHistory'),

  initShare: command('initShare'),
  get SHARE_WECHAT_SCENE_CHAT(): number {
    return constant('SHARE_WECHAT_SCENE_CHAT', 0);
  },
  get SHARE_WECHAT_SCENE_TIMELINE(): number {
    return constant('SHARE_WECHAT_SCENE_TIMELINE', 1);
  },
  get SHARE_SAVE_PHOTO(): number {
    return constant('SHARE_SAVE_PHOTO', 2);
  },
  get SHARE_WECHAT_CONTENT_IMAGE(): number {
    return constant('SHARE_WECHAT_CONTENT_IMAGE', 0);
  },
  get SHARE_WECHAT_CONTENT_LINK(): number {
    return constant('SHARE_WECHAT_CONTENT_LINK', 1);
  },

  onRouteChange: (routes: RouteEntry[]): void => onRouteChange(routes.map(withoutWifi)),
  switchInteractivePopGestureRecognizer: command('switchInteractivePopGestureRecognizer'),
  doOpenEntryController: command('doOpenEntryController'),
  doOpenNativeController: command('doOpenNativeController'),
  closeEntry: command('closeEntry'),
  clearAllEntryPages: command('clearAllEntryPages'),

  showAddBabyOrDeviceDialog: command('showAddBabyOrDeviceDialog'),
  alertPermissions: command('alertPermissions'),
  gotoSetting: command('gotoSetting'),
  showPermissionRemarkDialog: command('showPermissionRemarkDialog'),
  dismissPermissionRemarkDialog: command('dismissPermissionRemarkDialog'),

  getDevicePower: ask('getDevicePower', 0),
  getDeviceIsCharge: ask('getDeviceIsCharge', 0),
  sendChildlock: command('sendChildlock'),
  notifyToNative: command('notifyToNative'),
  doOpenNativePlayerCenter: command('doOpenNativePlayerCenter'),
  openNativePlayerWithoutTraces: command('openNativePlayerWithoutTraces'),
  restartApp: command('restartApp'),
  doLogOut: command('doLogOut'),
  setBabyId: command('setBabyId'),
  setFamilies: command('setFamilies'),
  setCurrentBaby: command('setCurrentBaby'),
  updateBigBabyData: command('updateBigBabyData'),
  doCreateBaby: command('doCreateBaby'),
  doCreateBabyBindDevice: command('doCreateBabyBindDevice'),
  doBindDevice: command('doBindDevice'),
  gotoLocationSetting: command('gotoLocationSetting'),
  openQrScanPage: command('openQrScanPage'),
  getSoftBoardHeight: ask('getSoftBoardHeight', 0),
  showWaitWithInfo: command('showWaitWithInfo'),
  exit: command('exit'),

  commentDidSend: command('commentDidSend'),
  openCommentDetail: command('openCommentDetail'),
  showImageOrVideo: command('showImageOrVideo'),
  getImageFromVideo: ask('getImageFromVideo', { path: '' }),
  getPaletteImageColor: command('getPaletteImageColor'),
  url2QrcodeImageBase64: ask('url2QrcodeImageBase64', ''),
  doSaveImageToPhoto: command('doSaveImageToPhoto'),
  shareWechat: command('shareWechat'),
  nativeInjectDatas: ask('nativeInjectDatas', []),

  pushTracksToDevice: command('pushTracksToDevice'),
  pauseMusic: command('pauseMusic'),
};
