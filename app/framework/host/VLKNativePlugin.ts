import { failureText } from '../http/Failure';
import { askToSend } from '../http/inNameOf';
import { type Id, readId } from '../records/Id';
import { plainFields } from '../utils/records';
import { getHost, isAndroidHost } from './Host';
import type { RouteEntry, VLKNativePluginModule } from './HostModules';
import { hostCalls, INVALID_HOST_ANSWER } from './hostCalls';
import type { BabyInfo, DeviceInfo, DeviceStatusRecord, FamilyInfo, UserInfo } from './records';
import { identityCalls } from './whoIsInUse';

/**
 * A function and not a value: getHost throws until connectHost has run, and this module may be
 * imported before that.
 */
const findModule = () => getHost().modules.VLKNativePlugin;
const { command, ask, callback, record, transport, constant } = hostCalls<VLKNativePluginModule>(
  'VLKNativePlugin',
  findModule,
);

/** The host hands it on to the current device: it waits until that is known to be the one that is meant. */
const toDevice =
  <Args extends unknown[]>(name: string, send: (...args: Args) => void) =>
  (...args: Args): void => {
    // Asked at once, in the caller's own turn, and not after the wait. On consent the original
    // arguments are sent; on refusal nothing is sent and the reason is shown as a toast. The
    // caller gets no answer either way, so it can't take a return as proof that the device was
    // reached.
    const mayLeave = askToSend(name);
    mayLeave().then(
      () => send(...args),
      (refusal: unknown) => VLKNativePlugin.showToast(failureText(refusal)),
    );
  };

/**
 * The constants from here on share their names with members of VLKNativePlugin. Inside those
 * members the bare name means the constant, not the member, so the call goes to the host and
 * doesn't repeat itself.
 */
const closeEntry = command('closeEntry', 2);
const doCreateBaby = command('doCreateBaby', 1);
/**
 * The member of this name converts its arguments before it calls this, so the values that wait for
 * consent are already in the host's form.
 */
const doDevicePlanSlice = toDevice('doDevicePlanSlice', command('doDevicePlanSlice', 3));
const doOralStart = command('doOralStart', 3);
const isLocationServiceEnable = ask('isLocationServiceEnable', false);
const mergeCells = ask('getMergeEdifyDurationCell', [], 1);
const onRouteChange = command('onRouteChange', 1);
const pushCourseUpdateInformation = toDevice('pushCourseUpdateInformation', command('pushCourseUpdateInformation', 2));
const restartApp = command('restartApp', 1);
const sendLetterCardToDevice = toDevice('sendLetterCardToDevice', command('sendLetterCardToDevice', 2));
const setFamilies = command('setFamilies', 1);
const showWaitWithInfo = command('showWaitWithInfo', 2);

/**
 * What the host's record of open pages holds beside their names. Any other parameter may be a password, a token, a phone
 * number or a child's name: a new one is only added here when it can be none of these.
 */
const REPORTED_PARAMS = new Set([
  'action',
  'bundleName',
  'isClearAllEntries',
  'isMain',
  'prePage',
  'pusher',
  'traceId',
  'transition',
  'type',
  'uid',
]);

/**
 * Builds a new route and leaves the given one as it was. Only params are filtered; the other
 * fields are copied whole. Params of { type: 1, phone: "x" } leave as { type: 1 }, because phone
 * isn't in REPORTED_PARAMS.
 */
const toReport = ({ params, ...route }: RouteEntry): RouteEntry => ({
  ...route,
  params: Object.fromEntries(Object.entries(plainFields(params)).filter(([name]) => REPORTED_PARAMS.has(name))),
});

