/*
 * Reads and changes the settings of the device's apps, and carries the parent's answers to the
 * child's requests. Settings of single apps are addressed with getDeviceApi, while the requests,
 * the use statistics and the disk, chat and hand note settings go through getUserApi. The calls
 * for requests are made by two small factories, which fix the path once and build the address anew
 * for each call. SettingApi spreads this object last, so a name used here wins over the same name
 * in its other parts.
 */
import type { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { getDeviceApi, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { AppSearchSettingEntity } from '../records/AppSearchSettingEntity';
import type { AppSettingResultEntity } from '../records/AppSettingResultEntity';
import type { AppUseDay } from '../records/AppUseDay';
import type { ChildRequestEntity } from '../records/ChildRequestEntity';
import type { DiskSetting } from '../records/DiskSetting';
import type { EmchatSetting } from '../records/EmchatSetting';
import type { HandNoteSetting } from '../records/HandNoteSetting';
import type { InstalledApp } from '../records/InstalledApp';
import { settingPaths } from './settingPaths';

/** An app or content channel on the device's launcher; an empty record is the one that the server takes as known. */
export interface Entrance {
  /**
   * Both fields are optional, so {} is a valid Entrance for the type checker.
   */
  entranceId?: string;
  entrancePackName?: string;
}

/** The parent's answer to what the child asks for. `data` is what was granted. */
export interface ApplyAnswer {
  /**
   * Names the request that is answered; it travels in the body, not in the path.
   */
  uid: Id;
  status: 'AGREE' | 'REFUSE';
  /**
   * The type allows it with either status, so nothing here stops a refusal from carrying data.
   */
  data?: object;
}

/** A child on the device that it has asked with. */
export interface Asker {
  /**
   * Both ids are required, so a child can't be named without its device.
   */
  babyId: number;
  deviceId: number;
}

/**
 * The answer is the body, and the asker's ids become the query: { babyId: 302, deviceId: 702 }
 * sends the answer in the name of that child. Without an asker no ids are passed on from here.
 */
const answerTo = (path: string) => (answer: ApplyAnswer, asker?: Asker) => post(getUserApi(path, {}, asker), answer);
/**
 * Reads one request by its `code`. Only app, video and whole access have such a reader below; the
 * other kinds can just be answered.
 */
const readRequest = (path: string) => (query: { code: string }) =>
  get<Sent<ChildRequestEntity>>(getUserApi(path, {}, query));

/** The apps on the device, and the child's requests to use them. */
export const appCalls = {
  // Sends the id in the query, whereas getSettingApkDetail passes it as a value for the path. Both
  // answer the same kind of record.
  getAppSettingProfile: (query: Pick<Entrance, 'entranceId'>) =>
    getIfAny<Sent<AppSettingEntity>>(getDeviceApi(settingPaths.GET_APP_SETTING_PROFILE, {}, query)),
  getSettingApkDetail: (entranceId: Id) =>
    getIfAny<Sent<AppSettingEntity>>(getDeviceApi(settingPaths.GET_APKS_SETTING_DETAIL, { entranceId })),
  getAppEntranceOptions: (query: QueryParams) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_APP_ENTRANCE_OPTIONS, {}, query)),
  /** Shows or hides an app, or limits its use. */
  postSettingApksModify: (body: object) =>
    post<Sent<AppSettingResultEntity>>(getDeviceApi(settingPaths.POST_SETTING_APKS_MODIFY), body),
  // Changes one app and sends the entry itself as the body; setAppSearchSettings is the call for
  // several.
  postSettingApkSearchModify: (body: Entrance & { enableSearch: boolean }) =>
    post(getDeviceApi(settingPaths.POST_SETTING_APK_SEARCH_MODIFY), body),
  getAppSearchSettings: () =>
    getIfAny<Sent<AppSearchSettingEntity>[]>(getDeviceApi(settingPaths.GET_APPSTORE_APP_SEARCH_SETTINGS)),
  // The list is wrapped, because the body is an object: one entry is sent as { items: [entry] }.
  setAppSearchSettings: (items: (Entrance & { enableSearch: boolean })[]) =>
    post(getDeviceApi(settingPaths.POST_APPSTORE_APP_SEARCH_SETTINGS_MODIFY), { items }),
  getDeviceInstalledAppList: () =>
    getIfAny<Sent<InstalledApp>[]>(getDeviceApi(settingPaths.GET_DEVICE_INSTALLED_APP_LIST)),
  /** Nothing for a day without any use. */
  getAppUserDurationStatistic: (query: { date: string }) =>
    getIfAny<Sent<AppUseDay>>(getUserApi(settingPaths.GET_APP_USER_DURATION_STATISTIC, {}, query)),

  getAppAccessApply: readRequest(settingPaths.GET_APP_ACCESS_APPLY),
  postAppAccessApplyResonse: answerTo(settingPaths.POST_APP_ACCESS_APPLY_RESPONSE),
  getVideoAccessApply: readRequest(settingPaths.GET_VIDEO_ACCESS_APPLY),
  postVideoAccessApplyResonse: answerTo(settingPaths.POST_VIDEO_ACCESS_APPLY_RESPONSE),
  getWholeAccessApply: readRequest(settingPaths.GET_WHOLE_ACCESS_APPLY),
  postWholeAccessApplyResonse: answerTo(settingPaths.POST_WHOLE_ACCESS_APPLY_RESPONSE),
  postChildLockAccessApplyResonse: answerTo(settingPaths.POST_CHILDLOCK_ACCESS_APPLY_RESPONSE),
  postResourceSwitchAccessApplyResonse: answerTo(settingPaths.POST_RESOURCE_SWITCH_ACCESS_APPLY_RESPONSE),
  postEyeProtectionAccessApplyResonse: answerTo(settingPaths.POST_EYE_PROTECTION_ACCESS_APPLY_RESPONSE),
  postSearchAccessApplyResonse: answerTo(settingPaths.POST_SEARCH_ACCESS_APPLY_RESPONSE),

  getBaiduTokens: BaiduApi.getBaiduToken,
  getBaiduUinfo: BaiduApi.getBaiduUinfo,
  // The answer is a list even when `uk` is given; without an argument the query gets nothing from
  // here.
  getBaiduSyncProfile: (query: { uk?: number } = {}) =>
    getIfAny<DiskSetting[]>(getUserApi(settingPaths.GET_BAIDU_SYNC_PROFILE, {}, query)),
  getEmchatSetting: () => get<Sent<EmchatSetting>>(getUserApi(settingPaths.GET_EMCHAT_SETTING)),
  // Takes just the fields to change and posts them as they are; nothing is merged with the current
  // setting here.
  postEmchatSetting: (body: Partial<EmchatSetting>) => post(getUserApi(settingPaths.POST_EMCHAT_SETTING), body),
  /** Nothing before a limit was set. */
  getHandNoteSettings: () =>
    getIfAny<Sent<HandNoteSetting>>(getUserApi(settingPaths.GET_HANDNOTE_SETTINGS, {}, { client: 'app' })),
  // Uses the same `client` in the query as the read above, with only the duration in the body: 60
  // is sent as { recordingDuration: 60 }.
  postHandNoteSettings: (recordingDuration: number) =>
    post(getUserApi(settingPaths.POST_HANDNOTE_SETTINGS, {}, { client: 'app' }), { recordingDuration }),
};
