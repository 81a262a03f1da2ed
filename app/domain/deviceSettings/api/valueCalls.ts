import type { JumpRecord } from '@/framework/host';
import { getDeviceApi, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, patch, post, postQuestion, withData } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { SettingId } from '../SettingId';
import { settingPaths } from './settingPaths';

interface SettingValue {
  id: Id;
  value?: unknown;
  /** It is written, but the device hasn't applied it yet. */
  waiting?: boolean;
}

/** The values of the settings, the choices that the server offers for them, and what happened to them. */
export const valueCalls = {
  postSettingFetch: async (body: { data: readonly SettingId[] }) =>
    withData(await postQuestion<SettingValue[]>(getDeviceApi(settingPaths.POST_SETTING_FETCH), body)),

  patchSettingItems: (body: { data: readonly { id: SettingId; value: unknown }[] }) =>
    patch(getDeviceApi(settingPaths.PATCH_SETTING_ITEMS), body),

  /** Answers those of the settings that the device hasn't applied yet. */
  postSettingSyncStatus: (body: { data: readonly SettingId[] }) =>
    postQuestion<SettingId[]>(getDeviceApi(settingPaths.POST_SETTING_SYNC_STATUS), body),

  /** `md5` names the copy that the app has kept. */
  getBabySettingItems: (query: { md5?: string } = {}) =>
    get<object>(getUserApi(settingPaths.GET_SETTING_ITEMS, {}, query)),

  getBabySettingEventItems: () => getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_BABY_EVENT_ITEMS)),

  getBabySettingOptions: (query: { type?: string }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_OPTIONS, {}, query)),

  /** The choices of several option types, joined by ",". */
  getBabySettingBatchOptions: (query: { type: string }) =>
    get<Record<string, object[]>>(getUserApi(settingPaths.GET_SETTING_BATCH_OPTIONS, {}, query)),

  getSettingSearch: (query: { word: string }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_SEARCH, {}, query)),

  /** The address of a picture, if there is one. */
  getSettingImages: (types: string | readonly string[]) =>
    getIfAny<string>(
      getUserApi(settingPaths.GET_SETTING_IMAGES, {}, { type: typeof types === 'string' ? types : types.join(',') }),
    ),

  getSettingGuide: (query: { code: string }) =>
    getIfAny<JumpRecord>(getUserApi(settingPaths.GET_SETTING_GUIDE, {}, query)),

  getSettingEvents: () => getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_EVENTS)),

  getSettingEventsMessage: (query: { code: string }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_EVENTS_MESSAGE, {}, query)),

  postSettingRemoveEvent: (query: { code: string }) =>
    post(getUserApi(settingPaths.POST_SETTING_EVENT_REMOVE, {}, query)),

  postSettingClearEvents: (body?: object) => post(getUserApi(settingPaths.POST_SETTING_EVENTS_CLEAR), body),
};
