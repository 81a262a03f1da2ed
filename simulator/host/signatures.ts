/*
 * Holds a table of the kinds of arguments that the host's functions take, place by place, and the
 * types that tie it to the modules' contract. Kind turns the type of one parameter into a word,
 * Signature does so for a whole parameter list, and Signatures applies it to the functions of
 * NativeModules that take something. A wrong kind or a forgotten function in the table is
 * therefore a compile error. At run time the types are gone and only the plain lists of words
 * remain.
 */
import type { NativeModules } from '@/framework/host/HostModules';

/**
 * Every function fits this type, whatever it takes: never can be passed for any parameter, and
 * unknown accepts any result. With unknown[] instead, a function that wants a string would not
 * fit.
 */
type AnyFunction = (...args: never[]) => unknown;

/** What a function takes at one place. Nothing may stand for all but numbers and flags; "any" takes several kinds. */
export type ArgumentKind = 'number' | 'text' | 'flag' | 'list' | 'record' | 'callback' | 'any';

/**
 * The brackets keep a union together instead of asking for each member apart: number | string fits
 * none of the narrower cases and ends as 'any', rather than as 'number' | 'text'. The order counts
 * as well, since functions and arrays are objects too and must be recognised before the record
 * case. Only text admits null, so number | null also ends as 'any'. Literal types follow their
 * base, so 0 | 1 is a 'number'.
 */
type Kind<T> = [T] extends [AnyFunction]
  ? 'callback'
  : [T] extends [number]
    ? 'number'
    : [T] extends [string | null]
      ? 'text'
      : [T] extends [boolean]
        ? 'flag'
        : [T] extends [readonly unknown[]]
          ? 'list'
          : [T] extends [object]
            ? 'record'
            : 'any';

/**
 * Mapping over a parameter list gives a tuple again, with the places in the same order: a function
 * of (text: string, width: number) becomes ['text', 'number']. Swapping two kinds in the table is
 * therefore noticed, unless both are the same.
 */
type Signature<F> = F extends (...args: infer Args) => unknown ? { [Place in keyof Args]: Kind<Args[Place]> } : never;

/**
 * With an optional parameter the length is a union such as 0 | 1, which doesn't extend 0, so such
 * a function still counts as taking something. Members that aren't functions, such as the constant
 * WX_PAY, give false.
 */
type Takes<F> = F extends (...args: infer Args) => unknown ? (Args['length'] extends 0 ? false : true) : false;

/** The functions that take something. */
type Signatures = {
  /**
   * Modules aren't filtered, only their functions are, so a new module in NativeModules needs an
   * entry in the table too.
   */
  [Module in keyof NativeModules]: {
    /**
     * The part after "as" keeps a name or turns it into never, and a key that is never drops out.
     * So url2QrcodeImageBase64 must be in the table with its two kinds, while getDevicePower,
     * which takes nothing, must not be listed.
     */
    [Name in keyof NativeModules[Module] as Takes<NativeModules[Module][Name]> extends true ? Name : never]: Signature<
      NativeModules[Module][Name]
    >;
  };
};

/**
 * Ble and BlePlugin share this one object, so a change here reaches both. It is typed by Ble
 * alone, and its use for BlePlugin compiles only as long as the functions of the two modules take
 * the same.
 */
const bluetooth: Signatures['Ble'] = {
  isBleEnable: ['callback'],
  isBleConnect: ['callback'],
  connect: ['record', 'callback'],
  sendData: ['record', 'callback'],
  gotoBleSetting: ['callback'],
};