/** The native host app's main module. Identities are 0 when there is none. */
export const VLKNativePlugin = {
  ...identityCalls,
  getAccessToken: ask('getAccessToken', ''),
  getUserInfo: record<UserInfo>('getUserInfo'),
  getCurrentFamily: record<FamilyInfo>('getCurrentFamily'),
  getCurrentBabyInfo: record<BabyInfo>('getCurrentBabyInfo'),
  getCurrentDeviceInfo: record<DeviceInfo>('getCurrentDeviceInfo'),
  getDeviceList: record<DeviceInfo[]>('getDeviceList'),
  getDeviceStatus: record<DeviceStatusRecord>('getDeviceStatus'),
  // Only a literal true counts as a changed device; an omitted argument goes out as false, so the
  // host gets a boolean.
  restartApp: (isDeviceChanged?: boolean): void => restartApp(isDeviceChanged === true),
  doLogOut: command('doLogOut'),
  setBabyId: command('setBabyId', 1),
  // Null fills the place of an omitted record, since the host's function expects its one argument.
  setFamilies: (record?: { families: object[] } | object[]): void => setFamilies(record ?? null),
  setCurrentBaby: command('setCurrentBaby', 1),
  updateBigBabyData: command('updateBigBabyData'),
  doCreateBaby: (family?: object): void => doCreateBaby(family ?? null),
  doCreateBabyBindDevice: command('doCreateBabyBindDevice', 2),
  doBindDevice: command('doBindDevice'),
  showAddBabyOrDeviceDialog: command('showAddBabyOrDeviceDialog'),

  httpRequest: transport('httpRequest'),
  netApiRequest: transport('netApiRequest'),
  netOutApiRequest: transport('netOutApiRequest'),
  netOutMultipartRequest: transport('netOutMultipartRequest'),
  isDemo: ask('isDemo', false),

  sendMqttPublic: command('sendMqttPublic', 4),
  sendBleData: command('sendBleData', 3),
  getDevicePower: ask('getDevicePower', 0),
  getDeviceIsCharge: ask('getDeviceIsCharge', 0),
  doDevicePower: toDevice('doDevicePower', command('doDevicePower')),
  startVBoxPoll: command('startVBoxPoll'),
  sendChildlock: toDevice('sendChildlock', command('sendChildlock', 1)),
  sendGetWifiSignalToDevice: command('sendGetWifiSignalToDevice'),
  getDeviceActivitiesWiFi: command('getDeviceActivitiesWiFi'),
  sendUpgradeToDevice: toDevice('sendUpgradeToDevice', command('sendUpgradeToDevice', 3)),
  sendAppUpgradeToDevice: toDevice('sendAppUpgradeToDevice', command('sendAppUpgradeToDevice', 3)),
  sendUnInstallToDevice: toDevice('sendUnInstallToDevice', command('sendUnInstallToDevice', 1)),
  sendUpgradeBaiduCloudToken: command('sendUpgradeBaiduCloudToken', 1),
  sendAddDownloadTask: toDevice('sendAddDownloadTask', command('sendAddDownloadTask', 1)),
  sendSynchroDownloadTask: command('sendSynchroDownloadTask', 1),
  sendDeleteDownloadTask: toDevice('sendDeleteDownloadTask', command('sendDeleteDownloadTask', 1)),

  doOpenNativePlayerCenter: command('doOpenNativePlayerCenter', 1),
  openNativePlayerWithoutTraces: command('openNativePlayerWithoutTraces'),
  pauseMusic: command('pauseMusic'),
  getPlayingTrackId: callback('getPlayingTrackId', null),
  showTrackOptionsDialog: command('showTrackOptionsDialog', 2),
  collectTracksToAlbum: toDevice('collectTracksToAlbum', command('collectTracksToAlbum', 1)),
  pushTracksToDevice: toDevice('pushTracksToDevice', command('pushTracksToDevice', 2)),
  pushCompilationsToDevice: toDevice('pushCompilationsToDevice', command('pushCompilationsToDevice', 1)),
  // Android hosts get the uids as one JSON text, others as a list: [3, "4"] leaves for Android as
  // the text [3,"4"]. The conversion happens before the wait in toDevice.
  sendLetterCardToDevice: (uids: (number | string)[], kind: Parameters<typeof sendLetterCardToDevice>[1]): void =>
    sendLetterCardToDevice(isAndroidHost() ? JSON.stringify(uids) : uids, kind),
  // The course id goes through readId before the call waits for consent; the change is passed on
  // as it came.
  pushCourseUpdateInformation: (courseId: Id, change: Parameters<typeof pushCourseUpdateInformation>[1]): void =>
    pushCourseUpdateInformation(readId(courseId), change),
  doTrackBookCauseEvent: command('doTrackBookCauseEvent', 2),

  setStudyPlanNeedRefresh: command('setStudyPlanNeedRefresh'),
  /** Rejects when the host could not: what it answers is written as the whole timetable. */
  async getMergeEdifyDurationCell(cells: object[]): Promise<object[]> {
    // Waits for the whole answer, because whether it is usable depends on comparing it with what
    // was sent.
    const merged = await mergeCells(cells);
    // An empty result is only valid for an empty request. Three cells in and none out rejects with
    // INVALID_HOST_ANSWER, since writing that result would wipe the timetable; no cells in and
    // none out resolves to the empty list.
    if (cells.length > 0 && merged.length === 0) throw { code: INVALID_HOST_ANSWER };
    return merged;
  },
  goToAddEdifyTimeAndDate: command('goToAddEdifyTimeAndDate', 2),
  sendExecuteSchedule: toDevice('sendExecuteSchedule', command('sendExecuteSchedule', 1)),
  // The start may come as a number or a text but leaves as a text: 480 becomes "480". The index is
  // passed unchanged.
  doDevicePlanSlice: (index: number, start: number | string, albumId: Id): void =>
    doDevicePlanSlice(index, String(start), readId(albumId)),
  doEdifyContinue: toDevice('doEdifyContinue', command('doEdifyContinue', 1)),
  joinToCalendar: command('joinToCalendar', 1),

  // Each route passes through toReport first, so parameters outside the list stay in the app. Code
  // that reports routes must come through here to keep that rule.
  onRouteChange: (routes: RouteEntry[]): void => onRouteChange(routes.map(toReport)),
  switchInteractivePopGestureRecognizer: command('switchInteractivePopGestureRecognizer', 1),
  doOpenEntryController: command('doOpenEntryController', 2),
  doOpenNativeController: command('doOpenNativeController', 2),
  // Without a rootTag the host gets null as the second argument, which keeps the count at two. A
  // rootTag of 0 is kept, because only null and undefined are replaced.
  closeEntry: (pageName: string, rootTag?: number): void => closeEntry(pageName, rootTag ?? null),
  clearAllEntryPages: command('clearAllEntryPages'),
  sendFinishPageEvent: command('sendFinishPageEvent', 1),
  exit: command('exit'),
  openQrScanPage: command('openQrScanPage', 1),
  openCommentDetail: command('openCommentDetail', 2),
  showImageOrVideo: command('showImageOrVideo', 2),
  isShowingGuide: ask('isShowingGuide', false),
  nativeInjectDatas: ask('nativeInjectDatas', [], 1),

  notifyToNative: command('notifyToNative', 2),
  commentDidSend: command('commentDidSend', 1),
  signInfoUpdate: command('signInfoUpdate'),
  refreshUnReadMessageState: command('refreshUnReadMessageState', 1),

  isAppForeground: ask('isAppForeground', false),
  isNetworkConnected: ask('isNetworkConnected', false),
  /** Only Android lets the user switch the location service off for all apps. */
  isLocationServiceEnable: async (): Promise<boolean> => !isAndroidHost() || isLocationServiceEnable(),
  isHuawei: ask('isHuawei', false),
  getSoftBoardHeight: ask('getSoftBoardHeight', 0),
  showToast: command('showToast', 1),
  showWait: command('showWait', 1),
  // The default fills in for an omitted second line, so the host receives two texts.
  showWaitWithInfo: (firstLine: string, secondLine = ''): void => showWaitWithInfo(firstLine, secondLine),
  hiddenWait: command('hiddenWait'),
  alertPermissions: command('alertPermissions'),
  gotoSetting: command('gotoSetting'),
  gotoLocationSetting: command('gotoLocationSetting'),
  showPermissionRemarkDialog: command('showPermissionRemarkDialog', 1),
  dismissPermissionRemarkDialog: command('dismissPermissionRemarkDialog'),
  readContacts: command('readContacts'),
  isNotificationEnable: ask('isNotificationEnable', false),
  doOpenNotification: command('doOpenNotification'),
  isDateExpireOfShowOpenNotificationAlert: ask('isDateExpireOfShowOpenNotificationAlert', false),
  // Answers directly, not through a promise, so callers can build a path in one step. A missing
  // module, a missing function or a null answer all give an empty text, which callers must tell
  // apart from a real directory.
  voiceCachePath: (): string => findModule()?.voiceCachePath?.() ?? '',
  imageCachePath: (): string => findModule()?.imageCachePath?.() ?? '',
  mkDir: ask('mkDir', undefined, 1),
  getSearchHistory: ask('getSearchHistory', []),
  setSearchHistory: command('setSearchHistory', 1),
  clearSearchHistory: command('clearSearchHistory'),

  initShare: command('initShare'),
  // Read from the host at each access, not when this object is built, so importing the module
  // needs no connected host. The second argument stands in for a constant that the host lacks.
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
  shareWechat: command('shareWechat', 3),
  doSaveImageToPhoto: command('doSaveImageToPhoto', 1),
  saveRemoteImage: ask('saveRemoteImage', { errCode: true }, 1),
  downLoadRemoteImage: ask('downLoadRemoteImage', { errCode: true }, 1),
  getImageFromVideo: ask('getImageFromVideo', { path: '' }, 1),
  getPaletteImageColor: callback('getPaletteImageColor', ''),
  url2QrcodeImageBase64: ask('url2QrcodeImageBase64', '', 2),

  startByteDanceSpeechEngine: command('startByteDanceSpeechEngine'),
  stopByteDanceSpeechEngine: callback('stopByteDanceSpeechEngine', '', 0, ''),
  doDownloadOralZip: command('doDownloadOralZip', 2),
  // The type leaves as a text, so 2 and "2" reach the host alike, while the scale stays a number.
  doOralStart: (text: string, type: number | string, scale: number): void => doOralStart(text, String(type), scale),
  doOralStop: command('doOralStop'),
  doOralCancel: command('doOralCancel'),
};
