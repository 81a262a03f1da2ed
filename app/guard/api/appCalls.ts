import type { ExtraSetting, LimitStatus } from '@/domain/deviceApps/DeviceApp';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { PageRequest } from '@/widgets/lists/PagedList';

interface Counted {
  datas?: object[];
  count?: number;
}

/** One setting of the app, or its limit; a time a day goes with "DURATION_LIMIT". */
export interface ApkChange {
  packName: string;
  extraSetting?: ExtraSetting;
  useLimit?: LimitStatus;
  durationLimit?: number;
}

export interface AppComplaint {
  types: string[];
  content: string;
  /** The storage's names of the pictures. */
  images: string[];
}

/** The apps on the device, and those that it can have. */
export const appCalls = {
  getApkSetting: (request: PageRequest, status: LimitStatus) =>
    getIfAny<Counted>(getUserApi(guardPaths.GET_APK_SETTING_LIST, { status }, request)),

  getApkSettingDetail: (packName: string) => get<object>(getUserApi(guardPaths.GET_APK_SETTING_DETAIL, { packName })),

  /** Answers 1 when it is written. */
  postAPKSETTINGMODIFY: (change: ApkChange) => post<number>(getUserApi(guardPaths.POST_APK_SETTING_MODIFY), change),

  postApkbatchModify: (body: { packNames: string[]; useLimit: LimitStatus }, query: { useType: 'SIMPLE' }) =>
    post(getUserApi(guardPaths.POST_APK_SETTING_BATCH_MODIFY, {}, query), body),

  getAppstoreCenter: (request: PageRequest) =>
    getIfAny<Counted>(getUserApi(guardPaths.GET_APPSTORE_CENTER, {}, request)),

  getAppstoreAppDetail: (uid: Id) => get<object>(getUserApi(guardPaths.GET_APPSTORE_APP_DETAIL, { uid })),

  postAppstoreAppComplaint: (uid: Id, complaint: AppComplaint) =>
    post(getUserApi(guardPaths.POST_APPSTORE_APP_COMPLAINT, { uid }), complaint),
};