/** What each function of the host takes. One that isn't here takes nothing. */
export const signatures: Signatures = {
  VLKNativePlugin: {
    getUserInfo: ['callback'],
    getCurrentBabyInfo: ['callback'],
    getCurrentDeviceInfo: ['callback'],
    getCurrentFamily: ['callback'],
    getDeviceList: ['callback'],
    getDeviceStatus: ['callback'],
    restartApp: ['flag'],
    setBabyId: ['number'],
    setFamilies: ['any'],
    setCurrentBaby: ['record'],
    doCreateBaby: ['any'],
    doCreateBabyBindDevice: ['number', 'record'],
    httpRequest: ['text', 'text', 'any', 'callback'],
    netApiRequest: ['text', 'text', 'any', 'callback'],
    netOutApiRequest: ['text', 'text', 'text', 'any', 'callback'],
    netOutMultipartRequest: ['text', 'text', 'text', 'any', 'callback'],
    sendMqttPublic: ['text', 'text', 'any', 'flag'],
    sendBleData: ['any', 'any', 'any'],
    sendChildlock: ['flag'],
    sendUpgradeToDevice: ['text', 'text', 'text'],
    sendAppUpgradeToDevice: ['text', 'text', 'record'],
    sendUnInstallToDevice: ['text'],
    sendUpgradeBaiduCloudToken: ['record'],
    sendAddDownloadTask: ['record'],
    sendSynchroDownloadTask: ['record'],
    sendDeleteDownloadTask: ['record'],
    doOpenNativePlayerCenter: ['record'],
    getPlayingTrackId: ['callback'],
    showTrackOptionsDialog: ['number', 'list'],
    collectTracksToAlbum: ['list'],
    pushTracksToDevice: ['record', 'number'],
    pushCompilationsToDevice: ['record'],
    sendLetterCardToDevice: ['any', 'text'],
    pushCourseUpdateInformation: ['any', 'text'],
    doTrackBookCauseEvent: ['record', 'text'],
    getMergeEdifyDurationCell: ['list'],
    goToAddEdifyTimeAndDate: ['record', 'list'],
    sendExecuteSchedule: ['record'],
    doDevicePlanSlice: ['number', 'text', 'any'],
    doEdifyContinue: ['record'],
    joinToCalendar: ['text'],
    onRouteChange: ['list'],
    switchInteractivePopGestureRecognizer: ['number'],
    doOpenEntryController: ['text', 'record'],
    doOpenNativeController: ['text', 'record'],
    closeEntry: ['text', 'any'],
    sendFinishPageEvent: ['list'],
    openQrScanPage: ['text'],
    openCommentDetail: ['text', 'text'],
    showImageOrVideo: ['list', 'number'],
    nativeInjectDatas: ['list'],
    notifyToNative: ['text', 'record'],
    commentDidSend: ['record'],
    refreshUnReadMessageState: ['flag'],
    showToast: ['text'],
    showWait: ['text'],
    showWaitWithInfo: ['text', 'text'],
    showPermissionRemarkDialog: ['text'],
    mkDir: ['text'],
    setSearchHistory: ['text'],
    shareWechat: ['number', 'number', 'record'],
    doSaveImageToPhoto: ['record'],
    saveRemoteImage: ['text'],
    downLoadRemoteImage: ['text'],
    getImageFromVideo: ['text'],
    getPaletteImageColor: ['text', 'callback'],
    url2QrcodeImageBase64: ['text', 'number'],
    stopByteDanceSpeechEngine: ['callback'],
    doDownloadOralZip: ['text', 'number'],
    doOralStart: ['text', 'text', 'number'],
  },
  VLKNative: {
    webAct: ['text', 'callback'],
    executeNativeFunc: ['text', 'callback'],
  },
  DTracker: {
    trackLoad: ['text', 'text', 'record'],
    trackUnload: ['text', 'text', 'number', 'record'],
    trackClick: ['text', 'text', 'text', 'text', 'record'],
    trackTabShow: ['text', 'text', 'text', 'record'],
    trackItemShow: ['text', 'text', 'text', 'record'],
    trackItemHidden: ['text', 'text', 'text', 'record'],
  },
  UUIDGenerator: {
    getRandomUUID: ['callback'],
  },
  WifiInfo: {
    getWifiInfo: ['callback'],
  },
  GuideManager: {
    checkGuidePrecondition: ['number'],
    prepareGuide: ['number', 'number'],
    executeNoviceGuide: ['text', 'record', 'callback', 'callback'],
    showGuideView: ['record', 'list', 'callback'],
    showCompleteGuideView: ['record'],
  },
  RechargePlugin: {
    pay: ['any', 'text'],
    checkIAPRechargeRemainOrder: ['callback'],
    doIAPRechargeRemainOrder: ['text', 'text'],
    doCheckIAPRechargeUnusual: ['text', 'text', 'callback'],
  },
  AudioRecordPlugin: {
    prepareRecordingAtPath: ['text', 'record'],
    startRecordOnce: ['text'],
    convertPcmToMp3: ['text', 'list', 'callback'],
  },
  AudioRecordSpeexPlugin: {
    startRecordingWithPath: ['text'],
  },
  SpeexPlayerPlugin: {
    playAudioWithPath: ['text'],
  },
  SnapshotAndroidPlugin: {
    takeSnapshot: ['number', 'record'],
  },
  Ble: bluetooth,
  BlePlugin: bluetooth,
};
